using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>The looks of a battlefield: its ground and what grows there, its tracks and its waters.</summary>
sealed record Land(string Name, SKColor Ground, SKColor Tuft, SKColor[] Blooms, SKColor Path, SKColor Water, string[] Trees)
{
    /// <summary>In the order in which the squares of maps are numbered.</summary>
    public static readonly Land[] All =
    [
        new("plain", Hex(0xb6bb70), Hex(0x71843c), [White, GoldLight], Hex(0xe0c891), Hex(0x78aebb), ["pine", "oak", "willow", "bush"]),
        new("autumn", Hex(0xd4ba7c), Hex(0x94793f), [Flame.Mix(Ochre, .4f), GoldLight], Hex(0xf0deac), Hex(0x7aa5a6), ["maple", "bamboo", "maple", "bush"]),
        new("snow", Hex(0xdfe4e0), Hex(0x93a7ae), [Rose.Light(.35f), Sky.Light(.4f)], Hex(0xcbc0a8), Hex(0x8db7cb), ["snow-pine", "bare", "snow-pine", "stump"]),
        new("town", Hex(0xc9bfa8), Hex(0x7d8a55), [Rose, White], Hex(0xe6dcc2), Hex(0x7aa5a6), ["willow", "plum", "pine", "bush"]),
        new("ash", Hex(0x95887a), Hex(0x4b3d38), [GoldLight, Flame], Hex(0xb9a98f), Hex(0x66806f), ["bare", "stump", "bare", "reed"]),
    ];
}
