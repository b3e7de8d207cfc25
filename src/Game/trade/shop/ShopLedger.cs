namespace Halvex;

/// <summary>The shop's book: what has been bought in which period, and so what is still on sale.</summary>
public class ShopLedger(Holdings holdings)
{
    const string Key = "shopinfo";
    const int AdCardOffer = 208, AdCardsEnough = 20, CloudSaveOffer = 412;
    const int DearestSkin = 89, DearestLimitedGift = 29;     // in market tallies

    readonly OrderedDictionary<int, ShopBuyInfo> playershopgifttem = [];
    List<ShopInfo> listshopbase = [];

    /// <summary>The black market keeps its stock in it too.</summary>
    public PlayerShopBuyInfoList Document { get; private set; } = new();

    /// <summary>Days and weeks turn only here: until the next start, a record stays in the period that it has.</summary>
    public void LoadShopInfo()
    {
        listshopbase = holdings.gamedata.getShopInfoList();
        var saved = Document = World.Preferences.GetDocument<PlayerShopBuyInfoList>(Key) ?? new() { blackpricetime = Util.GetTimeStampSecond() };
        if (Util.TurnDay(ref saved.blackrefreshtime) || saved.blackpricetime < Util.GetTimeToday())
            saved.blackrefreshcount = 0;

        foreach (var record in saved.list)
        {
            var offer = holdings.gamedata.getShopInfo(record.id);
            var over = offer.IsDaily ? record.buytime < PeriodOf(offer) : offer.IsWeekly && record.buytime != PeriodOf(offer);
            playershopgifttem[record.id] = over ? NewRecord(offer) : record with { adcount = 0 };
        }
        SaveShopInfo();
    }

    public void SaveShopInfo()
    {
        Document.list = [.. playershopgifttem.Values.Select(record => record with { adcount = 0 })];
        World.Preferences.SetDocument(Key, Document);
    }

    public void UpdateShopBlackListInfo(List<BlackMarketItem> wares)
    {
        Document.blackitem = wares;
        SaveShopInfo();
    }

    public ShopBuyInfo GetShopBuyInfo(int shopid) => playershopgifttem.GetValueOrDefault(shopid);

    /// <summary>The row, with the player's count of purchases.</summary>
    public ShopInfo Offer(int shopid) => holdings.gamedata.getShopInfo(shopid) with { buygiftcount = GetShopBuyInfo(shopid).buycount };

    /// <summary>What a tab has on sale, whether or not the advertisement setting hides it.</summary>
    public List<ShopInfo> InStock(ShopGiftType tab) =>
        [.. listshopbase.Where(row => row.Tab == tab).Select(row => Offer(row.id)).Where(IsInStock)];

    public List<ShopInfo> Listed(ShopGiftType tab) => InStock(tab).FindAll(IsShown);

    /// <summary>Whether that tab, or any, has something for nothing or for a look at a notice.</summary>
    public bool GivesAway(ShopGiftType? tab = null) => listshopbase.Exists(row =>
        (tab == null || row.Tab == tab) && row.IsGift && IsListed(row.id));

    public bool IsListed(int shopid) => Offer(shopid) is { id: not 0 } offer && IsInStock(offer) && IsShown(offer);

    public void AddBuyId(int buyid)
    {
        var record = RecordOf(buyid);
        playershopgifttem[buyid] = record with { buycount = record.buycount + 1 };
        SaveShopInfo();
    }

    /// <summary>Counts a view as a purchase, and tells whether the views have paid for the goods now.</summary>
    public bool AddView(int buyid)
    {
        var record = RecordOf(buyid);
        var paid = record.adcount + 1 >= Offer(buyid).price;
        playershopgifttem[buyid] = record with { adcount = paid ? 0 : record.adcount + 1 };
        AddBuyId(buyid);
        return paid;
    }

    ShopBuyInfo RecordOf(int shopid) => playershopgifttem.TryGetValue(shopid, out var record) ? record : NewRecord(Offer(shopid));

    static ShopBuyInfo NewRecord(ShopInfo offer) => new() { id = offer.id, buytime = PeriodOf(offer) };

    static long PeriodOf(ShopInfo offer) => offer.IsDaily ? Util.GetTimeToday() : offer.IsWeekly ? Util.GetWeek() : 0;

    bool IsShown(ShopInfo offer) => holdings.admode != 0 || !offer.NeedsAdMode;

    bool IsInStock(ShopInfo offer) => (offer.limit < 1 || offer.buygiftcount < offer.limit) && IsInSeason(offer) && !IsWithheld(offer);

    static bool IsInSeason(ShopInfo offer) => offer.start == "" || offer.end == ""
        || Util.GetTimeStampSecond() is var now && Util.GetStringTime(offer.start) <= now && now <= Util.GetStringTime(offer.end);

    bool IsWithheld(ShopInfo offer) => IsTooDear(offer) || offer.id switch
    {
        AdCardOffer => holdings.Items.GetPlayerItemCount(ItemConfig.AdCard) >= AdCardsEnough,
        CloudSaveOffer => holdings.Items.GetPlayerItemCount(ItemConfig.CloudSave) > 0,
        >= 419 and <= 421 => true,      // never for sale
        _ => false,
    };

    static bool IsTooDear(ShopInfo offer) => offer.Price.Item == ItemConfig.MarketTally
        && offer is { Tab: ShopGiftType.Skin, price: > DearestSkin } or { Tab: ShopGiftType.GiftLimit, price: > DearestLimitedGift };
}
