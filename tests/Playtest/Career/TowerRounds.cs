/*
 * Drives the tower's screens through button clicks, as one step of a career. Take runs the stages
 * in a fixed order, since each begins on the screen where the one before it ended: income, team,
 * gear, climb, and from level 15 the abyss. What to click is decided from the game's own state,
 * which is read again after every action, so the loops end when that state says so. Fights and
 * Thrift are the only data of the instance, and Fights grows over all visits.
 */
namespace Halvex.Tests;

/// <summary>He takes the tower's income, spends it on its equipment, climbs with his strongest six until he loses, and strikes the lord of the abyss.</summary>
public sealed class TowerRounds : ICareerStep
{
    const int TowerLevel = 5, AbyssLevel = 15, LossesOfAVisit = 2, AbyssFightsOfADay = 3;

    /// <summary>
    /// Indexed by a piece's part, which counts from 1, so the empty first entry only fills place 0.
    /// </summary>
    static readonly string[] PieceButtons = ["", "helmet_btn", "armor_btn", "weapon_btn", "shoes_btn", "jewelry_btn"];
    /// <summary>
    /// Indexed by the number of a ClimbEquipType. Each word yields two buttons: "make" gives
    /// make_btn for the tab and makelevelup_btn for the work itself.
    /// </summary>
    static readonly string[] WorkButtons = ["", "strength", "make", "refine", "inscription", "awake"];

    /// <summary>Every floor fought so far.</summary>
    public List<(int Floor, bool Won)> Fights { get; } = [];

    /// <summary>The share of his silver that he leaves for other things.</summary>
    public float Thrift { get; init; } = 0.5f;

    public string[] Doors => ["climbtower_btn", "abyss_btn", "climbequip_btn"];

    public void Take(Playtest game)
    {
        if (game.Manager.Role.level < TowerLevel)
            return;
        Collect(game);
        game.Follow("fight_btn");
        Muster(game);
        Arm(game);
        Climb(game);
        if (game.Manager.Role.level >= AbyssLevel)
            Descend(game);
    }

    static void Collect(Playtest game)
    {
        const int Free = 3;
        game.Follow("stage_btn", "climbtower_btn");
        if (game.Tower.Progress is { Cleared: > 0, Gathered.Count: > 0 })
            Do(game, "reward_btn");
        // The quick reward is taken only while its offer is free, so this never spends anything.
        if (game.CanClick("quick_btn") && game.Tower.Progress.QuickOffer.pricetype == Free)
            Do(game, "quick_btn", "confirm_btn");
    }

    static void Muster(Playtest game)
    {
        game.Follow("team_btn");
        var best = game.Tower.climbTowerTeamInfo.heroSelectPlayer.selectherolist.Take(TowerTeam.Slots).ToList();
        var cells = game.Tower.climbTowerTeamInfo.PlayerTeamInfo.fightPlayerPrefabManagers;
        // Those who are not among the best leave first, which empties their places for the picks
        // below. A uuid of 0 marks an empty cell.
        foreach (var cell in cells.Where(cell => cell.Herouuid != 0 && !best.Exists(hero => hero.uuid == cell.Herouuid)))
            game.Click(cell.PlayerCutBtn);
        game.Follow([.. best.Select(hero => $"hero_{hero.InfoId}"), "confirm_btn"]);
    }

    // The cheapest step first keeps the sets even.
    void Arm(Playtest game)
    {
        // The reserve is fixed once, before the first purchase. With 10,000 silver and a thrift of
        // 0.5 he keeps 5,000: a step for 3,000 leaves 7,000, and a second one would leave 4,000,
        // so it is not offered.
        var (smith, kept) = (new TowerSmith(game.Manager.gamedata), game.Manager.Role.silver * Thrift);
        game.Follow("equip_btn");
        // The query runs anew each round, because every step changes silver, stock and levels.
        // When nothing qualifies, the default tuple has Work 0 and ends the loop.
        while (Steps().FirstOrDefault() is { Work: not 0 } step)
        {
            game.Click($"hero_{step.Piece.idx + 1}");
            game.Click(PieceButtons[step.Piece.part]);
            game.Click($"{WorkButtons[(int)step.Work]}_btn");
            game.Follow($"{WorkButtons[(int)step.Work]}levelup_btn");
            if (game.Tower.climbTowerEquipManager.climbTowerLevelUpManager.sceneObject.active)
                game.Press(Key.Escape);
        }
        game.Press(Key.Escape);

        // Pieces not yet made sort first, then the lower price in silver. Until all are made,
        // other work that costs no silver is held back, so that it can't use up what the making
        // needs.
        IEnumerable<(PlayerClimbTowerEquipInfo Piece, ClimbEquipType Work)> Steps() =>
            from piece in game.TowerGear.playerClimbTowerEquipInfoList
            from work in TowerSmith.Works
            let offer = smith.OfferFor(piece, work, game.Manager.Role.level)
            let silver = offer.Cost.Where(price => price.Item == ItemConfig.silverid).Sum(price => price.Amount)
            where offer.CanBeTakenBy(game.Manager.Holdings) && game.Manager.Role.silver - silver >= kept && (work == ClimbEquipType.MakeQuality || AllAreMade() || silver > 0)
            orderby piece.makelv > 0, silver
            select (piece, work);

        // The first making and refining take the same stones.
        bool AllAreMade() => game.TowerGear.playerClimbTowerEquipInfoList.All(piece => piece.makelv > 0);
    }

    void Climb(Playtest game)
    {
        // Only losses count towards the limit; wins go on until the top. After a loss he returns
        // by way of the menu and opens the floor again.
        for (var losses = 0; losses < LossesOfAVisit && !game.Tower.Progress.IsAtTop;)
        {
            // Read before the fight, so that the record names the floor that was fought and not
            // the one that follows.
            var floor = game.Tower.Progress.Next;
            game.Follow("fight_btn");
            Fights.Add((floor, game.FightOut()));
            if (Fights[^1].Won)
            {
                game.Follow("nextclimb_btn");
                continue;
            }
            losses++;
            game.Follow("loseconfirm_btn");
            game.BackToMenu();
            game.OpenFloor();
        }
        game.BackToMenu();
    }

    static void Descend(Playtest game)
    {
        game.Follow("stage_btn", "abyss_btn");
        while (game.Abyss.playerAbyssInfo.abyssdaycount < AbyssFightsOfADay)
            game.FightInAbyss();
        game.Follow("reward_btn");
        foreach (var tab in new[] { "daypoint_btn", "daycount_btn", "weekcount_btn" })
        {
            game.Follow(tab);
            // The button is tried only when the tab has something to claim.
            if (game.Abyss.abyssRewardManager.claimAll.interactable)
                Do(game, "autoreward_btn");
        }
        game.BackToMenu();
    }

    /// <summary>
    /// Clicks the buttons in order, then presses Escape until no alert is left that would cover the
    /// next click.
    /// </summary>
    static void Do(Playtest game, params string[] buttons)
    {
        game.Follow(buttons);
        while (game.Manager.alertManager.sceneObject.active)
            game.Press(Key.Escape);
    }
}
