namespace Halvex;

/// <summary>A window on the chosen city. While it is open, the map redraws it after every change and once a second.</summary>
public abstract class CityView : MapView
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;

    protected static WorldCityInfo Panel => WorldMap.worldCityInfo;

    protected static int CityId => Panel._selectcityid;

    protected static PlayerCityInfo City => Map.Cities.GetPlayerCityInfo(CityId);

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public abstract void Refresh();

    protected override void OnCreate() => btns.OnClick(widget => OnButtonClick(widget.name));

    protected abstract void OnButtonClick(string button);
}
