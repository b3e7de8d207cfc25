namespace Halvex.Backend;

static class Names
{
    const int Longest = 24;

    /// <summary>A name that one player chose, made fit for the screens of the others: short, on one line, without text tags.</summary>
    public static string Clean(string? name) =>
        string.Concat((name ?? "").EnumerateRunes().Where(letter => letter.Value is >= ' ' and not '<' and not '>').Take(Longest));
}
