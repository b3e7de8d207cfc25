/*
 * Declares the server's messages about items, equipment and heroes. Some carry an array, behind a
 * 16-bit count, and others a single record, behind a presence byte, so turning one into the other
 * changes the bytes even for one element. The width of result also differs, sbyte in some and int
 * in others, and a change there shifts each field after it.
 */
using static Halvex.Net.QNDLL;

namespace Halvex.Net.GameProtocolClient;

// Items, equipment and heroes.

[Id(289)] public record SC_PlayerItemList(sbyte result, ItemInfo[] itemList) : Reply;
[Id(291)] public record SC_PlayerUseItem(int result, int itemid, int itemcount, int changeitemid) : Reply;
[Id(294)] public record SC_PlayerItemChange(int type, ItemInfo[] itemList, int show) : Reply;
[Id(295)] public record SC_PlayerEquipChange(int type, EquipInfo[] itemList) : Reply;
/// <summary>
/// The heroInfo is an array here and in SC_PlayerHeroLists, but a single record in SC_HeroForge.
/// </summary>
[Id(296)] public record SC_PlayerHeroChange(int type, HeroInfo[] heroInfo) : Reply;
/// <summary>
/// The 16-bit frame length limits the list: 7 bytes come first, so 799 equips of 41 bytes fit, or
/// 474 of 69 with enchantments. One more makes Message.ToBytes throw.
/// </summary>
[Id(298)] public record SC_PlayerEquipList(sbyte result, EquipInfo[] equipList) : Reply;
[Id(300)] public record SC_PlayerHeroLists(sbyte result, HeroInfo[] heroInfo) : Reply;
[Id(302)] public record SC_PlayerHeroFightValue(int result) : Reply;
[Id(304)] public record SC_PlayerEquipUp(sbyte result, int equipindex, int equipid, int heroid, EquipInfo[] equipList) : Reply;
[Id(306)] public record SC_PlayerEquipDown(sbyte result, int equipindex, int equipid, EquipInfo[] equipList) : Reply;
[Id(308)] public record SC_PlayerEquipStrengthen(sbyte result, int equipindex, int equipid, ItemInfo[] itemlist) : Reply;
[Id(310)]
public record SC_PlayerEquipBroken(
    int result, int equipindex, int equipid, int itemid, int brokenequipid, EquipInfo? equipinfo) : Reply;
/// <summary>
/// The equipinfo is the enchantment alone, seven ints; the cancel and confirm messages carry a
/// whole EquipInfo under that name.
/// </summary>
[Id(312)] public record SC_PlayerEquipEnchant(int result, int equipindex, int equipid, int itemid, EquipEnchantInfo? equipinfo) : Reply;
[Id(314)] public record SC_PlayerEquipEnchantCancel(int result, int equipindex, int equipid, EquipInfo? equipinfo) : Reply;
[Id(316)] public record SC_PlayerEquipEnchantConfirm(int result, int equipindex, int equipid, EquipInfo? equipinfo) : Reply;
[Id(332)] public record SC_SoldierTrainlist(sbyte result, SoldierTrainInfo[] soldierTrainInfolist) : Reply;
[Id(334)] public record SC_SoldierTrainLevelUp(sbyte result, SoldierTrainInfo? soldierTrainInfo) : Reply;
/// <summary>
/// The three amounts are ints here, against longs in SC_OnCurrencyChange.
/// </summary>
[Id(358)] public record SC_AnalyzeEquips(sbyte result, int gold, int sliver, int jewel, ItemInfo[] itemList) : Reply;
[Id(360)] public record SC_HeroForge(sbyte result, int heroid, HeroInfo? heroInfo) : Reply;
[Id(362)] public record SC_HeroLevelUp(sbyte result, int heroid, HeroInfo? heroInfo) : Reply;
[Id(364)] public record SC_HeroStrengthen(sbyte result, int heroid, int starbefore, int starafter, HeroInfo? heroInfo) : Reply;
[Id(366)] public record SC_HeroSkillChange(sbyte result, int heroid, HeroSkill[] heroSkill) : Reply;
[Id(368)] public record SC_HeroSoldierChange(sbyte result, int heroid, int soldierid) : Reply;
[Id(370)] public record SC_HeroProfessionChange(sbyte result, int heroid, int proidbefore, int proidafter) : Reply;
[Id(372)] public record SC_HeroProfessionLevelUp(sbyte result, int heroid, int professionid, int professionlevel) : Reply;
/// <summary>
/// Arrays nest: each LinkHeroInfo has 16 bytes of numbers and then a count of its own, so a hero
/// without links takes 18.
/// </summary>
[Id(429)] public record SC_LinkHeroInfoList(LinkHeroInfo[] playerlinklist) : Reply;
[Id(430)] public record SC_NotifyLinkHeroInfoList(LinkHeroInfo[] playerlinklist) : Reply;
[Id(432)] public record SC_LinkHeroLevelUp(int result, int heroid, int herolinkid, int herolinklv) : Reply;
[Id(434)] public record SC_LinkHeroExpLevelUp(sbyte result) : Reply;
