namespace Halvex.Engine;

/// <summary>A disc that a <see cref="Space"/> moves step by step. Its object is drawn between the last two steps.</summary>
public class Body : Component
{
    public float radius;

    /// <summary>Units a second.</summary>
    public Vector2 velocity;

    /// <summary>Solid bodies keep apart; sensors touch the others too.</summary>
    public bool solid = true;

    /// <summary>Where the last step has left it, in its parent's units.</summary>
    public Vector2 Place { get; internal set; }

    internal Vector2 Before { get; set; }

    /// <summary>It is there at once, without passing what lies between.</summary>
    public virtual void PutAt(Vector2 place) => sceneObject.position = Place = Before = place;

    /// <summary>Takes the velocity that brings it there in so many seconds.</summary>
    public void HeadFor(Vector2 place, float seconds = Clock.StepLength) => velocity = (place - Place) / seconds;

    internal void Move() => (Before, Place) = (Place, Place + velocity * Clock.StepLength);

    protected internal override void Arrange() => sceneObject.position = Vector2.Lerp(Before, Place, World.Clock.StepShare);
}
