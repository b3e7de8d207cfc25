namespace Halvex;

/// <summary>A place of a lineup: a hero on a plinth in the colour of his quality, with his name, stars and link.</summary>
public class FightPlayerPrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Image PlayerIdle, bgout;
    public Text PlayerName;
    public SceneObject PlayerIdleBg, NamePlate, PlayerAddBtn, PlayerCutBtn;
    public SceneObject[] Teamlink;  // on, off
    public StarBar Starts;

    /// <summary>What a tap does on the mark of an empty place, and on the mark that takes a hero off.</summary>
    public Action? add, cut;

    // Who stands here; an enemy has no uuid.
    public int Herouuid, Heroid;

    public override void Hide()
    {
        base.Hide();
        Clear();
    }

    /// <summary>An enemy wears the quality of his hero's row; the player's own hero the one that he has reached.</summary>
    public void UpdateEnemyUI(PlayerClimbTowerHeroInfo hero)
    {
        Clear();
        sceneObject.active = hero.heroid != 0;
        if (hero.heroid == 0)
            return;

        Herouuid = hero.herouuid;
        ShowHero(hero.heroid, hero.heroskin, Herouuid != 0 ? hero.heroquality : null);
        UpdatePlayerStar(hero.herostar);
        ShowTeamLink(hero.herolinkon);
    }

    /// <summary>A unit of a city's fight, in his own clothes. For nobody, the place hides or, with <paramref name="addshow"/>, invites.</summary>
    public void UpdateUI(HalvexStruct.PlayerInfo unit, bool addshow)
    {
        Clear();
        if (unit.InfoId == 0)
        {
            sceneObject.active &= addshow;
            PlayerAddBtn.active = addshow;
            return;
        }

        ShowHero(unit.InfoId, skin: 0, quality: null);
        UpdatePlayerStar(unit.star);
        ShowTeamLink(unit.herolinkon);
    }

    public void ShowTeamLink(int herolinkon) => Teamlink.ShowOnly(herolinkon == 1 ? 0 : 1);

    public void UpdatePlayerStar(int star) => Starts.ShowHero(star);

    public void OpenAdd()
    {
        Clear();
        sceneObject.active = PlayerAddBtn.active = true;
    }

    protected override void OnCreate()
    {
        Teamlink.OnClick(_ => FightTeamInfo.OnLinkClick(this));
        PlayerAddBtn.OnClick(_ => add?.Invoke());
        PlayerCutBtn.OnClick(_ => cut?.Invoke());
    }

    void Clear()
    {
        (Herouuid, Heroid) = (0, 0);
        (PlayerName.text, bgout.color) = ("", GameConfig.cardcolor[0]);
        PlayerIdleBg.active = NamePlate.active = PlayerAddBtn.active = PlayerCutBtn.active = false;
        Teamlink.ShowOnly();
        Starts.Hide();
    }

    void ShowHero(int heroid, int skin, int? quality)
    {
        var row = Game.gamedata.getPlayerBaseInfo(heroid);
        Heroid = heroid;
        (PlayerIdleBg.active, NamePlate.active, PlayerName.text) = (true, true, row.name);
        (bgout.color, PlayerName.color) = (GameConfig.colorlist[quality ?? row.quality], Look.NameColor(quality ?? row.quality));
        PlayerIdle.sprite = Look.Idle(heroid, skin).FirstOrDefault();
        PlayerIdle.sceneObject.position.X = Game.gamedata.getSkinInfo(skin != 0 ? skin : row.skin).idlepos;
    }

    // Nothing in the game calls this.
    public void CloseAdd() => PlayerAddBtn.active = false;
}
