using Halvex.Backend;
using Halvex.Net;

namespace Halvex.Tests;

// The game's own steps, and the servers behind it.
public sealed partial class Playtest
{
    LocalBackend? backend;

    public HalvexManager Manager => HalvexManager.instance;

    /// <summary>This playtest's own, in memory. It outlives a restart of the game.</summary>
    public LocalBackend Backend => backend ??= LocalBackend.Start(null, Assets.PathOf("package"), Calendar, Log.Error);

    /// <summary>Whom the game talks to from its next start on. At first there is no socket, so no heartbeat holds the clock.</summary>
    public ServerAddresses Servers
    {
        get => field ??= Backend.Addresses with { GamePort = 0 };
        set;
    }

    /// <summary>Waits until the title answers, and gives the consent that a new player is asked for.</summary>
    public void EnterTitle()
    {
        RunUntil(() => Manager.IsReady);
        if (Manager.priviteManager.sceneObject.active)
            Click("confirm_btn");
        RunUntil(() => CanClick("Start"));
    }

    /// <summary>Runs no faster than the wall clock, for what must come over a socket.</summary>
    public void Await(Func<bool> done) => RunUntil(() =>
    {
        Thread.Sleep(TimeSpan.FromSeconds(Clock.FrameLength));
        return done();
    }, seconds: 60);

    /// <summary>Answers the faction choice.</summary>
    public void Join(int group)
    {
        Click($"group_btn_{group}");
        RunUntil(() => CanClick("confirm_btn"));
        Click("confirm_btn");
    }

    /// <summary>Every guide counts as seen.</summary>
    public void SkipGuides()
    {
        var seen = Manager.guideManager.guidelist;
        seen.AddRange([.. Manager.gamedata.guidelist.Rows.Select(row => row.guidetype).Except(seen)]);
    }

    /// <summary>Goes on to the main menu; a new player joins Shu.</summary>
    public void EnterMenu(bool guided = false)
    {
        EnterTitle();
        if (!guided)
            SkipGuides();
        Click("Start");
        if (Manager.loadingManager.groupSelectManager.sceneObject.active)
            Join(1);
        Run(0.3f);
    }
}
