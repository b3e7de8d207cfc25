namespace Halvex;

/// <summary>Arrows or fire on their way to a boat, always from the far end of the river. Hidden, it is free for the next throw.</summary>
public class LongBoatDamagePrefabManager : ManagerBase
{
    const float FlightSeconds = 10, FrameSeconds = 0.25f, RiverEnd = 290;

    // Bound by name from the document in assets/scenes.
    public Flipbook FightItem;

    public void Fly(int itemid, int itemnum, Vector2 boat)
    {
        var (target, side) = (boat.X + 10, boat.X + 10 > 0 ? -1 : 1);
        UpdatePlayerUI(itemid, side, itemnum);
        sceneObject.position = new(side * RiverEnd, boat.Y + Chance.Looks.Range(0, 30) - 15);
        sceneObject.MoveXTo(target, FlightSeconds).Eased(Ease.Linear).InRealTime().Then(() => sceneObject.active = false);
    }

    // The arrow is painted flying to the left, the fire falling.
    void UpdatePlayerUI(int itemid, int side, int itemnum)
    {
        var isFire = itemid == ItemConfig.BoatFire;
        FightItem.Play(Game.gameresource.Skill.Frames(isFire ? "fire_firefall_" : "hunter_fireArrow_"), FrameSeconds);
        (sceneObject.scale, sceneObject.rotation) = isFire ? (new Vector2(1.5f), -90 * side) : (new Vector2(side, 1) * (itemnum > 1 ? 2 : 1.2f), 0);
    }
}
