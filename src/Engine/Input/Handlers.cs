namespace Halvex.Engine;

public enum PointerEvent { Enter, Exit, Down, Up, Click, Select, UpdateSelected }

/// <summary>A component that makes its object answer to the pointer. Only the topmost such object under the pointer is told.</summary>
public interface IPointerHandler
{
    void OnPointer(PointerEvent what);
}

/// <summary>Takes over a press on its object, or on one below it, once the pointer moves. Such a press is no click.</summary>
public interface IDragHandler
{
    bool CanDrag => true;

    void OnDrag(Vector2 by);

    void OnDragEnd() { }
}

/// <summary>Is asked first about every key, for as long as nothing covers its object. A board with a cursor of its own is one.</summary>
public interface IKeyHandler
{
    /// <summary>True when the key was used.</summary>
    bool OnKey(Key key);
}

/// <summary>Tells where its object takes the pointer, in place of the object's rectangle, so that such objects may overlap.</summary>
public interface IHitShape
{
    /// <summary>The point is in the object's own units.</summary>
    bool Contains(Vector2 point);
}

/// <summary>Tells what the button costs that it stands on.</summary>
public interface IPriced
{
    (int Kind, long Amount) Price { get; }
}
