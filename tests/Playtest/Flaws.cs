using System.Text.RegularExpressions;

namespace Halvex.Tests;

/// <summary>What can be found wrong with a picture without looking at it.</summary>
public static class Flaws
{
    public static IEnumerable<string> OnScreen()
    {
        World.Root.Arrange();
        var texts = World.Root.VisibleTree().Select(it => it.Find<Text>()).OfType<Text>();
        foreach (var text in texts)
        {
            if (text.Overflows)
                yield return $"{text.sceneObject}: \"{text.Plain}\" does not fit.";
            if (text.Plain != "" && text.LeastSize < Text.SmallestSize)
                yield return $"{text.sceneObject}: \"{text.Plain}\" is {text.LeastSize:0.#} units high, too small for a laptop.";
            if (text.Plain.Any(letter => letter != '\n' && !Typeface.Reading.Has(letter)))
                yield return $"{text.sceneObject}: the font lacks a letter of \"{text.Plain}\".";
            if (text.readsTags && (text.Plain.Contains("{0}") || text.Plain.Contains("<color")))
                yield return $"{text.sceneObject}: \"{text.Plain}\" shows its format.";
            if (Regex.IsMatch(text.Plain, @"\.\d{5}"))
                yield return $"{text.sceneObject}: \"{text.Plain}\" shows what single precision has left over.";
        }
    }
}
