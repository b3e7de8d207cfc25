using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Icons;

/// <summary>Chooses the colours of an icon, its largest piece first, from what the thing is made of.</summary>
static class Dyes
{
    /// <summary>The colours of a material, and the words by which an icon's name gives it away.</summary>
    static readonly (SKColor[] Colours, string Words)[] Materials =
    [
        ([Gold, GoldLight, Gold.Dark(.15f), Cinnabar, GoldLight],
            "two-coins gold coin crown trophy medal bell laurel sun- key"),
        ([Sky, Sky.Light(.45f), River, White],
            "snow ice frost frozen cold water wave drop rain splash bubble"),
        ([Flame.Mix(Gold, .35f), GoldLight, Cinnabar, Ink.Light(.25f), Gold],
            "sun fire flame burn meteor comet lava candle torch spark heat explo bomb blast"),
        ([GoldLight, Sky.Light(.3f), Gold, Violet],
            "moon star night light- lightning thunder bolt electric"),
        ([Jade.Light(.16f), WoodLight, Leaf, Flame, Gold],
            "oak leaf leaves vine tree bamboo grass plant clover lotus flower heal herb lily rose"),
        ([Violet.Light(.2f), Celadon, Gold, Plum, White],
            "ghost spirit soul spectre skull death poison curse evil magic wizard portal psych"),
        ([Hex(0x4fb0a5), Rose, Sky, Gold, Violet],
            "crystal gem emerald ruby diamond jade pearl"),
        ([WoodLight, Gold, Wood, Cinnabar, Steel],
            "crate wood sign stump log barrel bow arrow chest box plank cart wheel table abacus house gate bridge ladder"),
        ([PaperLight, Cinnabar, Ochre, Gold, Jade],
            "paper scroll envelope letter ticket map note rice bread bowl cloth bandage"),
        ([River, PaperLight, Gold, Cinnabar],
            "book quill pen feather wing dove bird"),
        ([Iron, Ochre, Slate, PaperDark, Gold],
            "rock stone ore mountain brick wall tower castle fort"),
        ([Cinnabar.Light(.1f), Gold, Rose, PaperLight],
            "heart blood health lantern present love muscle rage angry fist punch"),
        ([Celadon, Sky, White, Teal],
            "wind tornado whirl spiral air cloud fog smoke speed run sprint"),
        ([Steel.Dark(.06f), Gold, LacquerRed.Light(.15f), WoodLight, Iron],
            "sword blade knife dagger axe spear halberd scythe katana lance trident pike saber sabre hammer mace anvil iron steel " +
            "metal chain gear lock shield armor armour plate helm mail bar"),
        ([Ochre, PaperLight, Wood, Cinnabar, Gold],
            "lion tiger horse wolf bear dragon snake boot leather bag knapsack saddle whip"),
    ];

    public static SKColor[] Of(string icon, int quality)
    {
        foreach (var (colours, words) in Materials)
            if (words.Split(' ').Any(icon.Contains)) return colours;
        return [Quality[quality], Gold, Cinnabar, PaperLight, Iron];
    }

    /// <summary>The one colour of a skill. Skills without a material take turns, so that a row of them stays gay.</summary>
    public static SKColor Sign(string icon)
    {
        foreach (var (colours, words) in Materials)
            if (words.Split(' ').Any(icon.Contains) && colours[0] != PaperLight) return colours[0];
        SKColor[] hues = [Flame, River.Light(.15f), Violet, Jade, Ochre, Teal.Light(.15f), Rose.Mix(Cinnabar, .4f)];
        return hues[icon.Sum(letter => letter) % hues.Length];
    }

    /// <summary>Equipment wears its quality: the metal warms and the trimming grows richer.</summary>
    public static SKColor[] Equipment(int part, int quality)
    {
        var accent = Quality[quality];
        SKColor main = (part, quality) switch
        {
            (1 or 2, 0) => Ochre.Mix(Earth, .5f),
            (4, 0) => Earth.Light(.15f),
            (5, 0) => WoodLight,
            (3, _) => quality < 4 ? Steel.Dark(.05f).Mix(accent, .12f) : GoldLight,
            (_, 1) => Iron.Mix(accent, .35f),
            _ => accent,
        };
        return quality < 2
            ? [main, part == 3 ? WoodLight : accent, Iron, Ochre]
            : [main, Gold, part == 3 ? accent : Steel, quality < 4 ? Ochre : Cinnabar, GoldLight];
    }
}
