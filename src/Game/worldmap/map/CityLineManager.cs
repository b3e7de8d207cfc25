namespace Halvex;

/// <summary>The layer of the map that holds the roads and the lines from a city to its neighbours, with tools for whoever lays out roads.</summary>
public class CityLineManager : ManagerBase
{
    const float LineWidth = 5;

    // Bound by name from the document in assets/scenes.
    public SceneObject Content;
    public Image LinePrefab;
    public Text? LineIdx;

    /// <summary>The city whose lines are drawn.</summary>
    public int CityID;

    Pool<Image> list;

    /// <summary>The game's, unless the layer stands without it.</summary>
    public HalvexData Tables
    {
        get => field ?? Game.gamedata;
        set;
    }

    /// <summary>The numbered points that the tools work on, in their order along a road.</summary>
    public List<CityLinePrefabManager> Points => [.. Content.Children.Select(child => child.Find<CityLinePrefabManager>()).OfType<CityLinePrefabManager>()];

    /// <summary>"x,y;x,y;..."; a text without any ";" is no road.</summary>
    public static List<Vector2> GetListInt(string? value) =>
    [
        .. from piece in value?.Contains(';') == true ? value.Split(';') : []
           let parts = piece.Split(',')
           where parts.Length > 1
           select new Vector2(int.Parse(parts[0]), int.Parse(parts[1])),
    ];

    public void GetCityPath(int cityid)
    {
        CityID = cityid;
        list.HideAll();
        foreach (var next in Tables.getCityPathListInfo(cityid))
            DrawPath(Tables.getWorldMapCityInfo(cityid).Place, Tables.getWorldMapCityInfo(next).Place);
    }

    public void DrawPath(Vector2 startPosition, Vector2 endPosition)
    {
        var (line, way) = (list.Take().sceneObject, endPosition - startPosition);
        (line.position, line.size) = ((startPosition + endPosition) / 2, new(way.Length(), LineWidth));
        line.rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    public void UpdateUI(int Idx) => LineIdx?.text = $"{Idx}";

    /// <summary>Puts a numbered point on the map.</summary>
    public CityLinePrefabManager Mark(Vector2 place, int number)
    {
        var point = Documents.Create<CityLinePrefabManager>("Prefab/Line", Content);
        (point.sceneObject.position, point.lineidx) = (place, number);
        point.UpdateUI();
        return point;
    }

    /// <summary>Logs the city and its neighbours, and tidies the points.</summary>
    public void Refresh()
    {
        foreach (var city in Tables.getCityPathListInfo(CityID).Prepend(CityID))
            Log.Info($"{city} {Tables.getWorldMapCityInfo(city).name}");
        Tidy();
    }

    /// <summary>Logs the points as the text of a road, there and back.</summary>
    public void print()
    {
        var places = Tidy();
        Log.Info(RoadText(places));
        Log.Info(RoadText(Enumerable.Reverse(places)));
    }

    /// <summary>Marks the points of all roads, there and back, and logs the text of each way back.</summary>
    public void check()
    {
        var text = "";
        foreach (var road in Tables.getCityLinePathInfoList())
        {
            var places = GetListInt(road.path);
            foreach (var (number, place) in places.Index().Concat(places.Index().Reverse()))
                Mark(place, number);
            text += RoadText(Enumerable.Reverse(places)) + "\n";
        }
        Log.Info(text);
    }

    /// <summary>The tools' buttons are in the workshop; the game's map has none.</summary>
    public void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "print": print(); break;
            case "check": check(); break;
            case "refresh": Refresh(); break;
        }
    }

    protected override void OnCreate() => list = new(() => Documents.Copy(LinePrefab.sceneObject).Get<Image>());

    static string RoadText(IEnumerable<Vector2> places) => string.Concat(places.Select(place => $"{place.X},{place.Y};"));

    /// <summary>Numbers the points, and moves each up to whole units.</summary>
    List<Vector2> Tidy()
    {
        foreach (var (number, point) in Points.Index())
        {
            (point.lineidx, point.sceneObject.position) = (number, Vector2.Round(point.sceneObject.position, MidpointRounding.ToPositiveInfinity));
            point.UpdateUI();
        }
        return Points.ConvertAll(point => point.sceneObject.position);
    }
}
