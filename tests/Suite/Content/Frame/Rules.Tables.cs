/*
 * Binds each design table to its record type, its file name and its key, so that rules can ask for
 * rows and use a sheet as a target for ids. The first use of a property reads the table through
 * Inspection.Open, which keeps the sheet by file name; later uses get the same sheet.
 * OpenEveryTable finds the properties by reflection as non-public instance ones, so a public or
 * static one would be passed over. A table file that nothing has opened by the end of
 * Inspection.Run is itself complained of.
 */
namespace Halvex.Tests.Content;

// Every table under the name by which the rules know it.
public abstract partial class Rules
{
    /// <summary>
    /// Without a key function the first field of the record is the key and must be an int, so the
    /// order of fields in the record type matters. As one of the ItemTables its ids must differ
    /// from those of the other six: 149 is a hero, so a row 149 in stuff.json is told.
    /// </summary>
    protected Sheet<PlayerBaseInfo> Heroes => Keyed<PlayerBaseInfo>("playerinfo");
    /// <summary>
    /// Counted among the Goods as well as the ItemTables, so a fragment can be granted and also
    /// spent from the bag.
    /// </summary>
    protected Sheet<BrokenInfo> Fragments => Keyed<BrokenInfo>("broken");
    protected Sheet<BrokenStarInfo> Stars => Keyed<BrokenStarInfo>("brokenstar");
    /// <summary>
    /// Part of ItemTables but not of Goods: a skin passes as a reward, but not where a rule asks
    /// for Goods.
    /// </summary>
    protected Sheet<SkinInfo> Skins => Keyed<SkinInfo>("skin");
    protected Sheet<GroupSelectInfo> Factions => Keyed<GroupSelectInfo>("groupselect");
    /// <summary>
    /// The talentid of a hero must be a key here; a hero with talentid 998 is told, since no such
    /// row exists.
    /// </summary>
    protected Sheet<HeroTalentInfo> Talents => Keyed<HeroTalentInfo>("playertalent");
    protected Sheet<HeroLinkInfo> Links => Keyed<HeroLinkInfo>("playerlink");
    protected Sheet<PlayerTeamLinkBuffInfo> LinkBuffs => Keyed<PlayerTeamLinkBuffInfo>("playerlinkbuff");
    protected Sheet<ProfessionInfo> Professions => Keyed<ProfessionInfo>("zhiye");
    /// <summary>
    /// Its addbufflist is compared with the numbers read from it and joined again: "1001," comes
    /// back as "1001", so the stray comma is told.
    /// </summary>
    protected Sheet<Skill> Skills => Keyed<Skill>("jineng");
    /// <summary>
    /// A row with bufftype1 2 that leaves out random is told, because the missing member reads as
    /// 0.
    /// </summary>
    protected Sheet<FightBuffInfo> FightBuffs => Keyed<FightBuffInfo>("fightbuffinfo");
    protected Sheet<AngryInfo> Anger => Keyed<AngryInfo>("angryinfo");

    protected Sheet<ExpBaseInfo> Levels => Keyed<ExpBaseInfo>("exp");
    protected Sheet<HeroProBasicInfo> KindStats => Keyed<HeroProBasicInfo>("heroprobasicinfo");
    protected Sheet<HeroQualityBasicInfo> QualityStats => Keyed<HeroQualityBasicInfo>("heroqualitybasicinfo");
    protected Sheet<HeroStarBasicInfo> StarStats => Keyed<HeroStarBasicInfo>("herostarbasicinfo");
    protected Sheet<PlayerFightBaseInfo> FightValueWeights => Keyed<PlayerFightBaseInfo>("playerfight");
    protected Sheet<RebornInfo> Rebirths => Keyed<RebornInfo>("reborninfo");
    protected Sheet<RebornInfoDesc> RebirthTexts => Keyed<RebornInfoDesc>("reborndesc");
    protected Sheet<PlayeRrebornDescInfo> RebirthPaths => Keyed<PlayeRrebornDescInfo>("playerreborndesc");
    protected Sheet<ExclusiveWeaponBasicInfo> OwnWeapons => Keyed<ExclusiveWeaponBasicInfo>("exclusiveweaponbasic");
    protected Sheet<ExclusiveWeaponExpInfo> OwnWeaponLevels => Keyed<ExclusiveWeaponExpInfo>("exclusiveweaponexp");
    protected Sheet<PictureScrollList> Album => Keyed<PictureScrollList>("picturescroll");
    protected Sheet<PictureScrollBasicInfo> AlbumSteps => Keyed<PictureScrollBasicInfo>("picturescrollbasic");
    protected Sheet<RecordInfo> Records => Keyed<RecordInfo>("records");
    protected Sheet<RecordBasicItemInfo> RecordLevels => Keyed<RecordBasicItemInfo>("recordslvbaseinfo");
    protected Sheet<RecordSkillInfo> RecordSkills => Keyed<RecordSkillInfo>("recordsskillbaseinfo");

    protected Sheet<ItemInfo> Items => Keyed<ItemInfo>("item");
    protected Sheet<StuffInfo> Materials => Keyed<StuffInfo>("stuff");
    protected Sheet<ItemComposeInfo> Recipes => Keyed<ItemComposeInfo>("itemcompose");
    /// <summary>
    /// Keyed by quality instead of the first field, so Salvage[3] is the row of quality 3, and a
    /// second row of that quality is told as a repeated id.
    /// </summary>
    protected Sheet<DecomposeInfo> Salvage => Keyed<DecomposeInfo>("decompose", row => row.quality);
    protected Sheet<EquipInfo> Equipment => Keyed<EquipInfo>("equipinfo");
    /// <summary>
    /// The game looks for a row by part and star together, a pair that the single int key does not
    /// cover; without the row of part 2 and star 4 the complaint names (2, 4).
    /// </summary>
    protected Sheet<EquipIconInfo> EquipmentGrades => Keyed<EquipIconInfo>("equipicon");
    protected Sheet<EquipBuffInfoBase> EquipmentBuffs => Keyed<EquipBuffInfoBase>("equipbuffinfo");
    protected Sheet<EquipBuffDesc> EquipmentBuffTexts => Keyed<EquipBuffDesc>("equipbuffdesc");
    protected Sheet<EnchantBaseInfo> Affixes => Keyed<EnchantBaseInfo>("enchantbaseinfo");
    /// <summary>
    /// Keyed by type, which allows one cap for each type.
    /// </summary>
    protected Sheet<EnchantMaxInfo> AffixCaps => Keyed<EnchantMaxInfo>("enchantmaxinfo", row => row.type);
    protected Sheet<EquipLockInfo> AffixLocks => Keyed<EquipLockInfo>("equiplock");
    protected Sheet<EnchantDescInfo> Sets => Keyed<EnchantDescInfo>("enchantdescinfo");
    protected Sheet<WeaponBrokenInfo> Breaks => Keyed<WeaponBrokenInfo>("weaponbrokeninfo");
    protected Sheet<WeaponBrokenItemInfo> BreakCosts => Keyed<WeaponBrokenItemInfo>("weaponbrokeniteminfo");
    protected Sheet<SublimationInfo> Sublimation => Keyed<SublimationInfo>("sublimation");

    protected Sheet<ArrowInfo> Research => Keyed<ArrowInfo>("arrowinfo");
    protected Sheet<ArrowGoldInfo> ResearchPrices => Keyed<ArrowGoldInfo>("arrowgold");
    /// <summary>
    /// A placeholder in desc1 is told when its number reaches the count of values the game fills
    /// in: with one value {0} passes and {1} does not.
    /// </summary>
    protected Sheet<ArrowSkillCardInfo> Cards => Keyed<ArrowSkillCardInfo>("arrowcardinfo");
    protected Sheet<ArrowSkillCardItemInfo> CardLevels => Keyed<ArrowSkillCardItemInfo>("arrowcarditeminfo");
    protected Sheet<ArrowCardComposeInfo> Compositions => Keyed<ArrowCardComposeInfo>("arrowcomposecardinfo");
    protected Sheet<ArrowSpellCardInfo> Spells => Keyed<ArrowSpellCardInfo>("arrowspellinfo");
    /// <summary>
    /// The passivebufflist of a card is held against the passive effects alone, a part of this
    /// table made with Those, so an id can stand in the table and still be refused.
    /// </summary>
    protected Sheet<ArrowBuffInfo> CardBuffs => Keyed<ArrowBuffInfo>("arrowfightbuffinfo");
    protected Sheet<ArrowEnemyInfo> ArcheryEnemies => Keyed<ArrowEnemyInfo>("arrowenemyinfo");

    /// <summary>
    /// Grouped, since one main pool has many rows, each with a subID; Prizes collects the rows of
    /// SubPools that carry one of them.
    /// </summary>
    protected Sheet<LotteryMain> Pools => Grouped<LotteryMain>("lotteryheromainpool");
    /// <summary>
    /// Prizes matches these rows by their field subID and not by the key of the sheet.
    /// </summary>
    protected Sheet<LotterySub> SubPools => Grouped<LotterySub>("lotteryherosubpool");
    protected Sheet<LotteryBasicInfo> Lotteries => Keyed<LotteryBasicInfo>("lotterybasicinfo");
    protected Sheet<RecruiteInfo> Recruiting => Keyed<RecruiteInfo>("recruit");

    /// <summary>
    /// Some rows are asked for by number, so one can't be dropped as unused: without 28 the check
    /// complains.
    /// </summary>
    protected Sheet<AlertInfo> Alerts => Keyed<AlertInfo>("alert");
    protected Sheet<GuideInfo> Guides => Keyed<GuideInfo>("guide");
    protected Sheet<HelpInfo> Help => Keyed<HelpInfo>("help");
    protected Sheet<VersionInfo> Versions => Keyed<VersionInfo>("version");
    /// <summary>
    /// Both dates must read exactly yyyy/MM/dd HH:mm:ss. One that does not, such as 1.1.2030,
    /// becomes null, and a comparison with null is false, so the row is told.
    /// </summary>
    protected Sheet<ActivityInfo> Banners => Keyed<ActivityInfo>("activity");
    protected Sheet<LoadingAnimationInfo> TitleScene => Keyed<LoadingAnimationInfo>("loading");
    protected Sheet<SelfAdInfo> OwnNotices => Keyed<SelfAdInfo>("selfad");
    protected Sheet<AdInfo> Notices => Keyed<AdInfo>("ad");
    protected Sheet<MailDescInfo> MailTexts => Keyed<MailDescInfo>("maildesc");

    protected Sheet<MapBase> Stages => Keyed<MapBase>("map");
    /// <summary>
    /// Shares its record type with Stages but has its own file and sheet, so the ids are checked
    /// for repeats within each table alone.
    /// </summary>
    protected Sheet<MapBase> ExtraStages => Keyed<MapBase>("mapextra");
    /// <summary>
    /// Board turns such a row into a floor 16 cells wide, with rule / 16 as its height: a rule of
    /// 160 gives 10, and cell 25 then lies in column 2, counted from 0.
    /// </summary>
    protected Sheet<MapTileBase> Boards => Keyed<MapTileBase>("map_base");
    protected Sheet<MapBaseReward> StageRewards => Keyed<MapBaseReward>("map_reward", row => row.mapid);
    /// <summary>
    /// Many units share a stage, so repeated keys are no fault here. A unit must stand where the
    /// heroes can walk to: cell 0 of stage 1 and cell 243 of stage 61 are told.
    /// </summary>
    protected Sheet<MapEnemyPlayerInfo> StageUnits => Grouped<MapEnemyPlayerInfo>("map_enemy");
    protected Sheet<AddPlayerInfo> StageAllies => Grouped<AddPlayerInfo>("map_addplayer");
    protected Sheet<MapEnemyAddInfo> Difficulties => Keyed<MapEnemyAddInfo>("map_enemy_add", row => row.hardtype);
    protected Sheet<MapAddRewardInfo> StageOffers => Keyed<MapAddRewardInfo>("mapaddreward");
    /// <summary>
    /// Grouped by mapidx, so Group yields the rows of one stage in the order of the table, and a
    /// stage without any yields an empty sequence.
    /// </summary>
    protected Sheet<StoryBaseInfo> Story => Grouped<StoryBaseInfo>("juqing", row => row.mapidx);
    protected Sheet<BonusInfo> Finds => Keyed<BonusInfo>("bonus");

    protected Sheet<ClimbTowerInfo> Floors => Keyed<ClimbTowerInfo>("climbtowerinfo");
    protected Sheet<ClimbTowerRewardInfo> FloorRewards => Keyed<ClimbTowerRewardInfo>("climbtowerreward");
    protected Sheet<ClimbTowerEnemyAddInfo> FloorEnemies => Keyed<ClimbTowerEnemyAddInfo>("climbtowerenemyadd");
    protected Sheet<ClimbTowerLimitInfo> FloorLimits => Keyed<ClimbTowerLimitInfo>("climbtowerlimit");
    protected Sheet<ClimbTowerQuickRewardInfo> QuickRewards => Keyed<ClimbTowerQuickRewardInfo>("climbtowerquickreward");
    protected Sheet<ClimbTowerEquipPartAddInfo> TowerGearMasteries => Keyed<ClimbTowerEquipPartAddInfo>("climbtowerequippart");
    protected Sheet<ClimbTowerEquipMakeItemInfo> TowerGearMaking => Keyed<ClimbTowerEquipMakeItemInfo>("climbtowerequipmakeitem");
    protected Sheet<ClimbTowerEquipStrengthItemInfo> TowerGearStrength => Keyed<ClimbTowerEquipStrengthItemInfo>("climbtowerequipstrengthitem");
    protected Sheet<ClimbTowerEquipRefineItemInfo> TowerGearRefining => Keyed<ClimbTowerEquipRefineItemInfo>("climbtowerequiprefineitem");
    protected Sheet<ClimbTowerEquipInscriptionItemInfo> TowerGearInscriptions =>
        Keyed<ClimbTowerEquipInscriptionItemInfo>("climbtowerequipinscriptionitem");
    protected Sheet<ClimbTowerEquipAwakeItemInfo> TowerGearAwakening => Keyed<ClimbTowerEquipAwakeItemInfo>("climbtowerequipawakeitem");
    protected Sheet<AbyssInfo> Abysses => Keyed<AbyssInfo>("abyss");
    protected Sheet<TaskInfo> AbyssRewards => Keyed<TaskInfo>("abyssreward", row => row.taskid);
    protected Sheet<PetInfo> Pets => Keyed<PetInfo>("pet");

    protected Sheet<WorldMapCityInfo> Cities => Keyed<WorldMapCityInfo>("city");
    /// <summary>
    /// Paths must hold in both directions: a row 99 with path "1" is told, because row 1 does not
    /// name 99.
    /// </summary>
    protected Sheet<CityPathInfo> Neighbours => Keyed<CityPathInfo>("citypath");
    protected Sheet<CityLinePathInfo> Roads => Keyed<CityLinePathInfo>("citylinepath");
    /// <summary>
    /// Uses the record type of FloorRewards, so a change to its fields touches both tables.
    /// </summary>
    protected Sheet<ClimbTowerRewardInfo> CityRewards => Keyed<ClimbTowerRewardInfo>("cityreward");
    protected Sheet<ClimbTowerEnemyAddInfo> CityEnemies => Keyed<ClimbTowerEnemyAddInfo>("cityenemyadd");
    protected Sheet<CityCommanderInfo> Commands => Keyed<CityCommanderInfo>("citycommander");
    protected Sheet<WorldMapMainCityInfo> Seats => Keyed<WorldMapMainCityInfo>("cityinfo");
    protected Sheet<CityCarriageInfo> Carriages => Keyed<CityCarriageInfo>("carriageinfo");
    protected Sheet<RiderInfo> Riders => Keyed<RiderInfo>("riderinfo");

    protected Sheet<RouletteLevel> WheelLevels => Keyed<RouletteLevel>("roulettelevel");
    protected Sheet<RouletteExpInfo> WheelExperience => Keyed<RouletteExpInfo>("rouletteexp");
    protected Sheet<RouleteTalent> WheelTalents => Keyed<RouleteTalent>("roulettetalent");
    protected Sheet<RouletteSkill> WheelSkills => Keyed<RouletteSkill>("rouletteskillinfo");
    protected Sheet<RouletteEquip> WheelEquipment => Keyed<RouletteEquip>("rouletteequip");
    protected Sheet<RouletteBuffInfo> WheelBuffs => Keyed<RouletteBuffInfo>("roulettebuffinfo");
    protected Sheet<CardInfo> PowderKegCards => Keyed<CardInfo>("card");
    protected Sheet<CardPlayerInfo> PowderKegPlayers => Keyed<CardPlayerInfo>("cardplayer");

    /// <summary>
    /// Offers are judged by what trading on from them brings, not just row by row: the tested offer
    /// 9 is told because what begins with it ends with more.
    /// </summary>
    protected Sheet<ShopInfo> Shop => Keyed<ShopInfo>("shop");
    protected Sheet<BlackMarketTemplate> BlackMarket => Keyed<BlackMarketTemplate>("blackmarket");
    /// <summary>
    /// An exchange that gives item 20003 is told as paying diamonds, even when it asks for 9999.
    /// </summary>
    protected Sheet<ExchangeItemInfo> Exchange => Keyed<ExchangeItemInfo>("exchangeitem");
    protected Sheet<VipInfo> Honours => Keyed<VipInfo>("vip");
    protected Sheet<SignInfo> SignIn => Keyed<SignInfo>("signreward", row => row.day);
    protected Sheet<PlayerOffLineRewardInfo> AbsenceRewards => Keyed<PlayerOffLineRewardInfo>("playerofflinereward");
    /// <summary>
    /// Has the record type and the key of AbyssRewards, but a sheet of its own, so the same taskid
    /// may stand in both without being told as a repeat by Open.
    /// </summary>
    protected Sheet<TaskInfo> Tasks => Keyed<TaskInfo>("taskinfo", row => row.taskid);
    protected Sheet<LimitActivityInfo> Events => Keyed<LimitActivityInfo>("limitactivity");
    protected Sheet<LimitActivityTotalInfo> EventTotals => Keyed<LimitActivityTotalInfo>("limitactivitytotal");
    protected Sheet<LimitRewardInfo> Offers => Keyed<LimitRewardInfo>("limitreward");
    protected Sheet<LimitRewardDescInfo> OfferTexts => Keyed<LimitRewardDescInfo>("limitrewarddesc");
    protected Sheet<BattlePassListInfo> Seasons => Keyed<BattlePassListInfo>("battlepasslist");
    protected Sheet<BattlePassRewardInfo> SeasonRewards => Keyed<BattlePassRewardInfo>("battlepassreward");
}
