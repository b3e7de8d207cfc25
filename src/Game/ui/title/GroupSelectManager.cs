namespace Halvex;

/// <summary>The choice of a faction. The first one chosen brings its heroes.</summary>
public partial class GroupSelectManager : ManagerBase
{
    const float DoubleClickSeconds = 0.3f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;      // the four factions in their order, then the confirmation
    public SceneObject btnselect;
    public Button ConfirmButton;
    public PlayerCardManager[] PlayerInfo;
    public CitySquare square;
    public Text GroupDesc;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        LoadGroupList();
    }

    /// <summary>Whoever has no choice to make goes straight on to the main menu.</summary>
    public override void Show()
    {
        sceneObject.active = opentype == 0;
        if (opentype != 0)
        {
            Game.Menu.Show();
            return;
        }
        Game.ShowScreen(Screen.Title);
        UpdateSelectBtn();

        // The second half of a double click on the title must not choose for the player.
        ConfirmButton.interactable = false;
        After(DoubleClickSeconds, () => ConfirmButton.interactable = true, realTime: true);
    }

    /// <summary>The heroes with whom a faction begins.</summary>
    public static int[] HeroesOf(int group) =>
        [.. Game.gamedata.getGroupSelectInfo(group).herolist.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    void OnButtonClick(SceneObject widget)
    {
        if (widget.name == "confirm_btn")
        {
            Confirm();
            return;
        }
        grouptype = Array.IndexOf(btns, widget) + 1;
        UpdateSelectBtn();
    }

    // The very first choice leads into the city, every later one to its chapter.
    void Confirm()
    {
        Log.Info($"grouptype {grouptype}");
        var isFirst = groupselectlist.Count == 0;
        if (firstgrouptype == 0)
            firstgrouptype = grouptype;
        playergroup = grouptype;
        AddSaveGroup(grouptype);
        World.Audio.Play("march-horn");
        if (isFirst)
            Game.Menu.Show();
        else
            Game.loadingManager.OpenPanel();
    }

    void UpdateSelectBtn()
    {
        grouptype = Math.Max(1, grouptype);
        OnButtonSelect(btns[grouptype - 1]);
        RefreshPlayerList();
    }

    void RefreshPlayerList()
    {
        square.Show(grouptype);
        GroupDesc.text = Game.gamedata.getGroupSelectInfo(grouptype).desc;

        Array.ForEach(PlayerInfo, card => card.Hide());
        foreach (var (index, (card, id)) in PlayerInfo.Zip(HeroesOf(grouptype)).Index())
        {
            card.UpdateBaseUI(Game.gamedata.getPlayerBaseInfo(id) with { star = 1, level = 1 });
            card.sceneObject.Pop(0.05f * index);
        }
    }

    // Left and right leaf through the factions, round and round.
    void OnButtonSelect(SceneObject chosen)
    {
        btnselect.SetParent(chosen);
        for (var ahead = 0; ahead < Factions; ahead++)
        {
            var seal = btns[(grouptype - 1 + ahead) % Factions].Get<Button>();
            seal.keys = ahead switch { 1 => [Key.Right], Factions - 1 => [Key.Left], _ => [] };
        }
    }
}
