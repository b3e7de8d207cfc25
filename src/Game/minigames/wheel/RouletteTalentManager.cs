/*
 * Shows the talents of the current run on a grid and lets the player learn them. Everything goes
 * through Select, which stores the chosen id, fills in the description and redraws cells and
 * points. Id 0 means that none is chosen, which is how Show begins.
 */
namespace Halvex;

/// <summary>The four branches of a run's talents.</summary>
public class RouletteTalentManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Content, learnActions, learntNote;
    public Text DescText, PointText, NeedPointText, talentName;
    public Vector2 origin, step;    // of the table's grid

    int selecttalentid;
    List<RouleteTalent> rouleteTalents = [];
    Pool<RouletteTalentPrefabManager> listselect;

    static RouletteRun Run => Game.Menu.rouletteManager.Run;

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        listselect = new(() =>
        {
            var cell = Documents.Create<RouletteTalentPrefabManager>("Prefab/TelentPrefab", Content);
            // The id is read at the click, not when the cell is made, because the pool may give a
            // cell another talent later.
            cell.Icon.Select.OnClick(_ => Select(cell.talentid));
            return cell;
        });
    }

    public override void Show()
    {
        base.Show();
        rouleteTalents = Game.gamedata.getRouleteTalentInfoList();
        Select(0);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "unlock_btn": Unlock(); break;
            case "close_btn": Hide(); break;
        }
    }

    void Unlock()
    {
        if (Run.Learn(selecttalentid) is { } answer)
            Game.alertManager.ShowAlertType(answer);
        // Selecting the same talent again redraws its note, the cells now within reach and the
        // points. The refresh after it brings the main window up to date.
        Select(selecttalentid);
        Game.Menu.rouletteManager.Refresh();
    }

    void Select(int talentid)
    {
        var talent = Game.gamedata.getRouleteTalentInfo(selecttalentid = talentid);
        (talentName.text, DescText.text, NeedPointText.text) = talentid != 0 ? (talent.name, talent.desc + Game.gamedata.getRouletteSkillInfo(talent.skill).desc, $"参悟 {talent.point}点") : ("", "点一门看看。", "");
        learntNote.active = Run.playerrouleteTalents.Contains(talentid);
        // The button shows only for a chosen talent that is not learnt yet.
        learnActions.active = talentid != 0 && !learntNote.active;
        UpdateSelectItem();
        UpdatePointUI();
    }

    void UpdateSelectItem() => listselect.Fill(rouleteTalents, (cell, talent) =>
    {
        // Grid places become positions: with origin (100, 50) and step (80, -60), place (2, 1)
        // lands at (260, -10).
        cell.sceneObject.position = origin + step * new Vector2(talent.posx, talent.posy);
        cell.UpdateUI(talent.id, Run.playerrouleteTalents.Contains(talent.id), Run.IsWithinReach(talent));
        cell.Icon.ShowSelect(talent.id == selecttalentid);
    });

    public void UpdatePointUI() => PointText.text = $"天赋点 {Run.roulettetalentpoint}";
}
