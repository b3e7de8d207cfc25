namespace Halvex;

/// <summary>One record: its heroes with their levels, and its skill.</summary>
public class RecordInfoManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Button levelAll;
    public RecordPrefabManager portrait;
    public EnchantPrefabInfo[] PlayerIcons;
    public Text SkillLvText, SkillDescText, SkillAddText;
    public Text[] levels;
    public PriceTag skillCost;
    public PictureScrollLevelUpManager pictureScrollLevelUp;

    int Recordidx;

    static RecordTrainer Trainer => Game.Heroes.Records;

    public void UpdateUI(PlayerRecordInfo record)
    {
        Show();
        Recordidx = record.recordidx;
        portrait.UpdateUI(record);
        portrait.Tip.active = false;
        levelAll.interactable = Array.Exists(record.herolist, hero => hero.herolv < record.heromaxlv);
        PlayerIcons.Fill(record.herolist, (cell, hero) => ShowHero(cell, record, hero));

        var (skill, next) = (Game.gamedata.getRecordSkillInfo(record.skillid), Trainer.NextGrade(record));
        (SkillLvText.text, SkillAddText.text) = ($"{skill.name} LV:{record.skilllv}", skill.adddesc);
        SkillDescText.text = next is var (total, _) ? string.Format(skill.desc, total) : "";
        SkillDescText.color = Palette.Get(record.totallv < next?.Total ? "cinnabar" : "jade");
        skillCost.sceneObject.active = next != null;
        if (next is var (_, cost))
            skillCost.Show(new(cost.itemid, cost.itemcount));
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        pictureScrollLevelUp.changed = Refresh;
        foreach (var cell in PlayerIcons)
            cell.Select.OnClick(_ => OnHeroClick(cell));
    }

    protected override void OnHidden() => pictureScrollLevelUp.Hide();

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "auto_btn": AutoRecordHeroLevelUp(); break;
            case "recordskill_btn": RecordSkillUp(); break;
            case "close_btn": Hide(); break;
        }
    }

    void OnHeroClick(EnchantPrefabInfo cell) =>
        pictureScrollLevelUp.UpdateRecoreUI(Game.Collections.Records.GetPlayerRecordHeroLvInfo(Recordidx, cell.Itemid), Recordidx);

    void AutoRecordHeroLevelUp()
    {
        if (Game.alertManager.Refuses(Trainer.AutoRecordHeroLevelUp(Recordidx)))
            return;
        World.Audio.Play("level-up");
        portrait.TitleLVText.sceneObject.Bump();
        Refresh();
    }

    void RecordSkillUp()
    {
        if (Game.alertManager.Refuses(Trainer.RecordSkillUp(Recordidx)))
            return;
        World.Audio.Play("star-up");
        Refresh();
        Game.alertManager.ShowAlertType(RtAlertInfo.RecordSkillLevelSucess);
    }

    void Refresh()
    {
        UpdateUI(Game.Collections.Records.GetPlayerRecordInfo(Recordidx));
        Game.Menu.recordManager.UpdateSelectList();
    }

    void ShowHero(EnchantPrefabInfo cell, PlayerRecordInfo record, PlayerRecordHeroInfo hero)
    {
        var owned = Game.playermanager.CheckHeroId(hero.heroid);
        cell.UpdateHeadUI(hero.heroid, showskin: true);
        cell.ShowName();
        (cell.EnchantIcon.color, cell.Tip.active) = (owned ? Color.White : Palette.Get("ink-soft"), Trainer.CanLevel(record, hero));
        levels[Array.IndexOf(PlayerIcons, cell)].text = owned ? $"LV:{hero.herolv}" : "";
    }
}
