namespace Halvex;

/// <summary>Shows one hero: his figure, his gear, and the sheet of his stats.</summary>
public partial class HeroInfoManager : HeroPart
{
    const int FightValueLine = 13;  // of ChineseConfig.PlayerInfo
    const float CountSeconds = 0.6f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, arrows;
    public SceneObject presss, ProfessDescPlane;
    public Flipbook Player;
    public Image seal, professionIcon;
    public StarBar Stars;
    public Text heroName, professionName, qualityName, leaderLevel, fightValue, levelText, ProfessDescName, ProfessDesc;
    public Text[] playervalues, bonusValues;    // the six stats, damage dealt, damage spared
    public Bar expBar;
    public Purse fragments;
    public HeroEquipPrefab[] playerquips;
    public HeroSkillPrefab[] skills;
    public HeroLinkLine linkLine;

    HeroSheet sheet;
    int shownFightValue;
    Tween counting;

    public int HeroUUID => Roster.HeroSelectId;

    static HeroSelectPlayer Roster => Game.Menu.heroManager.heroSelectPlayer;

    /// <param name="equipinit">The hero has just been opened, and gets what he lacks of his starter gear.</param>
    public void UpdateUI(bool equipinit)
    {
        if (equipinit)
            new StarterGear(Game.Holdings).Dress(HeroUUID);
        sheet = Game.Heroes.Rate(HeroUUID);
        if (equipinit)
            shownFightValue = sheet.FightValue;

        ShowWho();
        ShowStats(sheet.heroBaseInfo, Game.Heroes.BonusOf(sheet));
        ShowLevel();
        UpdateEquipUI();
        UpdateSkillUI(sheet.Profession.skill);
        UpdateHeroLinkUI();
        UpdateBrokenCount(Hero.star);
        CountUp();
        Panel.ShowPage();
    }

    public void UpdateHeroLinkUI() => linkLine.UpdateUI(Hero);

    /// <summary>Lets the fight value run to what it is now; behind the dialog it waits.</summary>
    public void CountUp()
    {
        var (from, to) = (shownFightValue, sheet.FightValue);
        counting.Kill();
        ShowFightValue(from);
        if (from == to || Panel.changeDialog.sceneObject.active)
            return;
        counting = sceneObject.Animate(CountSeconds, share => ShowFightValue((int)Math.Round(double.Lerp(from, to, share)))).InRealTime();
        fightValue.sceneObject.Bump();
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        brokenDot.Ask(CheckBrokenItem);
        levelDot.Ask(() => Game.Heroes.CanLevelUp(Hero));
        foreach (var slot in playerquips)
            slot.sceneObject.OnClick(_ => OnEquipClick(slot));

        var ribbon = EventTriggerListener.Get(presss);
        (ribbon.onDown, ribbon.onSelect, ribbon.onUp) = (OnPress, OnPress, _ => ProfessDescPlane.active = false);
    }

    // With the keys, to hold the ribbon is to stand on it.
    protected override void OnFrame() => ProfessDescPlane.active &= World.Input.Focus == presss;

    void OnPress(SceneObject widget)
    {
        var kind = Tables.getAngryInfo(sheet.Profession.protype);
        (ProfessDescPlane.active, ProfessDescName.text, ProfessDesc.text) = (true, kind.name, kind.desc);
    }

    void ShowWho()
    {
        var (hero, row) = (Hero, Tables.getPlayerBaseInfo(Hero.InfoId));
        heroName.text = hero.reborn > 0 ? $"{row.name}+{hero.reborn}" : row.name;
        heroName.color = qualityName.color = GameConfig.colorlist[hero.quality];
        qualityName.text = Tables.picturescrollbasiclist.Find(stage => stage.quality == hero.quality).qualityname;
        seal.sprite = row.group is >= 1 and <= 4 ? SpriteBank.At($"seal_{row.group}") : null;
        (professionName.text, professionIcon.sprite) = (sheet.Profession.name, Look.Kind(sheet.Profession));
        UpdatePlayerStar(hero.star);
        fragments.Show(row.brokenid);
        ShowIdle(hero);
        foreach (var arrow in arrows)
            arrow.active = Roster.selectherolist.Count > 1;
    }

    void UpdatePlayerStar(int star) => Stars.ShowHero(star);

    // Without a skin he wears the dress of his profession.
    void ShowIdle(HalvexStruct.PlayerInfo hero) =>
        Player.Play(hero.useskin != 0 ? Look.Actor(hero.InfoId, hero.useskin) : Look.Idle(sheet.Profession), Player.period);

    void ShowStats(HeroFightBaseInfo own, EquipInfo bonus)
    {
        const int FirstPercentage = 5;
        int[] bases = [own.hp, own.atk, own.intell, own.def, own.res, own.technique, own.damage, own.damageremit];
        int[] bonuses = [bonus.hp, bonus.atk, bonus.intell, bonus.def, bonus.res, bonus.technique, bonus.damageadd, bonus.damageremit];
        foreach (var (stat, added) in bonuses.Index())
        {
            playervalues[stat].text = string.Format(ChineseConfig.PlayerInfo[stat + 1], bases[stat]);
            bonusValues[stat].text = added != 0 ? $"+{added}{(stat >= FirstPercentage ? "%" : "")}" : "";
            bonusValues[stat].color = Palette.Get(added != 0 ? "jade" : "paper-edge");
        }
    }

    void ShowLevel()
    {
        var (gained, whole) = Game.Heroes.ProgressOf(Hero);
        levelText.text = $"{string.Format(ChineseConfig.PlayerInfo[0], sheet.Level)}   {gained}/{whole}";
        expBar.value = (float)gained / whole;
        leaderLevel.text = $"等级上限 {Game.Role.level}";
    }

    void ShowFightValue(int value) => fightValue.text = string.Format(ChineseConfig.PlayerInfo[FightValueLine], shownFightValue = value);

    void UpdateEquipUI()
    {
        foreach (var slot in playerquips)
        {
            var piece = sheet.PieceIn(slot.equipPartType);
            slot.UpdateUI(piece.id, piece.equipindex);
        }
    }

    void UpdateSkillUI(string listed) => HeroSkillPrefab.Fill(skills, listed);
}
