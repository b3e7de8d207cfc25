namespace Halvex.Tests;

/// <summary>A way to play the wheel. He knows no more than a player does: he never sees the pointer.</summary>
/// <param name="Arms">How many fields he would like to arm.</param>
/// <param name="PlacesAnew">He has the pointer placed anew before every spin.</param>
/// <param name="ChasesMoney">He learns and buys for money first.</param>
/// <param name="Reckons">He has found out how the pointer moves, and has it placed anew when thunder is near.</param>
/// <param name="Saves">He buys nothing.</param>
public sealed record WheelBot(Func<RouletteRun, int> Arms, bool PlacesAnew = false, bool ChasesMoney = false, bool Reckons = false, bool Saves = false)
{
    const float Click = 0.3f, Whirl = 1, Strike = 0.6f, Safe = 0.4f, LevelUp = 2, Thought = 1;
    const int FirstMoneyTalent = 5015;

    static readonly int[] MoneyPieces = [4014, 4040];

    /// <summary>He arms as many fields as he could survive the strikes of twice over.</summary>
    public static WheelBot Plain { get; } = new(run => (run.roulettehp - 1) / (2 * Math.Max(1, run.Threat)));

    public int FieldsFor(RouletteRun run) => Math.Clamp(Arms(run), run.Turn.limitmin, RouletteRun.MostArmed);

    /// <summary>Plays to the end. Tells whether he has won, and how long that would take in the window.</summary>
    public (bool Won, float Seconds) Play(RouletteRun run, HalvexData tables)
    {
        var (seconds, pointer) = (5 * Click, new PointerGuess());
        while (true)
        {
            seconds += Learn(run, tables) + Shop(run, tables) + Arm(run, pointer) + Cast(run);
            var struck = run.Spin() is ThunderStrike;
            pointer.See(struck);
            seconds += Click + (Reckons ? Thought : 0) + (struck ? Strike : Safe + (run.LevelUp() ? LevelUp : 0));    // the click stops the wheel
            if (run.roulettehp > 0 && run.IsWon)
                return (true, seconds);
            if (run.roulettehp > 0)
                continue;
            if (run.restart-- == 0)
                return (false, seconds);
            run.Refill();
        }
    }

    float Arm(RouletteRun run, PointerGuess pointer)
    {
        var isNear = Reckons && !run.HasTooFewArmed && pointer.Risk > (float)run.selectlist.Count / RouletteRun.Fields;
        if (!run.HasTooFewArmed && !run.IsWarned && !PlacesAnew && !isNear)
            return 0;
        var clicks = 1;
        if (run.HasTooFewArmed || PlacesAnew && run.selectlist.Count != FieldsFor(run))
        {
            run.selectlist.Clear();
            run.selectlist.AddRange(Enumerable.Range(0, FieldsFor(run)));
            clicks += run.selectlist.Count + 1;
        }
        run.PlacePointer();
        pointer.Place(run.selectlist);
        return clicks * Click + Whirl;
    }

    float Learn(RouletteRun run, HalvexData tables)
    {
        if (run.roulettetalentpoint == 0)
            return 0;
        var next = tables.rouletetalentlist.Rows.OrderBy(talent => ChasesMoney && talent.id < FirstMoneyTalent)
            .FirstOrDefault(talent => !run.playerrouleteTalents.Contains(talent.id));
        return next.id != 0 && run.Learn(next.id) == RtAlertInfo.RouletteTalentUnlock ? 5 * Click : 0;
    }

    // The dearest offer that he can pay and that is dearer than what he wears there. In the last turn he keeps his money.
    float Shop(RouletteRun run, HalvexData tables)
    {
        if (Saves)
            return 0;
        var bag = run.Bag;
        int Worn(RouletteEquip piece) => bag.equiplist.GetValueOrDefault(piece.part);
        int Worth(int piece) => tables.getRouleteEquipInfo(piece).price + (ChasesMoney && MoneyPieces.Contains(piece) ? 1000 : 0);

        var seconds = 0f;
        var wanted = ChasesMoney ? MoneyPieces.FirstOrDefault(piece => !bag.equiplist.ContainsValue(piece)) : 0;
        for (; wanted != 0 && tables.getRouleteEquipInfo(wanted).price <= bag.roulettegold && !bag.listshop.Contains(wanted); seconds += Click)
            bag.RefreshShop();

        var best = bag.listshop.Select(tables.getRouleteEquipInfo)
            .Where(piece => piece.price <= bag.roulettegold && Worth(piece.id) > Worth(Worn(piece)) && (wanted == 0 || piece.id == wanted))
            .OrderBy(piece => piece.price).LastOrDefault();
        if (best.id == 0 || run.rouletteturn >= run.rouletteturmax - 1 || bag.Buy(best.id) != null)
            return seconds;
        bag.Wear(best.id);
        bag.listbag.ToList().ForEach(bag.Sell);
        run.UpdateEquipSkillBuff();
        return seconds + 7 * Click;
    }

    static float Cast(RouletteRun run)
    {
        var skill = run.roulettehp > run.Threat ? RouletteRun.Double : run.skilllist.Contains(RouletteRun.Heal) ? RouletteRun.Heal : RouletteRun.Shield;
        return run.skilllist.Contains(skill) && run.Cast(skill) == null ? Click : 0;
    }
}
