namespace Halvex;

/// <summary>The choice of a hero who has earned his next profession. It stays until one is confirmed.</summary>
public class HalvexProfessionManager : ManagerBase
{
    public delegate void Select(int proid);

    // Bound by name from the document in assets/scenes.
    public Image SelectBG;
    public SceneObject[] ProSelect;     // the three figures, then the button that confirms
    public Flipbook[] figures;
    public Image[] ProIcon;
    public Text[] names;
    public SceneObject[] chosen;
    public Text DescText, NameText, traits;

    public int _proid;
    public Select? selectpro;

    int[] choices = [];

    /// <param name="prosinfo">Profession ids, by ";".</param>
    /// <param name="proselect">Is told the one that is confirmed.</param>
    /// <param name="playername">Of the hero.</param>
    public void SetPos(string prosinfo, Select proselect, string playername)
    {
        Show();
        (choices, selectpro) = ([.. prosinfo.Split(';').Select(int.Parse)], proselect);
        NameText.text = playername;
        SelectBG.sprite = Game.gameresource.Idle.LoadImage($"pro_select_{choices.Length}");
        for (var i = 0; i < figures.Length; i++)
        {
            ProSelect[i].active = i < choices.Length;
            if (i < choices.Length)
                ShowChoice(i, Game.gamedata.getProfessionInfo(choices[i]));
        }
        Choose(0);
    }

    protected override void OnCreate() => ProSelect.OnClick(OnSelectClick);

    void OnSelectClick(SceneObject widget)
    {
        if (widget.name != "confirm_btn")
        {
            Choose(Array.IndexOf(ProSelect, widget));
        }
        else if (_proid != 0)
        {
            Hide();
            selectpro?.Invoke(_proid);
        }
    }

    void ShowChoice(int place, ProfessionInfo profession)
    {
        (ProSelect[place].name, names[place].text) = ($"{profession.id}", profession.name);
        figures[place].Play(UnitLook.Frames("idle", profession.id), figures[place].period);
        ProIcon[place].sprite = UnitLook.TypeSign(profession.protype);
        ProIcon[place].sceneObject.active = choices.Length > 1;     // there is nothing to compare it with
    }

    void Choose(int place)
    {
        var profession = Game.gamedata.getProfessionInfo(_proid = choices[place]);
        (DescText.text, traits.text) = (profession.desc, profession.proadvantage);
        chosen.ShowOnly(place);
    }
}
