namespace Halvex;

/// <summary>The tree of professions. A tap on one unfolds those that follow it, a row further down; what may come after them shows as shadows.</summary>
public class ProfessionIntroduceManager : ManagerBase
{
    const int Soldier = 1, Scholar = 40, LongestWalk = 9;
    const float NodePitch = 160;
    const string IntroducePrefab = "Prefab/ProfessionIntroducePrefab";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject[] PrefabPostion, Lines;  // for each rank after the first: where its nodes stand, and its connector
    public ProfessionShades[] shades;           // the same for those who are not unfolded yet
    public ProfessionIntroducePrefab FirstPro;
    public Text desc, other;

    readonly List<ProfessionIntroducePrefab> listhero = [];
    int basepro = Soldier;

    public override void Show()
    {
        base.Show();
        UpdateProChange();
    }

    protected override void OnCreate()
    {
        btns.OnClick(ButtonClick);
        Wire(FirstPro);
    }

    void ButtonClick(SceneObject widget)
    {
        if (widget.name == "btn_close")
        {
            Hide();
            return;
        }
        basepro = basepro == Soldier ? Scholar : Soldier;
        UpdateProChange();
    }

    void UpdateProChange()
    {
        FirstPro.UpdateUI(basepro);
        FoldBelow(FirstPro);
        (desc.text, other.text) = ("点一个职阶，看它往后的去处。", basepro == Soldier ? "看文职" : "看武职");
    }

    void OnProfessionIntroduceClick(ProfessionIntroducePrefab node)
    {
        desc.text = $"{node.Profession.name}：{node.Profession.desc}";
        if (node.index >= PrefabPostion.Length || NextChoice(node.Profession) is not [_, ..] ids)
            return;
        FoldBelow(node);
        CreatePrefab(node, ids, node.index);
    }

    // Ranks that follow by themselves are passed over, up to the next one that offers a choice.
    static List<int> NextChoice(ProfessionInfo profession)
    {
        for (var step = 0; step < LongestWalk && profession is { canchange: not 1, nextexp: not 0 }; step++)
            profession = Game.gamedata.getProfessionInfo(Game.gamedata.GetInt(profession.zhaungzhi));
        return profession is { canchange: 0, nextexp: 0 } ? [] : Game.gamedata.GetSkillids(profession.zhaungzhi);
    }

    void FoldBelow(ProfessionIntroducePrefab top)
    {
        foreach (var node in listhero.Append(FirstPro).Where(node => node.index >= top.index))
        {
            node.HideDown();
            if (node.index > top.index)
                node.sceneObject.Destroy();
        }
        listhero.RemoveAll(node => node.index > top.index);

        List<ProfessionInfo> rank = [top.Profession];
        for (var below = top.index; below < Lines.Length; below++)
        {
            rank = [.. rank.SelectMany(NextChoice).Distinct().Select(Game.gamedata.getProfessionInfo)];
            Lines[below].active = false;
            shades[below].Show(rank);
        }
    }

    void CreatePrefab(ProfessionIntroducePrefab parent, List<int> ids, int row)
    {
        var above = parent.sceneObject.position.X;
        var first = ids.Count == 1 ? above : -NodePitch * (ids.Count - 1) / 2;
        foreach (var (place, id) in ids.Index())
        {
            var node = Documents.Create<ProfessionIntroducePrefab>(IntroducePrefab, PrefabPostion[row]);
            (node.index, node.sceneObject.position.X) = (row + 1, first + NodePitch * place);
            node.UpdateUI(id);
            node.ShowUp();
            node.sceneObject.Pop(0.05f * place);
            Wire(node);
            listhero.Add(node);
        }

        var (line, left, right) = (Lines[row], Math.Min(above, first), Math.Max(above, first + NodePitch * (ids.Count - 1)));
        (line.position.X, line.size) = ((left + right) / 2, line.size with { X = right - left + line.size.Y });
        (line.active, shades[row].sceneObject.active) = (true, false);
        parent.ShowDown();
    }

    void Wire(ProfessionIntroducePrefab node)
    {
        node.card.sceneObject.OnClick(_ => OnProfessionIntroduceClick(node));
        node.Tip.OnClick(_ => TipClick(node));
    }

    static void TipClick(ProfessionIntroducePrefab node) => Game.alertManager.ShowAlertContent(node.Profession.proadvantage);
}
