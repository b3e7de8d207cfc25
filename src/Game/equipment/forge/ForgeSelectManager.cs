namespace Halvex;

/// <summary>Re-forging: iron buys the draw of another model, which the player may keep. Level, stars and lines stay.</summary>
public class ForgeSelectManager : ForgeTab
{
    const int CandidateLevel = 100;

    // Bound by name from the document in assets/scenes.
    public PieceComparison comparison;
    public CostCell iron;
    public DrawChoice choice;

    int _nextequipid;   // the model that was drawn, or the piece's own

    public override void UpdateUI()
    {
        _nextequipid = forge.Piece.id;
        choice.Offer();
        comparison.Show(forge.Piece, "回炉重铸，\n看看打出什么来。");
        iron.Show(Smith.ReforgePrice);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        iron.cell.Select.OnClick(_ => iron.Describe());
        choice.Init(draw: UpdateSelectItemUI, keep: EnahantEquipSave, leave: UpdateUI);
    }

    public override void Leave(Action go) => choice.Leave(go);

    protected override void OnButtonClick(SceneObject widget) => UpdateSelectTipUI();

    void UpdateSelectItemUI()
    {
        if (Game.alertManager.Refuses(Smith.DrawModel(forge.Piece, out var model)))
            return;
        forge.Strike("skill-02-blow");
        _nextequipid = model;
        choice.Offer(Smith.Weigh(forge.Piece.equipindex, model));
        comparison.Preview(Smith.Recast(forge.Piece, model));
    }

    void EnahantEquipSave()
    {
        Smith.EnahantEquipSave(Smith.Recast(forge.Piece, _nextequipid));
        forge.Strike("reward");
    }

    void UpdateSelectTipUI() =>
        forge.book.Open($"练到{CandidateLevel}级时", [.. Game.mainCityManager.getSecendIdList(forge.Piece.part).Select(Candidate)]);

    static TipPage Candidate(int equipid)
    {
        var model = Game.gamedata.getEquipItemInfo(equipid) with { level = CandidateLevel };
        var words = new PieceDescription(Game.gamedata, model);
        string[] lines = [string.Join("  ", words.StatLines), words.SkillHeading, words.SkillText];
        return new(Look.Of(model), string.Join('\n', lines.Where(line => line != "")));
    }
}
