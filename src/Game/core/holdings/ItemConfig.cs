namespace Halvex;

/// <summary>The items that the rules know by number.</summary>
public static class ItemConfig
{
    public const int silverid = 20001, goldid = 20002;
    public const int jwewlid = 20003;   // diamonds
    public const int powerid = 20004;   // stamina
    public const int OtherGold = 10009, OtherSilver = 10010;
    public const int RecruitTicket = 20010;
    public const int expid = 20029;     // the leader's experience
    public const int FactionChange = 20057;
    public const int Merit = 20059, MarketTally = 20063;
    public const int AdSkip = 20067, AdCard = 20068;
    public const int CloudStone = 20069, StarIron = 20070, MoonSand = 20071, SunStone = 20072;
    public const int TowerFloor = 20074, TowerClock = 20086;
    public const int CapitalEdict = 20075, CommanderTally = 20076;
    public const int CloudSave = 20088;
    public const int ForgeMaterial = 20090;
    public const int BoatArrow = 20091, BoatWhip = 20092, BoatFire = 20093, BoatShield = 20094;
    public const int TalentTicket = 20095, HeavenTally = 20096;
    public const int proveid = 30000;   // days of a rank of honour
    public const int Rations = 30010;
    public const int Copper = 31092;
}
