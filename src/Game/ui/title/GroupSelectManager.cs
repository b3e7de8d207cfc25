namespace Halvex;

/// <summary>The choice of a faction. The first one chosen brings its heroes.</summary>
public class GroupSelectManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;      // the four factions in their order, then the confirmation
    public SceneObject btnselect;
    public PlayerCardManager[] PlayerInfo;
    public CitySquare square;
    public Text GroupDesc;

    static FactionChoice Chosen => Game.Factions;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        Chosen.LoadGroupList();
    }

    /// <summary>Whoever has no choice to make goes straight on to the main menu.</summary>
    public override void Show()
    {
        sceneObject.active = Chosen.opentype == 0;
        if (Chosen.opentype != 0)
        {
            Game.Menu.Show();
            return;
        }
        Game.ShowScreen(Screen.Title);

        // A new flag is for a story that isn't open yet, or at least for another faction.
        Chosen.grouptype = Enumerable.Range(1, FactionChoice.Factions)
            .FirstOrDefault(group => !Chosen.CheckGroup(group), Chosen.playergroup % FactionChoice.Factions + 1);
        UpdateSelectBtn();
    }

    /// <summary>Opens the faction's campaign at its first stage.</summary>
    public void AddSaveGroup(int group)
    {
        Chosen.Add(group);
        Game.loadingManager.halvexGameProgess.UpdateDifficulty(new Chapter(group).First, 0);
        RtGroupSelect();
    }

    public void RtGroupSelect() => Hide();

    void OnButtonClick(SceneObject widget)
    {
        if (widget.name == "confirm_btn")
        {
            Confirm();
            return;
        }
        Chosen.grouptype = Array.IndexOf(btns, widget) + 1;
        UpdateSelectBtn();
    }

    // The very first choice leads into the city, every later one to its chapter.
    void Confirm()
    {
        Log.Info($"grouptype {Chosen.grouptype}");
        var isFirst = !Chosen.HasChosen;
        if (Chosen.firstgrouptype == 0)
            Chosen.firstgrouptype = Chosen.grouptype;
        Chosen.RaiseFlag(Chosen.grouptype);
        AddSaveGroup(Chosen.grouptype);
        World.Audio.Play("march-horn");
        if (isFirst)
            Game.Menu.Show();
        else
            Game.loadingManager.OpenPanel();
    }

    void UpdateSelectBtn()
    {
        OnButtonSelect(btns[Chosen.grouptype - 1]);
        RefreshPlayerList();
    }

    void RefreshPlayerList()
    {
        square.Show(Chosen.grouptype);
        GroupDesc.text = Game.gamedata.getGroupSelectInfo(Chosen.grouptype).desc;

        Array.ForEach(PlayerInfo, card => card.Hide());
        foreach (var (index, (card, id)) in PlayerInfo.Zip(Chosen.HeroesOf(Chosen.grouptype)).Index())
        {
            card.UpdateBaseUI(Game.gamedata.getPlayerBaseInfo(id) with { star = 1, level = 1 });
            card.sceneObject.Pop(0.05f * index);
        }
    }

    // Left and right leaf through the factions, round and round.
    void OnButtonSelect(SceneObject chosen)
    {
        btnselect.SetParent(chosen);
        for (var ahead = 0; ahead < FactionChoice.Factions; ahead++)
        {
            var seal = btns[(Chosen.grouptype - 1 + ahead) % FactionChoice.Factions].Get<Button>();
            seal.keys = ahead switch { 1 => [Key.Right], FactionChoice.Factions - 1 => [Key.Left], _ => [] };
        }
    }
}
