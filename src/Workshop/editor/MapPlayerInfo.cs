using Unit = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Workshop;

public enum UnitPanelUse { None, NewUnit, Unit }

/// <summary>The properties of the unit that is being placed or edited.</summary>
public class MapPlayerInfo : Component
{
    const int FirstProfession = 50;

    static readonly OrderedDictionary<int, string> Sides = new()
    {
        [(int)PlayerType.Player] = "我方",
        [(int)PlayerType.Enemy] = "敌方",
        [(int)PlayerType.Friend] = "友军",
    };

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, ofAnyUnit, ofPlacedUnit;
    public Text caption, probase, name, type;
    public TextField hp, proexp, mode, master;
    public EditorChoice choice;

    OrderedDictionary<int, string> professions, heroes;
    Unit record = new() { ProfessionID = FirstProfession };

    public Unit playerinfo
    {
        get => record with { hp = Figure(hp), proexp = Figure(proexp), mode = Figure(mode), master = Figure(master) };
        set
        {
            record = value;
            (hp.text, proexp.text, mode.text, master.text) = ($"{value.hp}", $"{value.proexp}", $"{value.mode}", $"{value.master}");
            Refresh();
        }
    }

    public void Init(HalvexData gamedata)
    {
        professions = new(gamedata.professionlist.Rows.Select(row => KeyValuePair.Create(row.id, row.name)));
        heroes = new(gamedata.playerbaselist.Rows.Select(row => KeyValuePair.Create(row.id, row.name)).Prepend(new(0, "无")));
        btns.OnClick(OnButtonClick);
        playerinfo = record;
    }

    public void Show(UnitPanelUse use, string heading)
    {
        caption.text = heading;
        Array.ForEach(ofAnyUnit, part => part.active = use != UnitPanelUse.None);
        Array.ForEach(ofPlacedUnit, part => part.active = use == UnitPanelUse.Unit);
    }

    static int Figure(TextField field) => MapEditorManager.GetInt(field.text);

    static string NameIn(OrderedDictionary<int, string> names, int id) => names.GetValueOrDefault(id, $"{id}");

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "profession_btn": Choose("职阶", professions, record.ProfessionID, id => record.ProfessionID = id); break;
            case "type_btn": Choose("阵营", Sides, record.Type, id => record.Type = id); break;
            case "hero_btn": Choose("武将", heroes, record.InfoId, id => record.InfoId = id); break;
        }
    }

    void Choose(string what, OrderedDictionary<int, string> names, int current, Action<int> set) => choice.Show(what, names, current, id =>
    {
        set(id);
        Refresh();
    });

    void Refresh() =>
        (probase.text, type.text, name.text) = (NameIn(professions, record.ProfessionID), NameIn(Sides, record.Type), NameIn(heroes, record.InfoId));
}
