namespace Halvex;

/// <summary>A hero to pick for a team.</summary>
public class PlayerSelectPrefab : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Text Name, Exp;
    public Image PlayerIcon;
    public SceneObject PlayerSelect;

    // Set by the panel that owns the cell.
    public int uuid, pos;

    public void HideSelect() => PlayerSelect.active = false;

    public override void Hide()
    {
        base.Hide();
        HideSelect();
    }

    // Nothing in the game calls these.

    public void UpdateUI(HalvexStruct.PlayerInfo playerinfo)
    {
        var profession = Game.gamedata.getProfessionInfo(playerinfo.ProfessionID);
        (Name.text, Exp.text) = (Game.gamedata.getPlayerBaseInfo(playerinfo.InfoId).name, $"{playerinfo.proexp}");
        PlayerIcon.sprite = Game.gameresource.Head.LoadImage($"playerselect_icon_{profession.selecticon}");
    }

    public void Select() => PlayerSelect.active = !PlayerSelect.active;
    public void ShowSelect() => PlayerSelect.active = true;
}
