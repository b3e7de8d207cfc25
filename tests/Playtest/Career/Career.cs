namespace Halvex.Tests;

/// <summary>
/// The one player who uses every feature, by clicks and with nothing but what he has earned. He comes at noon and in the evening,
/// makes three runs a day and four on the first, spends all his stamina, and looks in on mail, boats and auction at night.
/// </summary>
/// <param name="game">At the main menu.</param>
/// <param name="seed">Of his whims in a run.</param>
/// <param name="followsDots">Besides his runs and stages, he does only what a red dot leads him to.</param>
public sealed class Career(Playtest game, int seed = 1, bool followsDots = false)
{
    const int Noon = 12, Evening = 19, Night = 21;

    static readonly TimeSpan TimeOfAClick = TimeSpan.FromSeconds(0.4);

    readonly ArcheryBot archer = new(game, seed);

    public CampaignCareer Campaign { get; } = new();
    public TowerRounds Tower { get; } = new();
    public Ledger Ledger { get; } = new();
    public List<RunReport> Runs { get; } = [];

    /// <summary>How long he has played, by place. What he waits for a march is not counted.</summary>
    public Dictionary<string, TimeSpan> Time { get; } = [];

    /// <summary>The day that he plays or has played last, from 1.</summary>
    public int Day { get; private set; }

    /// <summary>After two runs and all his stamina, on the first day.</summary>
    public event Action? FirstSittingEnded;

    // First what brings silver, last what takes all of it.
    ICareerStep[] Errands => [new MapRounds(), new DailyRounds(), new Spending(), new BlackMarketRounds(), new TalentRounds(), new HeroRounds(), Tower, new GearRounds(), new ScrollRounds()];

    MainUIManager Menu => game.Manager.Menu;
    DateTimeOffset Now => game.Calendar.GetLocalNow();

    /// <summary>From the menu through every feature to a few stages, and back. He makes no run.</summary>
    public void Visit() => Take([.. Errands, new WheelRounds(), new BoatRounds(), new CampaignCareer { MostFights = 5 }]);

    public void PlayDay()
    {
        var date = Now.Date.AddDays(++Day == 1 ? 0 : 1);
        SitDown(date.AddHours(Noon));
        PlayRound(runs: 1);
        if (Day == 1)
        {
            PlayRound(runs: 1);
            FirstSittingEnded?.Invoke();
        }

        SitDown(date.AddHours(Evening));
        Take(new WheelRounds());
        PlayRound(runs: 2);

        SitDown(date.AddHours(Night), isOnline: true);
        Take(new BoatRounds(), new AuctionRounds(), new DailyRounds());
    }

    // Only the night is online: a reply over the socket takes real time.
    void SitDown(DateTime time, bool isOnline = false)
    {
        game.Calendar.Set(new(time, Now.Offset));
        game.Logged.Clear();
        game.Heard.Clear();
        if (isOnline)
        {
            game.GoOnline();
        }
        else
        {
            game.Servers = game.Backend.Addresses with { GamePort = 0 };
            game.Restart();
            game.EnterMenu();
        }
        Ledger.Enter("rest");
        Book("harvest", () => SeeVisitorsOff(pot: true));

        // The start tells of the spare pieces that it has melted.
        if (game.DismissAlert())
            Book("harvest", () => SeeVisitorsOff(pot: true));
    }

    void PlayRound(int runs)
    {
        for (var run = 0; run < runs; run++)
        {
            Book("research", archer.SpendGold);
            Book("archery", () =>
            {
                Runs.Add(archer.Play());
                game.GoHome();
            });
            SeeVisitorsOff(pot: true);
        }
        Take(Errands);
        Fight();
    }

    // A defeat sends him to his heroes, if there is anything to be done for them.
    void Fight()
    {
        while (true)
        {
            var fights = Campaign.Fights.Count;
            Take(Campaign);
            if (Campaign.Fights.Count == fights)
                return;
            if (game.Leader.level < game.Manager.Role.level)
                Take(new HeroRounds(), new GearRounds());
        }
    }

    void Take(params ICareerStep[] steps)
    {
        foreach (var step in steps.Where(step => !followsDots || step is CampaignCareer || step.Doors.Any(game.IsCalledTo)))
        {
            var (place, isBusy) = (PlaceOf(step), false);
            game.Acted += LookUp;
            Book(place, () => step.Take(game));
            game.Acted -= LookUp;
            game.Check(game.CanClick("stage_btn"), $"{place} ends in the menu");

            void LookUp()
            {
                Time[place] = Time.GetValueOrDefault(place) + TimeOfAClick;
                Ledger.Enter(OpenGiver ?? place);
                if (isBusy)
                    return;
                isBusy = true;
                SeeVisitorsOff(pot: step is not Spending);
                isBusy = false;
            }
        }
    }

    static string PlaceOf(ICareerStep step) => step.GetType().Name.Replace("Rounds", "").Replace("Career", "").ToLowerInvariant();

    /// <summary>The panel that is open, of those that hand out goods.</summary>
    string? OpenGiver => new (ManagerBase Panel, string Name)[]
    {
        (Menu.taskManager, "tasks"), (Menu.activityManager, "activities"), (Menu.signManager, "sign-in"), (Menu.songManager, "pass"), (Menu.mailManager, "mail"),
    }.FirstOrDefault(giver => giver.Panel.sceneObject.active).Name;

    // They come unasked, as soon as the menu is free.
    void SeeVisitorsOff(bool pot)
    {
        game.Frame();
        if (Menu.offLineRewardManager.sceneObject.active)
        {
            game.Decide("adreward_btn");
            Ledger.Enter("harvest");
            game.Press(Key.Escape);
            SeeVisitorsOff(pot);
        }
        else if (pot && Menu.giftRewardManager.sceneObject.active)
        {
            game.Press(Key.Escape);
            SeeVisitorsOff(pot);
        }
    }

    void Book(string place, Action play)
    {
        var start = World.Clock.Frame;
        play();
        Time[place] = Time.GetValueOrDefault(place) + TimeSpan.FromSeconds(Clock.FrameLength) * (World.Clock.Frame - start);
        Ledger.Enter(place);
    }
}
