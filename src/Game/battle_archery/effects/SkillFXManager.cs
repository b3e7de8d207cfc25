namespace Halvex;

/// <summary>Plays the tiles of its image's picture at twice their size, row by row from the top left. Nothing in the game uses it.</summary>
public class SkillFXManager : Component
{
    const float Period = 0.125f;

    /// <summary>Tiles across and down.</summary>
    public int XlineNum = 1, YlineNum = 1;

    Sprite[] tiles;
    int achievementIndex;

    Image skill => sceneObject.Get<Image>();

    protected override void OnCreate()
    {
        if (skill.sprite is not { } sheet || XlineNum < 1 || YlineNum < 1)
            return;
        tiles = [.. Enumerable.Range(0, XlineNum * YlineNum).Select(index => TileOf(sheet, index))];
        (sceneObject.fit, sceneObject.size) = (Axes.None, 2 * tiles[0].size);
        Repeat(Period, AnimationTexture);
    }

    void AnimationTexture()
    {
        skill.sprite = tiles[achievementIndex];
        achievementIndex = (achievementIndex + 1) % tiles.Length;
    }

    Sprite TileOf(Sprite sheet, int index)
    {
        var size = sheet.size / new Vector2(XlineNum, YlineNum);
        var corner = size * new Vector2(index % XlineNum, YlineNum - 1 - index / XlineNum);
        var (min, max) = Rect.From(corner, size).Intersect(sheet.Inner);
        return new()
        {
            name = $"{sheet.name} {index}",
            size = size,
            Page = sheet.Page,
            Pixels = new(sheet.PixelAt(new(min.X, max.Y)), sheet.PixelAt(new(max.X, min.Y))),
            Inner = new(min - corner, max - corner),
        };
    }
}
