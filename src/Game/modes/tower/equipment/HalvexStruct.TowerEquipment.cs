namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The saved tower equipment.</summary>
    public class PlayerClimbTowerEquipList
    {
        public int tipopen;  // 1 = show red dots
        public PlayerClimbTowerEquipInfo[] equiplist = [];
        public PlayerClimbTowerEquipMasterInfo[] equipmasterlist = [];
    }

    /// <summary>One of the five pieces of a slot in the tower team.</summary>
    public struct PlayerClimbTowerEquipInfo
    {
        public int uuid;
        public int idx;  // the slot
        public int weaponid, strengthlv, makelv, refinelv, refinecount, inscriptionlv, awakelv, inscriptioncount;
        public int strengthmasterlv, makemasterlv, refinemasterlv, inscriptionmasterlv, awakemasterlv;
        public int part;
    }

    /// <summary>For each kind of work, the mastery that all pieces of a slot have reached.</summary>
    public struct PlayerClimbTowerEquipMasterInfo
    {
        public int idx;
        public int strengthmasterlv, makemasterlv, refinemasterlv, inscriptionmasterlv, awakemasterlv;

        public readonly int LevelOf(ClimbEquipType work) => work switch
        {
            ClimbEquipType.Strength => strengthmasterlv,
            ClimbEquipType.MakeQuality => makemasterlv,
            ClimbEquipType.Refine => refinemasterlv,
            ClimbEquipType.Inscriptions => inscriptionmasterlv,
            _ => awakemasterlv,
        };
    }

    /// <summary>For each kind of work on a piece, 1 if it could be paid for now.</summary>
    public struct PlayerClimbTowerEquipTipInfo
    {
        public int idx;  // the slot
        public int uuid, part;
        public int strengthtip, maketip, refinetip, inscriptiontip, awaketip;

        public readonly int alltip => strengthtip + maketip + refinetip + inscriptiontip + awaketip;

        public readonly int TipOf(ClimbEquipType work) => work switch
        {
            ClimbEquipType.Strength => strengthtip,
            ClimbEquipType.MakeQuality => maketip,
            ClimbEquipType.Refine => refinetip,
            ClimbEquipType.Inscriptions => inscriptiontip,
            _ => awaketip,
        };
    }

    /// <summary>What tower equipment adds to a hero.</summary>
    public struct PlayerClimbEquipAddInfo
    {
        public int hp, atk, intell, def, res;       // tenths
        public int hpp, atkp, intellp, resp, defp;  // percent
        public float addtechnique, deftechnique, techniquedamage, ignoredef, damageadd, damageremit, hit, miss;
    }
}
