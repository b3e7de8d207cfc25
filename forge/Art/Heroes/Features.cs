using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Heroes;

/// <summary>Skull, eyes, brows, nose and mouth, seen from the front: 200 units wide, eyes at a height of 99, chin near 150.</summary>
static class Features
{
    public static readonly Dictionary<string, string> Jaws = new()
    {
        ["oval"] = "M54 82 C52 112 60 136 80 148 C92 154 108 154 120 148 C140 136 148 112 146 82 C144 42 56 42 54 82 Z",
        ["square"] = "M53 82 C52 110 54 130 68 145 C82 155 118 155 132 145 C146 130 148 110 147 82 C145 42 55 42 53 82 Z",
        ["long"] = "M56 82 C56 114 63 144 83 156 C94 162 106 162 117 156 C137 144 144 114 144 82 C142 42 58 42 56 82 Z",
        ["heavy"] = "M52 82 C45 112 50 140 74 151 C90 157 110 157 126 151 C150 140 155 112 148 82 C146 42 54 42 52 82 Z",
        ["gaunt"] =
            "M55 82 C53 104 60 116 67 130 C76 148 92 155 100 155 C108 155 124 148 133 130 C140 116 147 104 145 82 C143 42 57 42 55 82 Z",
        ["young"] = "M54 84 C52 112 64 137 88 148 C96 152 104 152 112 148 C136 137 148 112 146 84 C144 42 56 42 54 84 Z",
        ["lady"] = "M57 84 C54 114 70 139 92 150 C97 153 103 153 108 150 C130 139 146 114 143 84 C141 44 59 44 57 84 Z",
        ["lady-round"] = "M55 84 C50 116 66 142 90 149 C97 151 103 151 110 149 C134 142 150 116 145 84 C143 44 57 44 55 84 Z",
        ["lady-fine"] = "M58 84 C57 112 74 142 95 154 C98 156 102 156 105 154 C126 142 143 112 142 84 C140 44 60 44 58 84 Z",
    };

    /// <summary>White of the eye, upper lid, crease above it. An empty white is a closed eye.</summary>
    static readonly Dictionary<string, (string White, string Lid, string Crease)> EyeShapes = new()
    {
        ["calm"] = ("M109 101 C115 92 131 91 139 99 C131 107 117 108 109 101 Z",
            "M106 102 C114 90 131 89 142 98", "M112 90 C120 85 130 86 137 90"),
        ["fierce"] = ("M108 104 C113 95 130 90 141 94 C138 105 121 109 108 104 Z",
            "M105 105 C112 93 130 88 145 91", "M112 92 C121 86 132 84 140 86"),
        ["narrow"] = ("M109 101 C117 95 131 94 140 98 C131 104 118 105 109 101 Z",
            "M106 101 C116 93 131 92 144 96", "M114 91 C122 87 132 87 138 90"),
        ["wide"] = ("M107 100 C111 87 134 86 141 98 C134 111 114 111 107 100 Z",
            "M104 101 C110 84 135 83 144 97", "M112 84 C120 79 131 80 138 85"),
        ["phoenix"] = ("M108 103 C116 95 131 92 143 93 C136 104 119 108 108 103 Z",
            "M105 104 C115 93 131 90 149 88", "M114 91 C122 86 132 85 141 85"),
        ["tired"] = ("M110 102 C117 96 130 96 138 103 C130 108 118 108 110 102 Z",
            "M106 101 C116 92 131 93 143 105", "M112 91 C121 87 132 89 139 95"),
        ["smiling"] = ("", "M107 104 C115 92 132 92 141 103", ""),
        ["closed"] = ("", "M107 99 C115 107 132 107 142 98", "M114 93 C122 90 131 90 137 93"),
        ["lady"] = ("M108 101 C114 89 133 88 141 97 C133 108 115 108 108 101 Z",
            "M105 102 C112 86 133 84 148 93", "M112 87 C120 81 132 82 139 86"),
        ["lady-sharp"] = ("M108 102 C115 92 132 90 143 95 C135 106 117 108 108 102 Z",
            "M105 103 C114 89 132 87 151 89", "M113 89 C121 84 132 83 141 86"),
        ["lady-soft"] = ("M109 101 C114 87 132 87 139 99 C132 109 116 109 109 101 Z",
            "M106 101 C112 84 133 84 144 101", "M113 85 C120 80 131 81 137 86"),
    };

    static readonly Dictionary<string, string> BrowShapes = new()
    {
        ["sword"] = "M107 91 C118 80 134 71 150 70 C140 80 125 88 109 96 Z",
        ["thick"] = "M105 89 C114 75 137 72 150 81 C138 81 122 87 108 97 Z",
        ["soft"] = "M109 87 C119 78 134 77 146 85 C133 83 121 86 110 92 Z",
        ["worried"] = "M107 82 C118 76 136 80 148 92 C134 86 120 85 109 90 Z",
        ["bushy"] =
            "M104 92 C108 80 118 82 120 76 C126 80 131 72 136 76 C140 70 148 72 153 70 " +
            "C149 78 150 80 142 84 C138 84 134 90 128 87 C124 93 114 91 108 99 Z",
        ["white"] = "M107 86 C119 76 138 78 149 88 C155 98 155 110 150 120 C148 106 141 95 133 91 C124 87 116 89 109 94 Z",
        ["lady"] = "M108 85 C119 76 134 75 147 82 C134 80 120 82 109 88 Z",
        ["lady-sharp"] = "M107 89 C119 78 134 73 150 72 C137 78 121 84 108 92 Z",
    };

    static readonly Dictionary<string, string> NoseLines = new()
    {
        ["straight"] = "M97 101 C94 112 89 119 94 122 C98 125 104 125 108 121",
        ["broad"] = "M96 101 C94 110 85 118 91 124 C97 127 105 127 112 123",
        ["hooked"] = "M95 98 C88 108 88 119 95 125 C99 126 103 124 106 121",
        ["small"] = "M98 113 C95 118 97 121 104 120",
    };

    public static void Face(Brush b, Look look)
    {
        var face = Jaws.Named(look.Jaw);
        b.Shape(face, look.Skin, 0, 7);
        b.Inside(face, () =>
        {
            // The hat's shadow sets the brow back; the warm cheek keeps flat skin alive.
            b.Shape("M40 30 L160 30 L160 76 C140 66 120 62 100 62 C80 62 60 66 40 76 Z", look.Skin.Dark(.22f), 0, 0);
            b.Pair("M118 118 C126 108 142 108 146 116 C144 128 124 130 118 118 Z", Flame.Fade(look.Lady ? .26f : .14f), 0, 0);
            FacePaint.Draw(b, look);
        });
        using var outline = b.Path(face);
        b.Outline(outline, 4.8f);
    }

    public static void Draw(Brush b, Look look)
    {
        if (look.Old) Wrinkles(b, look);
        Eyes(b, look);
        b.Pair(BrowShapes.Named(look.Brows),
            look.Old && look.Brows == "white" ? look.Hair.Light(.2f) : look.Hair.Dark(.2f), look.Lady ? 0 : 1, 0);
        if (look.Lady)
        {
            b.Stroke(NoseLines["small"], 3, look.Skin.Dark(.62f), .2f, .3f);
        }
        else
        {
            b.Shape("M101 103 C105 112 110 118 107 122 C104 124 100 123 98 121 C102 116 101 110 101 103 Z", look.Skin.Dark(.2f), 0, 0);
            b.Stroke(NoseLines.Named(look.Nose), 4.2f, null, .35f, .25f);
        }
        Mouth(b, look);
    }

    static void Eyes(Brush b, Look look)
    {
        var (white, lid, crease) = EyeShapes.Named(look.Eyes);
        if (white != "")
            foreach (var mirrored in new[] { true, false })
            {
                using var shape = b.Path(white, mirrored);
                b.Canvas.Save();
                b.Canvas.ClipPath(shape, antialias: true);
                b.Canvas.DrawPath(shape, Paints.Fill(White));
                var middle = mirrored ? 76 : 124;
                b.Dot(middle, 98.5f, look.Lady ? 7.4f : 6.2f, look.Accent.Mix(Ink, .62f));
                b.Dot(middle, 99, look.Lady ? 4.6f : 3.8f, Ink);
                b.Dot(middle - 2.4f, 95.8f, look.Lady ? 2.3f : 1.8f, White);
                b.Canvas.Restore();
                b.Canvas.DrawPath(shape, Paints.Line(1.4f * b.Weight, Ink));
            }
        if (crease != "") b.PairStroke(crease, 1.8f, look.Skin.Dark(.5f));
        b.PairStroke(lid, look.Lady ? 5.6f : 5, null, .3f, .12f);
    }

    static void Mouth(Brush b, Look look)
    {
        var lip = look.Skin.Mix(Cinnabar, .45f).Dark(.12f);
        switch (look.Mouth)
        {
            case "frown": b.Stroke("M86 138 C94 130 106 130 114 138", 4.6f, null, .25f, .25f); break;
            case "smile": b.Stroke("M84 131 C92 139 108 139 116 131", 4.4f, null, .25f, .25f); break;
            case "smirk": b.Stroke("M87 135 C97 138 108 135 117 127", 4.4f, null, .2f, .3f); break;
            case "laugh":
                b.Shape("M82 128 C94 133 106 133 118 128 C116 147 84 147 82 128 Z", LacquerRed, 3, 0);
                b.Shape("M85 130 C95 134 105 134 115 130 L113 136 C104 138 96 138 87 136 Z", White, 0, 0);
                break;
            case "shout":
                b.Shape("M87 131 C93 125 107 125 113 131 C117 143 83 143 87 131 Z", LacquerRed, 3, 0);
                b.Shape("M90 130 C95 127 105 127 110 130 L109 133 L91 133 Z", White, 0, 0);
                break;
            case "lady":
            case "lady-smile":
                var corner = look.Mouth == "lady" ? 130 : 127.5f;
                b.Shape($"M89 {corner} C94 126 97 126 100 128 C103 126 106 126 111 {corner} C106 139 94 139 89 {corner} Z", Cinnabar, 0, 0);
                b.Stroke($"M88 {corner} C94 132 106 132 112 {corner}", 2.2f, LacquerRed.Dark(.4f));
                b.Shape("M96 134 C98 135.5 102 135.5 104 134 C103 137 97 137 96 134 Z", Rose.Light(.3f), 0, 0);
                return;
            default: b.Stroke("M86 134 C94 131 106 131 114 134", 4.6f, null, .25f, .25f); break;
        }
        if (look.Mouth is not ("laugh" or "shout")) b.Stroke("M94 142 C98 144 102 144 106 142", 2.4f, lip);
    }

    static void Wrinkles(Brush b, Look look)
    {
        var line = look.Skin.Dark(.45f);
        b.Stroke("M82 70 C94 66 106 66 118 70", 2, line);
        b.Stroke("M86 77 C96 74 104 74 114 77", 1.8f, line);
        b.PairStroke("M111 116 C117 122 119 128 118 135", 2.4f, line);
        b.PairStroke("M117 109 C124 113 132 112 137 108", 1.8f, line);
        b.PairStroke("M143 99 L149 96 M143 102 L149 103", 1.4f, line);
    }
}
