namespace Halvex.Engine;

/// <summary>
/// Marks what the keys have chosen. It is in the topmost window, and comes back to its place in the one below when that closes.
/// Only one step from a choice of the player's own may it stand on a button that takes a price.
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
        else if (here.IsUsedUp || Button != null && !here.Allows(Button))
            OnUsedUp();
    }

    /// <summary>The player has chosen, or the game for him.</summary>
    internal void Choose(SceneObject? button)
    {
        GoTo(button == null ? Targets.TopWindow() : Targets.WindowOf(button));
        (here.IsFresh, here.Steps) = (false, button == null ? here.Steps : 0);
        Stand(button);
    }

    /// <summary>A key was pressed: the ring is where the player wants it, even if more is to come.</summary>
    internal void Settle()
    {
        seen = -1;  // a price may have changed alone
        Follow();
        here.IsFresh = false;
    }

    /// <summary>The player turns from the pointer to the keys, and finds the ring where the window begins.</summary>
    internal void TakeOver()
    {
        if (!IsInUse)
            GoHome();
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
        below.Add(here);
        below.RemoveAll(it => it.Window is not { visible: true });
        if (below.FindIndex(it => it.Window == window) is >= 0 and var left)
            OnClosed(left);
        else
            OnOpened(window);
    }

    void OnOpened(SceneObject window) => here = new(window) { Steps = here.Steps + 1 };

    // The ring comes back, or begins now where nothing was chosen before. In a list, another thing may have moved up to its place;
    // elsewhere, what was free may have got a price by the closed window, and only the player's own choice there leads on to that.
    void OnClosed(int left)
    {
        var hasChosen = here.Steps == 0;
        here = below[left];
        below.RemoveRange(left, below.Count - left);
        here.IsFresh = Button == null;
        var price = Stops.PriceOf(Button);
        if (price != here.Price && !(hasChosen && here.Price == null))
            here.Steps = Place.Far;
        here.Price = price;
        Input.Send(Button, PointerEvent.Select);
    }

    // The ring goes to what has taken the button's place, if that costs no more, or to the nearest on which one Enter too many does no harm.
    // Without the button that Enter always clicks, or the page that the button was on, the window begins anew.
    void OnUsedUp()
    {
        here.Steps++;
        var (place, stops) = (here.Area.Centre, Targets.Reachable().FindAll(Stops.IsStop));
        if (here.IsObvious || !Targets.PageOf(Button!).visible)
            Begin();
        else if (Targets.At(place) is { } heir && stops.Contains(heir) && (!Stops.Pays(heir) || here.Allows(heir) && Stops.PriceOf(heir) == here.Price))
            Stand(heir);
        else if (stops.FindAll(it => !Stops.IsWary(it)).MinBy(it => Vector2.Distance(it.WorldRect.Centre, place)) is { } nearest)
            Stand(nearest);
        else
            Begin();
    }

    // What the player came for may arrive later, so a fresh window begins again with each change. Where the keys steer, there is no ring.
    void Begin()
    {
        var reachable = Targets.Reachable();
        here.IsFresh = !reachable.Exists(Input.HasOwnCursor);
        Stand(here.IsFresh ? Stops.FirstOf(reachable.FindAll(here.Allows)) : null);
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
        public const int Far = 2;

        public SceneObject? Window => window;

        public SceneObject? Button { get; private set; }

        /// <summary>Where the button is or, once it is used up, was.</summary>
        public Rect Area { get; private set; }

        /// <summary>What stood on the button when the ring came, or came back.</summary>
        public (int, long)? Price { get; set; }

        /// <summary>The window has opened, and no key was pressed since.</summary>
        public bool IsFresh = true;

        /// <summary>Enter clicks the button anyway.</summary>
        public bool IsObvious { get; private set; }

        /// <summary>How often the ring has gone on by itself, into a window or from a used-up button, since the player chose.</summary>
        public int Steps;

        /// <summary>The button is gone, or Enter's key has passed to another.</summary>
        public bool IsUsedUp => Button is { visible: false } || IsObvious && !Stops.HasKey(Button!, Key.Enter);

        /// <summary>A price is only for a button near the player's choice, and not for one that was free when the ring came.</summary>
        public bool Allows(SceneObject button) => !Stops.Pays(button) || Steps < Far && (button != Button || Price != null);

        public void Take(SceneObject? button)
        {
            (Button, IsObvious, Price) = (button, false, Stops.PriceOf(button));
            Remember();
        }

        public void Remember()
        {
            if (Button is { visible: true })
                (Area, IsObvious) = (Button.WorldRect, IsObvious || Stops.HasKey(Button, Key.Enter));
        }
    }
}
