namespace Halvex;

/// <summary>
/// What somebody has reached on a rank board. <paramref name="Step"/> is a format that tells how much more it takes; nobody gets beyond <paramref name="Most"/>.
/// </summary>
public readonly record struct RankFeat(string Deed, long Score, string Step, long Most = long.MaxValue)
{
    // 7 leads to 10, 37 to 40 and 345 to 400.
    long NextRound
    {
        get
        {
            var unit = 10L;
            while (unit * 10 <= Score)
                unit *= 10;
            return Math.Min((Score / unit + 1) * unit, Most);
        }
    }

    /// <summary>To pass whoever is one place ahead; for the first, the next round number.</summary>
    public string Goal((string Name, long Score)? ahead) => Score >= Most ? "已经到顶了。" : ahead is (var name, var score) && score < Most
        ? $"{StepsTo(Math.Max(score, Score) + 1)}，超过{name}"
        : $"{StepsTo(NextRound)}，就满{Util.GetCountValue(NextRound)}";

    string StepsTo(long goal) => string.Format(Step, Util.GetCountValue(goal - Score));
}
