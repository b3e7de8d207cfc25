namespace Halvex;

/// <summary>One boat in the ranking, or in the order of arrival.</summary>
public class LongBoatRankRow : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject ownMark;
    public Text groupName, distance, speed, rowers, time;

    public static string NameOf(int group) => HalvexManager.instance.gamedata.getGroupSelectInfo(group).groupname;

    public static string SpeedOf(LongBoatInfo boat) => $"{boat.speed:0.00}米/秒";

    public void Show(LongBoatInfo boat, bool isOwn)
    {
        var hasArrived = boat.distance >= LongBoatManager.dismax;
        (groupName.text, groupName.color, ownMark.active) = (NameOf(boat.group), GameConfig.groupcolor[boat.group], isOwn);
        distance.text = $"{Math.Clamp(boat.distance, 0, LongBoatManager.dismax)}";
        speed.text = hasArrived ? "已到岸" : boat.enemyhp >= 1 ? "<color=cinnabar>水贼拦路</color>" : SpeedOf(boat);
        rowers.text = $"{boat.playercount}";

        // What it still needs, or what it took in all.
        time.text = (hasArrived ? "共" : "") + Util.GetLongBoatRemain(Math.Max(0, boat.time));
    }
}
