namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>A hero's stats, or a sum of additions to them.</summary>
    public class HeroFightBaseInfo
    {
        public int hp, atk, intell, def, res, technique;
        public int addhp, addatk, addintell, addres, adddef;
        public int damage, damageremit;
        public int hppercent, atkpercent, intpercent, defpercent, respercent, techniquepercent;
    }

    /// <summary>A hero before and after a breakthrough or a change of profession.</summary>
    public class HeroBrokenChangeInfo
    {
        public int heroid, heroskin;
        public int beforeprotype, afterprotype, beforeproid, afterproid, beforelv, afterlv;
        public int beforestar, beforequality, afterstar, afterquality;
    }

    /// <summary>A place in a line-up of the tower or the abyss.</summary>
    public struct PlayerClimbTowerHeroInfo
    {
        public int idx, herouuid, heroid, herolv, heropro, heroquality, herostar, heroskin, herolinkon;
    }

    /// <summary>A skill slot of the archery battle.</summary>
    public class PlayerUseSkillInfo
    {
        public int skillid;
        public float skilltime, remaintime;
        public int mana, level;
    }
}
