using System.Text;
using static System.Globalization.UnicodeCategory;

namespace Halvex.Backend;

static class Names
{
    const int Longest = 24;

    // These count as letters and signs, and show as nothing.
    const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>
    /// A name that one player chose, made fit for the screens of the others: short, on one line, without text tags,
    /// and with nothing that turns or hides text.
    /// </summary>
    public static string Clean(string? name) => string.Concat((name ?? "").EnumerateRunes().Where(Shows).Take(Longest)).Trim();

    static bool Shows(Rune letter) =>
        letter.Value is not ('<' or '>') && !Blanks.EnumerateRunes().Contains(letter) && Rune.GetUnicodeCategory(letter)
            is not (Control or Format or LineSeparator or ParagraphSeparator or NonSpacingMark or EnclosingMark or PrivateUse or OtherNotAssigned);
}
