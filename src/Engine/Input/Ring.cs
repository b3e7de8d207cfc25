namespace Halvex.Engine;

/// <summary>
/// Marks what the keys have chosen. It is in the topmost window, and comes back to its place in the one below when that closes.
/// From a button that the player hasn't gone to himself, it never leads on to one that pays.
/// </summary>
public sealed partial class Ring
{
    // Its place in the topmost window, and those in the windows below, the latest last.
    Place here = new(null);
    readonly List<Place> below = [];
    long seen;

    /// <summary>The keys were used last, not the pointer.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>Nowhere while the pointer is used, or something lies over the button.</summary>
    public Rect? Area => IsInUse && Chosen?.WorldRect is { } area && Targets.At(area.Centre) == Chosen ? area : null;

    internal SceneObject? Chosen => Button is { visible: true } ? Button : null;

    /// <summary>Also while it is used up.</summary>
    internal SceneObject? Button => here.Button;

    internal SceneObject? Window => here.Window;

    /// <summary>Once a frame, and before each key. It looks around only after something has come or gone, or begun or ceased to answer.</summary>
    internal void Follow()
    {
        if (!IsInUse || Window == null)
            return;
        here.Remember();
        if (seen == Targets.Revision)
            return;
        seen = Targets.Revision;

        GoTo(Targets.TopWindow());
        if (here.IsFresh)
            Begin();
        else if (here.IsUsedUp || !here.MayPay && Button != null && Stops.Pays(Button))
            PassOn();
    }

    /// <summary>The player has chosen, or the game for him.</summary>
    internal void Choose(SceneObject? button)
    {
        GoTo(button == null ? Targets.TopWindow() : Targets.WindowOf(button));
        here.IsFresh = false;
        Stand(button);
        here.IsChosen = here.MayPay = true;
    }

    /// <summary>A key was pressed: the ring is where the player wants it, even if more is to come.</summary>
    internal void Settle()
    {
        Follow();
        here.IsFresh = false;
    }

    /// <summary>The keys are in use, and have chosen nothing here. The next window has a ring at once.</summary>
    internal void Await()
    {
        if (!IsInUse)
            Choose(null);
        IsInUse = true;
    }

    /// <summary>The pointer is in use.</summary>
    internal void Leave(SceneObject? pressed)
    {
        Forget();
        IsInUse = false;
        Choose(pressed);
    }

    /// <summary>For a question that leaves the chosen button in reach: the next Enter answers it.</summary>
    public void Forget()
    {
        here = new(null);
        below.Clear();
    }

    void GoTo(SceneObject window)
    {
        if (window == Window)
            return;
        var opener = here;
        below.Add(here);
        below.RemoveAll(it => it.Window is not { visible: true });
        if (below.FindIndex(it => it.Window == window) is >= 0 and var left)
            Return(left);
        else
            here = new(window) { MayPay = opener.IsChosen };
    }

    // Where nothing was chosen before, the ring begins now.
    void Return(int left)
    {
        here = below[left];
        below.RemoveRange(left, below.Count - left);
        here.IsFresh = Button == null;
        if (Place.PriceOn(Button) != here.Price)
            here.IsChosen = here.MayPay = false;
        Input.Send(Button, PointerEvent.Select);
    }

    // What the player came for may arrive later, so a fresh window begins again with each change. Where the keys steer, there is no ring.
    void Begin()
    {
        var reachable = Targets.Reachable();
        here.IsFresh = !reachable.Exists(Input.HasOwnCursor);
        if (!here.MayPay)
            reachable.RemoveAll(Stops.Pays);
        Stand(here.IsFresh ? Stops.FirstOf(reachable) : null);
    }

    // Without the button that Enter always clicks, or the page that the button was on, the window begins anew.
    // Else the ring goes to what has taken the button's place, if that costs no more, or to the nearest on which one Enter too many does no harm.
    void PassOn()
    {
        here.MayPay = here.IsChosen;
        var (place, stops) = (here.Area.Centre, Targets.Reachable().FindAll(Stops.IsStop));
        var heir = here.IsObvious || !Targets.PageOf(Button!).visible ? null
            : Targets.At(place) is { } there && stops.Contains(there) && (!Stops.Pays(there) || here.MayPay && Place.PriceOn(there) == here.Price) ? there
            : stops.FindAll(it => !Stops.IsWary(it)).MinBy(it => Vector2.Distance(it.WorldRect.Centre, place));
        if (heir == null)
            Begin();
        else
            Stand(heir);
    }

    void Stand(SceneObject? button)
    {
        if (button == Button)
            return;
        here.Take(button);
        Input.Send(button, PointerEvent.Select);
    }

    sealed class Place(SceneObject? window)
    {
        public SceneObject? Window => window;

        public SceneObject? Button { get; private set; }

        /// <summary>Where the button is or, once it is used up, was.</summary>
        public Rect Area { get; private set; }

        /// <summary>The window has opened, and no key was pressed since.</summary>
        public bool IsFresh = true;

        /// <summary>The player went there himself.</summary>
        public bool IsChosen;

        /// <summary>He went there, or to the button that has opened this window. So the ring may begin with paying.</summary>
        public bool MayPay;

        /// <summary>What stood on the button. In a list the next thing may have moved up since, and show its own price there.</summary>
        public (int, long)? Price { get; private set; }

        /// <summary>Enter clicks the button anyway.</summary>
        public bool IsObvious { get; private set; }

        /// <summary>The button is gone, or Enter's key has passed to another.</summary>
        public bool IsUsedUp => Button is { visible: false } || IsObvious && !Stops.HasKey(Button!, Key.Enter);

        public void Take(SceneObject? button)
        {
            (Button, IsObvious, IsChosen, Price) = (button, false, false, PriceOn(button));
            Remember();
        }

        public void Remember()
        {
            if (Button is { visible: true })
                (Area, IsObvious) = (Button.WorldRect, IsObvious || Stops.HasKey(Button, Key.Enter));
        }

        public static (int, long)? PriceOn(SceneObject? button) => button?.VisibleTree().Select(it => it.Find<IPriced>()?.Price).FirstOrDefault(price => price != null);
    }
}
