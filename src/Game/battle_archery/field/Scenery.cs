namespace Halvex;

/// <summary>The ground of the field, the shrubs on it and the wood that ends it.</summary>
public class Scenery : FieldPiece
{
    const int Shrubs = 110, WoodRows = 4;
    const float BetweenTrees = 120;

    public Image GroundImage;

    public Sprite[] TreeProfab = [], shrubs = [];

    readonly List<(Sprite Picture, Rect Area)> TreeContent = [];

    /// <summary>Each hundred stages have their own land, and after nine they begin again.</summary>
    public static string FloorOf(int stage) => $"floor_{LandOf(stage) + 10}";

    public void ShowLandOf(int stage)
    {
        (GroundImage.sprite, sceneObject.Get<Season>().Land) = (Game.gameresource.Floor.LoadImage(FloorOf(stage)), LandOf(stage));
        if (TreeContent.Count == 0)
            UpdateTree();
    }

    static int LandOf(int stage) => stage / 100 % 9;

    protected override void Draw(in Pen pen)
    {
        foreach (var (picture, area) in TreeContent)
        {
            if (!area.Transform(pen.ToWorld).Intersect(World.Canvas).IsEmpty)
                pen.Sprite(picture, area, Color.White);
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
        TreeContent.Sort(static (a, b) => b.Area.Min.Y.CompareTo(a.Area.Min.Y));

        void Plant(Sprite[] kinds, Vector2 foot, float size)
        {
            var picture = chance.OneOf(kinds);
            TreeContent.Add((picture, Rect.From(foot - new Vector2(picture.size.X * size / 2, 0), picture.size * size)));
        }
    }
}
