/*
 * Declares the server's messages about shops, lotteries, stages and tasks. A body is read by
 * position alone, and related messages here order their fields differently, so code copied from
 * one to another needs a check against the declaration. Swapping two fields of one type raises no
 * error; the values just land in the wrong places.
 */
using static Halvex.Net.QNDLL;

namespace Halvex.Net.GameProtocolClient;

// Shops, lotteries, stages and tasks.

[Id(318)] public record SC_Giftlist(sbyte result, GiftItemInfo[] giftItemInfoList) : Reply;
[Id(320)] public record SC_PlayerBuyGift(int result, ItemInfo[] itemlist) : Reply;
/// <summary>
/// The type comes before result, unlike in SC_BlackMarketRefresh, which starts with result. Both
/// are single bytes, so a mix-up would read without an error.
/// </summary>
[Id(322)]
public record SC_BlackMarketlist(
    sbyte type, sbyte result, int price, long finishTime, BlackMarketItem[] BlackMarketItemlist) : Reply;
[Id(324)] public record SC_BlackMarketBuy(sbyte result, BlackMarketItem? blackMarketIteminfo) : Reply;
[Id(326)] public record SC_BlackMarketRefresh(sbyte result, BlackMarketItem[] BlackMarketItemlist) : Reply;
/// <summary>
/// The type leads here as well. The marketcount is a field of its own, apart from the count that
/// Wire puts before itemlist.
/// </summary>
[Id(328)] public record SC_Marketlist(sbyte type, sbyte result, int price, long finishTime, int marketcount, ItemInfo[] itemlist) : Reply;
[Id(330)] public record SC_MarketBuy(sbyte result, ItemInfo[] itemlist) : Reply;
[Id(336)] public record SC_PlayerLotteryEquip(sbyte result, EquipInfo[] equipList) : Reply;
[Id(338)] public record SC_PlayerLotteryHero(sbyte result, ItemInfo[] itemList) : Reply;
[Id(340)] public record SC_PlayerLotteryActivity(sbyte result, ItemInfo[] itemList) : Reply;
[Id(342)] public record SC_PlayerStageList(sbyte result, PlayerStageInfo[] playerStageInfoList) : Reply;
/// <summary>
/// Despite the plural name this is one record or null: a presence byte, not a 16-bit count.
/// </summary>
[Id(343)] public record SC_NotifyPlayerStage(sbyte result, PlayerStageInfo? playerStageInfoList) : Reply;
[Id(344)] public record SC_NotifyPlayerInstanceStage(sbyte result, PlayerStageInfo? playerStageInfoList) : Reply;
[Id(346)]
public record SC_PlayerStageInstanceList(
    sbyte result, PlayerStageInfo[] playerStageInfoList, int equiprewardcout, int exprewardcout, int soldierrewardcout,
    int goldrewardcout) : Reply;
/// <summary>
/// The hardtype precedes stageid here, while SC_PlayerStageQuit has them the other way round, both
/// as ints.
/// </summary>
[Id(348)] public record SC_PlayerStagePlay(sbyte result, int hardtype, int stageid, int[] herolist) : Reply;
[Id(350)] public record SC_PlayerStageQuit(int result, int stageid, int hardtype, int power) : Reply;
[Id(352)]
public record SC_PlayerStageFinish(
    sbyte result, int hardtype, int consumePower, sbyte star, int stageId, int heroexp, int leaderexp,
    ItemInfo[] itemInfoReward) : Reply;
[Id(354)]
public record SC_PlayerInstanceStageFinish(
    sbyte result, int stageId, int heroexp, int leaderexp, ItemInfo[] itemInfoReward, ItemInfo[] itemInfoDailyReward) : Reply;
/// <summary>
/// With no items the body is 1 + 8 + 4 + 4 + 2 = 19 bytes, as instanceId is a long.
/// </summary>
[Id(356)]
public record SC_PlayerStageClean(
    sbyte result, long instanceId, int consumePower, int stageId, ItemInfo[] itemInfoReward) : Reply;
[Id(380)] public record SC_DayTaskList(sbyte result, int logincount, PlayerTaskInfo[] taskInfolist) : Reply;
[Id(381)] public record SC_NotifyDayTask(sbyte result, PlayerTaskInfo[] taskInfolist) : Reply;
[Id(383)] public record SC_DayTaskFinish(sbyte result, int taskid, ItemInfo[] itemInfolist) : Reply;
[Id(385)] public record SC_StageRewardList(sbyte result, PlayerStageRewardInfo[] playerStageRewardInfoList) : Reply;
[Id(386)] public record SC_NotifyStageRewardList(PlayerStageRewardInfo[] playerStageRewardInfoList) : Reply;
[Id(388)] public record SC_StageRewardFinish(sbyte result, int stageid, PlayerStageRewardInfo? playerStageRewardInfo) : Reply;
[Id(436)] public record SC_AchievementsTaskList(sbyte result, int logincount, PlayerTaskInfo[] taskInfolist) : Reply;
[Id(437)] public record SC_NotifyAchievement(sbyte result, PlayerTaskInfo[] taskInfolist) : Reply;
