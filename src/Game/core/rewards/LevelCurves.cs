using static Halvex.MainUIManager;

namespace Halvex;

/// <summary>The table "exp": which level so much experience makes, on each of its curves.</summary>
public sealed class LevelCurves(List<ExpBaseInfo> listexp)
{
    /// <summary>A hero moves up on reaching a level's total; all others on passing it.</summary>
    public int LevelOf(long exp, ExpType type) => listexp.FirstOrDefault(row => type switch
    {
        ExpType.Lead => exp <= row.leadtotal,
        ExpType.Broken => exp <= row.brokentotal,
        ExpType.Hero => exp < row.playertotal,
        ExpType.Link => exp <= row.linkexptotal,
        _ => false,
    }, listexp.LastOrDefault()).level;

    /// <summary>The id of a level's row; 1 for a level that has none.</summary>
    public int IdOf(int level) => RowOf(level).id;

    /// <summary>The first row for a level that has none.</summary>
    public ExpBaseInfo RowOf(int level) => listexp.FirstOrDefault(row => row.level == level, listexp.FirstOrDefault(row => row.id == 1, new() { id = 1 }));
}
