namespace Halvex.Engine;

// The player moves. All lists have the topmost stop first.
public sealed partial class Ring
{
    const float FarAway = 1e4f;

    /// <summary>An arrow leads to a neighbour, Tab to the next of all stops.</summary>
    internal void Move(Key key, List<SceneObject> stops)
    {
        if (stops.Count == 0)
            return;

        // The button that Enter clicks counts as chosen already, so that the first arrow moves.
        var first = Stops.StartOf(stops)!;
        var from = (IsInUse || Button?.Find<TextField>() != null ? Button : null) ?? (key.Direction != default && Stops.HasKey(first, Key.Enter) ? first : null);
        MoveTo(from == null ? first
            : key.Direction != default ? Neighbours.Next(from, from == Button ? here.Area : from.WorldRect, key.Direction, stops) ?? from
            : stops[(Math.Max(0, stops.IndexOf(from)) + (key == Key.Tab ? stops.Count - 1 : 1)) % stops.Count]);
    }

    /// <summary>To where the window begins.</summary>
    internal void GoHome()
    {
        IsInUse = true;
        GoTo(Targets.TopWindow());
        Begin();
        here.IsFresh = false;
    }

    /// <summary>The ring keeps its place in the view, unless the list ends before. A list may fill its rows only as they come into view.</summary>
    internal void Leaf(Key key, List<SceneObject> stops)
    {
        var list = (Chosen == null ? null : Neighbours.ListOf(Chosen))
            ?? stops.Select(Neighbours.ListOf).FirstOrDefault(it => it != null) ?? Targets.At(Vector2.Zero)?.FindAbove<Scroll>();
        if (list == null)
        {
            if (key == Key.Home)
                GoHome();
            return;
        }
        var from = (Chosen != null && Neighbours.ListOf(Chosen) == list ? Chosen : list.sceneObject).WorldRect.Centre;
        var rest = list.Leaf(key switch { Key.PageUp => -1, Key.PageDown => 1, Key.Home => -FarAway, _ => FarAway });

        var rows = Targets.Reachable().FindAll(it => Stops.IsStop(it) && Neighbours.ListOf(it) == list);
        if (rows.Count > 0)
            MoveTo(rows.MinBy(row => (Math.Abs(row.WorldRect.Centre.Y - from.Y + rest), Math.Abs(row.WorldRect.Centre.X - from.X)))!);
    }

    void MoveTo(SceneObject stop)
    {
        IsInUse = true;
        Choose(stop);
        Neighbours.ListOf(stop)?.Reveal(stop);
    }
}
