namespace Halvex.Workshop;

/// <summary>The world map's picture with the tools for its roads. A click on a city shows its neighbours; one on the land sets a point.</summary>
public class RoadScene : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject land, clear;
    public Scroll view;
    public Button template;
    public CityLineManager lines;
    public Text count;

    protected override void OnCreate()
    {
        (lines.Tables, lines.LineIdx) = (WorkshopFiles.Tables, count);
        lines.Show();
        btns.OnClick(lines.OnButtonClick);
        clear.OnClick(_ => lines.Points.ForEach(point => point.sceneObject.Destroy()));
        land.Get<Button>().onClick = () => lines.Mark(lines.Content.ToLocal(World.Input.Pointer), lines.Points.Count);

        var cities = lines.Tables.getWorldMapCityInfoList();
        foreach (var city in cities)
        {
            var sign = Documents.Copy(template);
            (sign.sceneObject.name, sign.sceneObject.position, sign.sceneObject.active) = (city.name, city.Place, true);
            sign.sceneObject.Children[0].Get<Text>().text = city.name;
            sign.onClick = () => lines.GetCityPath(city.idx);
        }

        lines.GetCityPath(cities[0].idx);
        view.offset = new Vector2(cities[0].Place.X, land.size.Y - cities[0].Place.Y) - view.sceneObject.size / 2;
    }

    protected override void OnFrame() => lines.UpdateUI(lines.Points.Count);
}
