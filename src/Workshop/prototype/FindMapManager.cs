/*
 * Keeps a party as a list of looks and shows it on the PlayerMove objects. After a change
 * UpdateList puts everybody back in place and dresses as many members as there are looks. The
 * MoveTo button starts a repeat that sends one member per tick to Target, counted by index, and
 * then the leader. InitPlayers resets that count and the timer, so a change during a departure
 * calls it off.
 */
namespace Halvex.Workshop;

/// <summary>A party that is put together and walks off, the last member first and the leader last.</summary>
public class FindMapManager : Component
{
    const int FighterCount = 3, FirstLook = 10, LastLook = 16;
    const float GapSeconds = 0.5f, WalkSeconds = 1;

    // Bound by name from the document in assets/scenes.
    public PlayerMove[] fight;
    public SceneObject Target, Player;
    public SceneObject[] btns;
    public Text roster;

    /// <summary>The looks of the members.</summary>
    public readonly List<int> Fighterlist = [];

    Vector2[] places;

    // How many members have left.
    int index;

    static int AnyLook => Chance.Rules.Range(FirstLook, LastLook + 1);

    IEnumerable<SceneObject> Everybody => fight.Select(member => member.sceneObject).Prepend(Player);

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        // Taken before anybody walks, with the leader first; InitPlayers pairs walkers and places
        // in this same order.
        places = [.. Everybody.Select(walker => walker.position)];
        UpdateList();
    }

    void OnButtonClick(SceneObject button)
    {
        switch (button.name)
        {
            case "AddFight": FightListAdd(AnyLook); UpdateList(); break;
            case "RemoveFight": FightListRemove(AnyLook); UpdateList(); break;
            case "MoveTo": Repeat(GapSeconds, MoveTo); break;
        }
    }

    /// <summary>
    /// A full party stays as it is, though UpdateList still lines it up anew.
    /// </summary>
    void FightListAdd(int look)
    {
        if (Fighterlist.Count < FighterCount)
            Fighterlist.Add(look);
    }

    /// <summary>
    /// Takes out the first member with this look. The look is drawn at random, so there may be
    /// none, and then it only logs.
    /// </summary>
    void FightListRemove(int look) => Log.Info(Fighterlist.Remove(look) ? $"{look} 已离队" : $"{look} 不在队中");

    void UpdateList()
    {
        InitPlayers();
        // Zip stops at the shorter side: with two looks the third member stays hidden, as
        // InitPlayers left it.
        foreach (var (member, look) in fight.Zip(Fighterlist))
        {
            member.ChangePlayer(look);
            member.UpdatePlayerImage();
            member.sceneObject.active = true;
        }
        roster.text = $"队伍 {Fighterlist.Count}/{FighterCount}　{string.Join("、", Fighterlist)}".TrimEnd();
    }

    // A party that has changed lines up anew behind its leader, also one that was leaving.
    void InitPlayers()
    {
        index = 0;
        CancelAll();
        foreach (var (walker, place) in Everybody.Zip(places))
        {
            // A walk still under way would carry the walker off again from the place set next.
            walker.KillTweens();
            (walker.position, walker.active) = (place, walker == Player);
        }
    }

    void MoveTo()
    {
        if (index < Fighterlist.Count)
        {
            // With three members the ticks take fight[2], fight[1] and fight[0]; the fourth sends
            // the leader. An empty party sends the leader on the first tick.
            var member = fight[Fighterlist.Count - 1 - index++].sceneObject;
            Walk(member).Then(() => member.active = false);
            return;
        }
        // The next departure has to begin again with the last member.
        index = 0;
        CancelAll();
        PlayerMoveTo();
    }

    void PlayerMoveTo() => Walk(Player).Then(() =>
    {
        Player.active = false;
        CancelAll();
    });

    Tween Walk(SceneObject walker) => walker.MoveTo(Target.position, WalkSeconds).Eased(Ease.Linear).InRealTime();
}
