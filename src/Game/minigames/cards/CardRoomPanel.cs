namespace Halvex;

/// <summary>Something inside the card room. It reaches no further, so the room can also stand without the game.</summary>
public class CardRoomPanel : Component
{
    protected MainCityGamePlayerManager Room => sceneObject.FindAbove<MainCityGamePlayerManager>()!;

    public virtual void Show() => sceneObject.active = true;

    public virtual void Close() => sceneObject.active = false;
}
