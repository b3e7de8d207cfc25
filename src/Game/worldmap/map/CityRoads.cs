namespace Halvex;

/// <summary>Draws the roads of the tables: each a band with a row of stones along its middle.</summary>
public class CityRoads : Component
{
    const float BandWidth = 11, StoneWidth = 5.5f, StoneShare = 0.68f;
    const int StonesOfLeg = 3;

    // Set in the document.
    public Sprite dot;
    public Color bandColor, stoneColor;

    List<(Matrix3x2 Frame, float Length)>? pieces;

    protected override void OnShown() => pieces ??= [.. Lay(sceneObject.FindAbove<CityLineManager>()!.Tables)];

    protected override void Draw(in Pen pen)
    {
        // A slice from the middle of the dot gives a band with soft edges.
        var slice = Rect.Around(dot.Frame.Centre, dot.size with { X = 1 });
        foreach (var (frame, length) in pieces!)
        {
            var (along, band) = (pen with { ToWorld = frame * pen.ToWorld }, Rect.Around(default, new(length + 1, BandWidth)));
            along.Sprite(dot, slice, band, band, bandColor, Blend.Normal);
            along.Sprite(dot, Rect.Around(default, new(length * StoneShare, StoneWidth)), stoneColor);
        }
    }

    // The table has every road twice, once for each direction.
    static IEnumerable<(Matrix3x2, float)> Lay(HalvexData tables) =>
        from road in tables.getCityLinePathInfoList()
        where road.fromcity < road.targetid
        let course = CourseOf(road, tables)
        from piece in course.Zip(course.Skip(1))
        let way = piece.Second - piece.First
        select (Matrix3x2.CreateRotation(MathF.Atan2(way.Y, way.X)) * Matrix3x2.CreateTranslation(piece.First + way / 2), way.Length());

    static Vector2[] CourseOf(CityLinePathInfo road, HalvexData tables)
    {
        Vector2[] points = [tables.getWorldMapCityInfo(road.fromcity).Place, .. CityLineManager.GetListInt(road.path), tables.getWorldMapCityInfo(road.targetid).Place];
        return [points[0], .. Curves.CatmullRom(points, StonesOfLeg)];
    }
}
