namespace Halvex;

/// <summary>A hero in the album. One who is not owned is a shadow that fills with colour as his fragments come together.</summary>
public class PictureScrollPrefabManager : Component
{
    // Bound by name from the document in assets/scenes.
    public Image PlayerIdle, PlayerIdleBg, halo;
    public Flipbook idle;
    public Text PlayerName, BrokenCount, stage, LevelUpBtnName;
    public StarBar StartPlane;
    public SceneObject LevelUpBtn;

    public int HeroID;
    public int HeroUUID;    // 0 when he is not owned

    /// <summary>The fragments that his next star takes; empty at the top.</summary>
    public readonly List<PlayerItemInfo> brokenitemlist = [];

    /// <summary>The album's entry can be raised.</summary>
    public bool levelup => LevelUpBtn.active;

    static HalvexManager Game => HalvexManager.instance;

    public void UpdateUI(PlayerPictureScrollInfo heroinfo)
    {
        var (row, hero) = (Game.gamedata.getPlayerBaseInfo(heroinfo.heroid), Game.playermanager.getPlayerInfoForHeroID(heroinfo.heroid));
        var (owned, frames) = (hero.InfoId != 0, Look.Idle(heroinfo.heroid, hero.useskin));
        HideAllCancelInvoke();
        (HeroID, HeroUUID) = (heroinfo.heroid, hero.uuid);
        (PlayerName.text, PlayerName.color) = (row.name, Look.NameColor(owned ? hero.quality : row.quality));
        (halo.color, stage.text) = (PlayerName.color, owned ? Game.gamedata.getPictureScrollBasicInfo(heroinfo.picidx).desc : "未相逢");
        PlayerIdle.sprite = PlayerIdleBg.sprite = frames.FirstOrDefault();
        PlayerIdle.color = owned ? Color.White : Palette.Get("ink");

        UpdateBrokenCount(owned ? hero.star : 1);
        LevelUpBtnName.text = !owned ? "招募" : levelup ? "突破" : "点亮";
        LevelUpBtn.active |= owned && (hero.star > heroinfo.star || heroinfo.star < Breakthrough.TopStar && hero.reborn >= 1);
        if (!owned || heroinfo.star <= 0)
            return;
        UpdatePlayerStar(heroinfo.star);
        idle.Play(frames, idle.period);
    }

    public void HideAllCancelInvoke()
    {
        idle.Stop();
        StartPlane.Hide();
    }

    public void UpdatePlayerStar(int star) => StartPlane.ShowHero(star);

    void UpdateBrokenCount(int star)
    {
        brokenitemlist.Clear();
        (BrokenCount.text, PlayerIdleBg.fillAmount, LevelUpBtn.active) = ("", 0, false);
        if (Game.Heroes.Stars.FragmentsFor(HeroID, star) is not { } price)
            return;

        var (brokenitemid, brokenitemcount) = (price.itemid, price.itemcount);
        var have = Game.Items.GetPlayerItemCount(brokenitemid);
        brokenitemlist.Add(price);
        (BrokenCount.text, LevelUpBtn.active) = ($"{have}/{brokenitemcount}", have >= brokenitemcount);
        BrokenCount.color = Palette.Get(levelup ? "jade" : "cinnabar");
        if (HeroUUID == 0)
            PlayerIdleBg.fillAmount = Math.Min(1, (float)have / Math.Max(1, brokenitemcount));
    }
}
