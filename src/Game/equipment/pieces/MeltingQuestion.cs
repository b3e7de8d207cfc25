namespace Halvex;

/// <summary>Nobody shall lose his work by surprise.</summary>
[KnowsPanels]
public static class MeltingQuestion
{
    /// <summary>Does what leaves this piece without a wearer: at once for a plain one, and for a forged one when the player agrees.</summary>
    public static void BeforeFreeing(this AlertManager alert, EquipInfo piece, Action free)
    {
        if (!PieceDescription.IsForged(piece))
        {
            free();
            return;
        }
        alert.ShowConfirmContent($"{piece.name}是下过功夫的，仍要换下吗？", $"{PieceDescription.MeltingNotice}，\n等级、星级与附魔都不退还。");
        alert.confirm = free;
    }
}
