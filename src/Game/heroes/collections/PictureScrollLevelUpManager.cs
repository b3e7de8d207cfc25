namespace Halvex;

/// <summary>The next step of one hero, in the album or in a record: what it brings, and what it costs.</summary>
public class PictureScrollLevelUpManager : ManagerBase
{
    const int AlbumPlane = 0, RecordPlane = 1, FirstPercentage = 5;

    static readonly string[] StatNames = ["全军生命", "全军攻击", "全军法伤", "全军法防", "全军防御", "全军增伤", "全军减伤"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes;
    public SceneObject LevelBtn, RecordBtn;
    public EnchantPrefabInfo Baseinfo, Nextinfo;
    public StarBar StartBasePlane, StartNextPlane;
    public Text title, LevelBaseText, LevelNextText, BrokenText, action, advice;
    public Image Broken;
    public ValueChangePrefabManager ownChange;
    public ValueChangePrefabManager[] valueChanges;
    public StageLinks roads;

    /// <summary>Told after each step, so that the list behind can follow.</summary>
    public Action? changed;

    int HeroId, RecordId;

    static HalvexData Tables => Game.gamedata;

    bool IsOwned => Game.playermanager.CheckHeroId(HeroId);

    // From the fifth to the eighth, the row of stars looks the same.
    string NextStar => Tables.getBrokenStarInfo(Game.Heroes.Stars.Raised(Game.playermanager.getPlayerInfoForHeroID(HeroId))?.star ?? 0).name;

    public void UpdateUI(PlayerPictureScrollInfo scroll)
    {
        Open(AlbumPlane, scroll.heroid);
        var (album, now) = (Game.Heroes.Album, Tables.getPictureScrollBasicInfo(scroll.picidx));
        var next = now.next != 0 ? Tables.getPictureScrollBasicInfo(now.next) : now;
        StartBasePlane.ShowHero(scroll.star);
        StartNextPlane.ShowHero(next.star);
        ShowGrowth([.. Game.Collections.Album.RoadOf(HeroId).Select(row => (Tables.getBrokenStarInfo(row.star).name, Tenths(row)))]);
        if (IsOwned)
            ShowOwnChange();

        var price = album.PriceOf(HeroId);
        ShowCost(Game.Items.GetPlayerItemCount(price?.itemid ?? 0), price?.itemcount);
        LevelBtn.active = album.Waits(HeroId);
        (action.text, advice.text) = (album.CheckBrokenCount(HeroId), IsOwned) switch
        {
            (true, false) => ("招募", "残卷已齐，可以请来入帐。"),
            (true, true) => ("突破", $"武将升到{NextStar}{(now.next != 0 ? "，画卷也添一笔" : "")}。"),
            (false, false) => ("", $"在背包里，集齐{Tables.getBrokenInfo(price!.Value.itemid).targetcount}页就能召唤本人。"),
            _ when LevelBtn.active => ("点亮", "画卷还没跟上本人的星级，点亮不花残卷。"),
            _ => ("", price == null ? "这幅画卷已经画完了。" : "再攒些残卷，就能突破。"),
        };

        static int[] Tenths(PictureScrollBasicInfo row) => [row.hp, row.atk, row.intell, row.res, row.def, row.damage * 10, row.remit * 10];
    }

    public void UpdateRecoreUI(PlayerRecordHeroInfo hero, int recordid)
    {
        Open(RecordPlane, hero.heroid);
        var (records, row) = (Game.Heroes.Records, Tables.getRecordInfo(RecordId = recordid));
        var next = Math.Min(row.herolvmax, hero.herolv + 1);
        (LevelBaseText.text, LevelNextText.text) = ($"LV:{hero.herolv}", $"LV:{next}");
        ShowGrowth([.. Enumerable.Range(hero.herolv, Math.Max(1, row.herolvmax - hero.herolv + 1)).Select(level => ($"LV:{level}", Tenths(level)))]);

        var price = hero.herolv < row.herolvmax ? records.PriceAt(HeroId, hero.herolv) : null;
        ShowCost(records.SpareOf(HeroId), IsOwned ? price : null);
        RecordBtn.active = records.CanLevel(Game.Collections.Records.GetPlayerRecordInfo(recordid), hero);
        advice.text = !IsOwned ? "先请来入帐，才好立传。" : price == null ? "这一传已经写满了。" : "只用多余的残卷，下次突破的那份留着。";

        int[] Tenths(int level) => [row.hp * level, row.atk * level, row.intell * level, row.res * level, row.def * level];
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "levelup_btn": LevelUp(); break;
            case "recordup_btn": RecordHeroLevelUp(); break;
            case "bgmask": Hide(); break;
        }
    }

    void LevelUp()
    {
        var answer = Game.Heroes.Album.LevelUp(HeroId);
        UpdateUI(Game.Collections.Album.getPlayerPictureScrollInfo(HeroId));
        if (answer == RtAlertInfo.PlayerPictureScrollSucess)
            Celebrate("star-up");

        // While more can be done, the next press is under his finger. After the last step the album is free again.
        if (Game.Heroes.Album.Waits(HeroId))
            return;
        Hide();
        Game.alertManager.ShowAlertType(answer);
    }

    void RecordHeroLevelUp()
    {
        if (Game.alertManager.Refuses(Game.Heroes.Records.RecordHeroLevelUp(RecordId, HeroId)))
            return;
        UpdateRecoreUI(Game.Collections.Records.GetPlayerRecordHeroLvInfo(RecordId, HeroId), RecordId);
        Celebrate("level-up");
    }

    void Celebrate(string sound)
    {
        World.Audio.Play(sound);
        Baseinfo.sceneObject.Bump();
        changed?.Invoke();
    }

    void Open(int plane, int heroid)
    {
        Show();
        Planes.ShowOnly(plane);
        HeroId = heroid;
        (title.text, LevelBtn.active, RecordBtn.active) = (Tables.getPlayerBaseInfo(heroid).name, false, false);
        ownChange.Hide();
        roads.Show(heroid);
        Baseinfo.UpdateHeadUI(heroid, showskin: true);
        Nextinfo.UpdateHeadUI(heroid, showskin: true);
    }

    // A scroll that only catches up leaves him as he is.
    void ShowOwnChange()
    {
        var (album, worth) = (Game.Heroes.Album, Game.Heroes.WorthOfStar(Game.playermanager.getPlayerInfoForHeroID(HeroId).uuid));
        ShowChange(ownChange, "本人战力", worth.Now * 10, worth.Next * 10, later: album.CheckBrokenCount(HeroId) || !album.Trails(HeroId) ? "" : "突破后");
    }

    // From where he stands, step by step to the top. The tenths of each hero are rounded up by themselves, so a step leaves many a figure
    // as it is: that one names the step which raises it. What never grows is left out.
    void ShowGrowth((string Name, int[] Tenths)[] road)
    {
        var now = road[0].Tenths;
        valueChanges.Fill([.. Enumerable.Range(0, now.Length).Where(stat => road[^1].Tenths[stat] > 0)], (cell, stat) =>
        {
            var rise = Math.Max(0, Array.FindIndex(road, step => Percent.Tenth(step.Tenths[stat]) > Percent.Tenth(now[stat])));
            ShowChange(cell, StatNames[stat], now[stat], road[rise].Tenths[stat], later: rise > 1 ? road[rise].Name : "", percent: stat >= FirstPercentage);
        });
    }

    static void ShowChange(ValueChangePrefabManager cell, string name, int now, int next, string later, bool percent = false)
    {
        cell.TypeText.text = name;
        cell.UpdateUI(now, next, percent);
        var rises = cell.AddValueName.text != cell.BaseValueText.text;
        cell.AddValueName.color = Palette.Get(rises && later == "" ? "jade" : "ink-soft");
        cell.AddValueName.text = !rises ? "到顶" : later == "" ? cell.AddValueName.text : $"{cell.AddValueName.text} · {later}";
    }

    // Null when there is nothing left to buy.
    void ShowCost(int held, int? needed)
    {
        Broken.sceneObject.parent!.active = needed != null;
        Broken.sprite = new Price(Tables.getPlayerBaseInfo(HeroId).brokenid, 0).Icon;
        (BrokenText.text, BrokenText.color) = ($"{held}/{needed}", Palette.Get(held < needed ? "cinnabar" : "ink"));
    }
}
