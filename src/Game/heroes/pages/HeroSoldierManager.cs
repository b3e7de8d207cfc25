namespace Halvex;

/// <summary>A page of soldiers, of whom one is chosen. No hero has any, so no tab leads here.</summary>
public class HeroSoldierManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public HeroSoldierCardManager[] soldierlist;
    public SceneObject[] btn;
    public Text name;

    public readonly List<int> soldierunlocklist = [];
    public int selectsoldierid = 40006;

    readonly List<int> listsoldier = [];
    int index;

    public override void Show()
    {
        base.Show();
        UpdateSoldierCardUI();
    }

    protected override void OnCreate()
    {
        btn.OnClick(_ => TurnPage());
        foreach (var card in soldierlist)
        {
            card.sceneObject.OnClick(_ => OnSoldierClick(card));
            card.Change.OnClick(_ => OnSoldierChangeClick(card));
        }
    }

    void TurnPage()
    {
        index = (index + 1) % (listsoldier.Count / soldierlist.Length + 1);
        UpdateSoldierCardUI();
    }

    void OnSoldierClick(HeroSoldierCardManager tapped)
    {
        name.text = tapped.playername.text;
        foreach (var card in soldierlist)
            card.ShowChange(card == tapped && card.soldierid != selectsoldierid);
    }

    void OnSoldierChangeClick(HeroSoldierCardManager card)
    {
        selectsoldierid = card.soldierid;
        UpdateSoldierCardUI();
    }

    void UpdateSoldierCardUI()
    {
        name.text = "";
        foreach (var (place, card) in soldierlist.Index())
        {
            var id = listsoldier.ElementAtOrDefault(index * soldierlist.Length + place);
            card.UpdateUI(id, soldierunlocklist.Contains(id));
            card.ShowSelect(id == selectsoldierid);
        }
    }

    // Nothing in the game calls this.
    public void AddProfessionSoldierInfo(int id)
    {
        if (id != 0 && !listsoldier.Contains(id))
            listsoldier.Add(id);
    }
}
