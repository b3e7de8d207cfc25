namespace Halvex;

/// <summary>A soldier's card. He looks like the item of his id.</summary>
public class HeroSoldierCardManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Image playericon, bg;
    public Text playername;
    public SceneObject Select, Change, Locked;

    public int soldierid;
    public bool Unlock;

    public void UpdateUI(int id, bool unlock)
    {
        soldierid = id;
        sceneObject.active = id != 0;
        if (id == 0)
            return;
        var look = Look.Of(Game.gamedata.getAItemInfo(id));
        (playericon.sprite, bg.sprite, playername.text) = (look.Picture, look.Card, look.Name);
        Unlock = unlock;
        Change.active = false;
        ShowLocked(!unlock);
        ShowSelect(false);
    }

    public void ShowLocked(bool show) => Locked.active = show;

    public void ShowSelect(bool show) => Select.active = show;

    public void ShowChange(bool show) => Change.active = show && Unlock;
}
