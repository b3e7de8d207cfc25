namespace Halvex;

/// <summary>What stands on the field: shrubs, at night also lanterns, and the wood that ends it.</summary>
public class Scenery : FieldPiece
{
    const int Shrubs = 110, WoodRows = 4;
    const float BetweenTrees = 120, BetweenLanterns = 420;

    public Sprite[] TreeProfab = [], shrubs = [];
    public Sprite lantern, glow;
    public Color lanternLight;

    readonly List<(Sprite Picture, Rect Area)> TreeContent = [];
    readonly List<Vector2> lanterns = [];

    protected override void OnShown()
    {
        if (TreeContent.Count == 0)
            UpdateTree();
    }

    protected override void Draw(in Pen pen)
    {
        Matrix3x2.Invert(pen.ToWorld, out var toField);
        var (sight, light) = (World.Canvas.Transform(toField), Run.daylight.Light);
        foreach (var (picture, area) in TreeContent)
        {
            if (!area.Intersect(sight).IsEmpty)
                pen.Sprite(picture, area, light);
        }
        if (Run.daylight.Lanterns > 0)
            DrawLanterns(pen, sight, Run.daylight.Lanterns);
    }

    void DrawLanterns(in Pen pen, Rect sight, float strength)
    {
        foreach (var place in lanterns)
        {
            var shine = Rect.Around(place + new Vector2(0, 36), glow.size * 1.3f);
            if (shine.Intersect(sight).IsEmpty)
                continue;
            pen.Sprite(glow, shine, lanternLight.Faded(strength), Blend.Light);
            pen.Sprite(lantern, Rect.From(place - new Vector2(lantern.size.X / 2, 0), lantern.size), Color.White.Faded(Math.Min(1, 2 * strength)));
        }
    }

    // The field is the same for every player. Nobody collides with plants, so only low ones grow where he walks.
    void UpdateTree()
    {
        var chance = new Chance(seed: 1);
        for (var i = 0; i < Shrubs; i++)
            Plant(shrubs, Field.Corner * new Vector2(chance.Range(-1f, 1f), chance.Range(-1f, 1f)), chance.Range(0.55f, 0.8f));

        var clearing = Rect.Around(new(0, -110), 2 * Field.Corner + new Vector2(200, 260));
        var far = Field.Corner + new Vector2(BetweenTrees * (WoodRows + 2));
        for (var y = -far.Y; y < far.Y; y += BetweenTrees)
        {
            for (var x = -far.X; x < far.X; x += BetweenTrees)
            {
                var foot = new Vector2(x, y) + chance.Direction() * 36;
                if (!clearing.Contains(foot))
                    Plant(TreeProfab, foot, chance.Range(1.2f, 1.6f));
            }
        }
        for (var y = -Field.Corner.Y + BetweenLanterns / 2; y < Field.Corner.Y; y += BetweenLanterns)
        {
            for (var x = -Field.Corner.X + BetweenLanterns / 2; x < Field.Corner.X; x += BetweenLanterns)
                lanterns.Add(new Vector2(x, y) + chance.Direction() * chance.Range(40f, 130f));
        }
        TreeContent.Sort(static (a, b) => b.Area.Min.Y.CompareTo(a.Area.Min.Y));

        void Plant(Sprite[] kinds, Vector2 foot, float size)
        {
            var picture = chance.OneOf(kinds);
            TreeContent.Add((picture, Rect.From(foot - new Vector2(picture.size.X * size / 2, 0), picture.size * size)));
        }
    }
}
