namespace Halvex.Engine;

/// <summary>The keys that mean something. A pad's buttons arrive as keys too.</summary>
public enum Key
{
    Escape, Enter, Space, Tab, BackTab, Left, Right, Up, Down, PageUp, PageDown, Home, End, Backspace, Delete, Copy, Paste,
    One, Two, Three, Four, Five, Six, Seven, Eight, Q, E, R, F, T, P, Z, X, C, V, J,

    // These steer as well, and choose nothing.
    W, A, S, D,
}

public static class KeyDirections
{
    extension(Key key)
    {
        /// <summary>Where an arrow key points; zero for any other.</summary>
        public Vector2 Direction => key switch
        {
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            Key.Up => Vector2.UnitY,
            Key.Down => -Vector2.UnitY,
            _ => Vector2.Zero,
        };
    }
}
