namespace Halvex;

/// <summary>A rider or a carriage on the road, with the flag that tells whose it is.</summary>
public class CityRiderPrefabManager : MapView
{
    public enum RiderDirectionType { Left, Right }

    const float StepSeconds = 0.25f;

    // Bound by name from the document in assets/scenes.
    public Flipbook RiderPlayer;
    public Text[] FlageName;
    public SceneObject[] Flages;    // by direction
    public Color enemyInk, ownInk;

    public int reportidx;

    Vector2[] PATH = [];
    Tween walk;
    int idle;

    public RiderDirectionType riderDirectionType { get; private set; }

    public void UpdateEnemyUI(int cityid)
    {
        SetFlagName(ChineseConfig.PlayerGroupType[Map.Garrisons.FactionOf(cityid)]);
        SetFlagBGolor(enemyInk);
    }

    public void UpdatePlayerFlag(string flagname)
    {
        SetFlagName(flagname);
        SetFlagBGolor(ownInk);
    }

    public void SetFlagBGolor(Color color) => Array.ForEach(FlageName, name => name.color = color);

    public void UpdateSkin(int skinid) => idle = Tables.getSkinInfo(skinid).idle;

    /// <summary>He leaves the map at the last point.</summary>
    public void Walk(Vector2 start, Vector2[] path, float seconds)
    {
        sceneObject.position = start;
        PATH = path;
        UpdatePlayerUI(path[0].X >= start.X ? RiderDirectionType.Right : RiderDirectionType.Left);
        walk = sceneObject.MoveAlong(path, seconds, onWaypointChange).InRealTime().Then(Hide);
    }

    public void Leave()
    {
        walk.Kill();
        Hide();
    }

    void UpdatePlayerUI(RiderDirectionType direction)
    {
        UpdateRider(direction);
        ShowIdle();
    }

    void ShowIdle() => RiderPlayer.Play(Game.gameresource.Skin.Frames($"skin_{idle}_"), StepSeconds);

    void SetFlagName(string name) => Array.ForEach(FlageName, text => text.text = name);

    // Waypoint 0 is the start, so the leg ahead ends at the point of that index.
    void onWaypointChange(int index)
    {
        if (index > 0 && index < PATH.Length - 1)
            UpdateRider(PATH[index - 1].X < PATH[index].X ? RiderDirectionType.Right : RiderDirectionType.Left);
    }

    void UpdateRider(RiderDirectionType direction)
    {
        riderDirectionType = direction;
        Flages.ShowOnly((int)direction);
        RiderPlayer.sceneObject.scale.X = direction == RiderDirectionType.Left ? 1 : -1;
    }
}
