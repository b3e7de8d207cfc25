namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The effect codes of the wheel, as the tables hold them.</summary>
    public enum RouletteSkillBuffType
    {
        damage = 1, damagepre, remit, remitpre, hpmax, hppre, hpreq, manamax, manapre, manareq, miss, missdeath, addexp,
        addgold = 14, addpower1, addpower2, addpower3, addcombo, addmiss, addmiss1, misssecond, balance, randomremit,
        rewarditem = 24, changedamage, addfeel, rebackgold, damagehpreq, hpreqpre, mpreqpre,
    }

    /// <summary>An effect of a talent or a piece of wheel equipment.</summary>
    public class RouletteBuffValueInfo
    {
        public int bufftype;
        public float buffvalue;
        public int arrowbuffid;
        public float continuetime;
    }

    /// <summary>A total for each <see cref="RouletteSkillBuffType"/>, under the same name.</summary>
    public class RouletteSkillBuff
    {
        public int damage, damagepre, remit, remitpre, hpmax, hppre, hpreq, manamax, manapre, manareq, miss, missdeath, addexp;
        public int addgold, addpower1, addpower2, addpower3, addcombo, addmiss, addmiss1, misssecond, balance, randomremit;
        public int rewarditem, changedamage, addfeel, rebackgold, damagehpreq, hpreqpre, mpreqpre;
    }
}
