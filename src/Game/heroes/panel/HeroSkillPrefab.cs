namespace Halvex;

/// <summary>The emblem of one of a profession's skills, or an empty place for one.</summary>
public class HeroSkillPrefab : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Image Icon;
    public SceneObject IconBG;

    public int Skillid;     // 0 = empty

    /// <summary>Shows the skills that a profession lists, and empties the other cells.</summary>
    public static void Fill(HeroSkillPrefab[] cells, string listed)
    {
        List<int> listskill = [];
        Game.gamedata.GetSkillids(listed).ForEach(skill => AddProfessionSkillInfo(listskill, skill));
        Array.ForEach(cells, cell => cell.HideIcon());
        foreach (var (cell, skill) in cells.Zip(listskill))
            cell.UpdateUI(skill);
    }

    public void UpdateUI(int skillid)
    {
        ShowIcon();
        Skillid = skillid;
        Icon.sprite = Look.Emblem(Game.gamedata.getskill(skillid).skillicon);
    }

    public void ShowIcon() => ShowIcon(true);

    public void HideIcon()
    {
        Skillid = 0;
        ShowIcon(false);
    }

    protected override void OnCreate() => sceneObject.OnClick(_ => OnSkillClick());

    static void AddProfessionSkillInfo(List<int> listskill, int skill)
    {
        if (skill != 0 && !listskill.Contains(skill))
            listskill.Add(skill);
    }

    void OnSkillClick() => Game.alertManager.ShowUpdateSkillUI(Skillid);

    void ShowIcon(bool show) =>
        (Icon.sceneObject.active, IconBG.active, sceneObject.Get<Button>().interactable) = (show, !show, show);
}
