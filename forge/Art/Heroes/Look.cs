using Halvex.Forge.Art.Drawing;

namespace Halvex.Forge.Art.Heroes;

/// <summary>Everything that tells one person from another.</summary>
sealed record Look
{
    public int Id { get; init; }
    public int Group { get; init; }
    public SKColor Skin { get; init; } = Palette.Hex(0xf3dcc0);
    public SKColor Hair { get; init; } = Palette.Hex(0x221b19);
    public SKColor Accent { get; init; } = Palette.Gold;
    public SKColor Cloth { get; init; } = Palette.Jade;
    public bool Lady { get; init; }
    public bool Old { get; init; }

    /// <summary>Only the body is painted.</summary>
    public bool Headless { get; init; }
    public string Paint { get; init; } = "plain";
    public string Jaw { get; init; } = "oval";
    public string Eyes { get; init; } = "calm";
    public string Brows { get; init; } = "sword";
    public string Nose { get; init; } = "straight";
    public string Mouth { get; init; } = "firm";
    public string Hat { get; init; } = "topknot";
    public string Beard { get; init; } = "none";
    public string Dress { get; init; } = "robe";
    public string Weapon { get; init; } = "sword";
}
