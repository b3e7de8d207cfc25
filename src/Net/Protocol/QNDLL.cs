/*
 * Holds the plain records that replies carry, singly or in arrays; the reply declarations reach
 * them through using static. Wire takes the layout from each constructor: the order and types of
 * its parameters are the order and widths on the wire, so changing either breaks the exchange with
 * a peer that keeps the old ones. Nesting in this class matters too, since Wire puts a presence
 * byte before a single record only when its declaring type is QNDLL. Equality compares arrays by
 * reference, so two records read from the same bytes differ if they hold an array.
 */
namespace Halvex.Net;

/// <summary>The records that messages carry. Times are Unix seconds.</summary>
public static class QNDLL
{
    // Login and account
    public record GameInfo(int gameid, int type, string content);
    public record LoginInfo(int accountId, int playerId, string account, string chargeList, sbyte firstChangeType, string sign);
    public record BillBoard(int billid, int type, string title, string content, long starttime, long endtime, string httpcontent);
    public record GameResourceInfo(int idx, string name, int type, int ver);
    /// <summary>
    /// Silver comes before gold here but after it in SC_OnCurrencyChange; both are longs, so a swap
    /// would read without an error.
    /// </summary>
    public record PlayerInfoDetail(
        int accountid, int playerid, string nickname, long silver, long gold, long jewel, int grouptype, int level, int exp, int icon,
        int power, int powermax, int powercount, int viplevel, int viptime);
    public record PlayerChatInfo(int result, int idx, int type, int icon, int playerid, int pvppoint, string chatinfo, string nickname);
    public record VipInfo(
        int vipReamainday, int playerPvpCount, int playerPveCount, int viplevel, int totalcharge, int totallimit, int viptype,
        int vipprice, int keepdays, int returngold, int powerlimitadd, int powertimecut, int freeboxcount, int freeboxcd,
        int missionboxcount, int missionboxcd, int pverelivecount, int pvpunpunishcount);
    /// <summary>
    /// Wire finds status by its name, like the generated properties, and writes the current value.
    /// Changing it also changes the record's equality and hash code.
    /// </summary>
    public record MailHead(
        int mailId, sbyte mailType, int fromUserId, string fromUser, string title, long time, sbyte status, ItemInfo[] itemList,
        string content)
    {
        /// <summary>It changes in place, so that whoever holds the mail sees it.</summary>
        public sbyte status { get; set; } = status;
    }

    // Possessions
    public record ItemInfo(int id, int num, int biddingmin, int biddingmax);
    /// <summary>
    /// Ten ints and the presence byte make 41 bytes without an enchantment, 69 with one.
    /// </summary>
    public record EquipInfo(
        int idx, int id, int num, int lv, int lvmax, int exp, int star, int locked, int skilllevel, int heroid,
        EquipEnchantInfo? equipEnchantInfo);
    public record EquipEnchantInfo(int enchantid, int type1, int value1, int type2, int value2, int type3, int value3);
    /// <summary>
    /// At least 50 bytes: nine ints, one long and three 16-bit counts, then 4 bytes for each
    /// profession id and 8 for each skill or profession level.
    /// </summary>
    public record HeroInfo(
        int id, int iconid, int star, int level, long exp, int uuid, int ProfessionID, int soldierid, int fightvalue, int enemyid,
        int[] professionIDlist, HeroSkill[] skills, HeroProfessionSkullful[] prolevels);
    public record HeroSkill(int index, int skillid);
    public record HeroProfessionSkullful(int proid, int level);
    public record SoldierTrainInfo(int soldierTrainId, int soldierTrainlevel, int fulllevel);
    public record LinkHeroInfo(int id, int level, long exp, LinkHerolvInfo[] playerlinklvlist);
    public record LinkHerolvInfo(int id, int level);

    // Shops, stages and tasks
    public record GiftItemInfo(
        sbyte type, int id, int buycount, int maxcount, long finishTime, int needitemId, int needitemNum, ItemInfo[] itemlist);
    public record BlackMarketItem(sbyte type, int index, int itemId, int itemnum, int needitemId, int needitemNum);
    public record PlayerTaskInfo(int id, int type, int value);
    public record PlayerStageInfo(int id, int star, int hardstar, int chapterID, int cleancount, int hardcleancount);
    public record PlayerStageRewardInfo(int id, int rewardtype);

    // Ranks and matches
    public record RankInfo(int idx, int playerid, string name, int icon, int fightvalue, int leaderlv, int type, int heroid);
    public record HeroSet(int index, int heroid, int proid);
    public record PvPInfo(int id, string name, int allfightvalue, int pvpPoint, int leaderlv, int iconId, HeroSet[] heroSetlist);
    public record PlayerPvPInfo(PvPInfo? pvpinfo, HeroSet[] herosetlist, HeroInfo[] herolist, EquipInfo[] equipInfolist);
    public record Instance(long id, int mapId, string mapName);
    /// <summary>
    /// The maximum comes first for the hero but second for the soldier.
    /// </summary>
    public record PlayerDamage(int herohpmax, int herohp, int soldierhp, int soldierhpmax, int herodamage, int soldierdamage);
    /// <summary>
    /// At least 54 bytes: turn as a short, twelve ints and two counts. Each PlayerDamage adds 24.
    /// </summary>
    public record GameRecordInfo(
        short turn, int idx, int playerid, int heroid, int startposx, int startposy, int endposx, int endposy, int skillid,
        int skillposx, int skillposy, int targetid, int targetheroid, PlayerDamage[] playerDamage, PlayerDamage[] targetDamage);
    public record PlayerPvpRecordinfo(
        int pvprecordId, int result, long fighttime, int playerid, string pname, int piconid, int prankpoint, int paddpoint,
        int targetid, string tname, int ticonid, int trankpoint, int taddpoint);

    // Events
    public record BidingInfo(
        int idx, int accountid, int price, int type, int biddingmin, int biddingmax, int itemid, int itemnum, int group, long time);
    /// <summary>
    /// The speed goes out as a double of 8 bytes, which makes 56 for the whole record.
    /// </summary>
    public record LongBoatInfo(
        int idx, int group, double speed, int quickcount, int playercount, int distance, int type, long enemyhp, long enemyhpmax,
        long time);
}
