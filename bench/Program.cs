using Halvex.Bench;

(string Name, string About, Action Measure)[] figures =
[
    ("start", "from the start of the process to a title that answers, and its memory and load (needs a screen)", StartFigures.Measure),
    ("tables", "reading all design tables", TableFigures.Measure),
    ("save", "a save that touches ten documents", SaveFigures.Measure),
    ("server", "the game server with 1,000 idle sessions and 100 busy ones", ServerFigures.Measure),
    ("web", "the web backend while callers try to exhaust it", WebFigures.Measure),
    ("battle", "the archery battle with 200 enemies and 40 swords", BattleFigures.Measure),
    ("lineups", "the campaign's 380 line-ups against teams of their level", GridRulesFigures.MeasureLineUps),
    ("quick", "grid fights that are not shown", GridRulesFigures.MeasureQuickFights),
    ("events", "tasks, harvest, season pass and mailbox at their largest", EventFigures.Measure),
    ("gridview", "the grid battle on the screen: its frames, its set-up, and what it leaves behind", GridViewFigures.Measure),
    ("campaign", "new accounts on their first stages, endless runs, and a hundred continuous fights", CampaignFigures.Measure),
    ("tower", "quick floors, a step of tower equipment, and the boards of the abyss", TowerFigures.Measure),
    ("heroes", "the fight values of all heroes, and opening their screens", HeroFigures.Measure),
    ("gear", "what equipment costs star by star, and the bag at its fullest", GearFigures.Measure),
    ("trade", "the odds of recruiting, the shop's frames, and bids on a breaking line", TradeFigures.Measure),
    ("wheel", "3,000 runs of each level of 渡天劫, by a plain player and by greedy ones", WheelFigures.Measure),
    ("cards", "10,000 games of 火药桶 at each difficulty, by a careful player and by one who only draws", CardFigures.Measure),
    ("workshop", "the start of every scene, and the map editor at work (needs a screen)", WorkshopFigures.Measure),
    ("demos", "the objects that the knight's shots and the long list make", DemoFigures.Measure),
    ("boats", "who wins the long-boat race, and its panel with a fight under it", BoatFigures.Measure),
    ("map", "the world map's frames", MapFigures.Measure),
    ("war", "what ten minutes of war bring and cost on four days of a career; for another account: war 2", () => WarFigures.Measure(int.Parse(args.ElementAtOrDefault(1) ?? "1"))),
    ("veteran", "a save of 180 days: its start, the opening of every door, and its saving (needs a screen)", VeteranFigures.Measure),
    ("rooms", "memory in the real window after every door was opened (needs a screen)", VeteranFigures.MeasureRooms),
    ("monkey", "memory through an hour of random play", VeteranFigures.MeasureMonkey),
    ("window", "memory and pauses in the real window (needs a screen)", WindowFigures.Measure),
    ("sound", "the loudness of sword and grid battles; with a folder, to be listened to: sound FOLDER", () => SoundFigures.Measure(args.ElementAtOrDefault(1))),
    ("firstrun", "the first archery run, by the player's temperament", FirstRunFigures.Measure),
    ("career", "a new account of each faction for 33 days, or as many as follow: career 180", () => CareerFigures.Measure(args)),
];

if (args is [VeteranFigures.WriteOption, var file])
{
    VeteranFigures.Write(file);
    return;
}
if (args is [CareerDiary.Command, var account, var days, .. var followsDots])
{
    CareerDiary.Write(int.Parse(account), int.Parse(days), followsDots: followsDots is [CareerDiary.FollowingDots]);
    return;
}

var chosen = figures.Where(figure => args.Contains(figure.Name)).ToList();
foreach (var (name, about, measure) in chosen.Count > 0 ? chosen : [.. figures])
{
    Console.WriteLine($"{name}: {about}");
    if (chosen.Count > 0)
        measure();
}
