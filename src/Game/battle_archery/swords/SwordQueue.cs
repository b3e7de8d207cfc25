namespace Halvex;

/// <summary>The hero's own swords. Each is ready, in flight, or resting after its return.</summary>
public sealed class SwordQueue
{
    const float BetweenShots = 0.1f;

    /// <summary>Seconds until the next may leave.</summary>
    public float Arrowreload;

    readonly List<PlayerJianInfo> playerlistjian = [];  // soonest ready first

    public SwordQueue(int swords)
    {
        RemainjianMax = swords;
        for (var swordid = 0; swordid < swords; swordid++)
            playerlistjian.Add(new(swordid, 0));
    }

    public int RemainjianMax { get; }

    public static int CountFor(int viplevel, int limitBreaks, int most) => Math.Min(most, (viplevel > 0 ? 2 : 1) + 2 * limitBreaks);

    public bool IsReady(int swordid) => playerlistjian.Contains(new(swordid, 0));

    /// <summary>It is ready or resting.</summary>
    public bool Holds(int swordid)
    {
        foreach (var sword in playerlistjian)
        {
            if (sword.swordid == swordid)
                return true;
        }
        return false;
    }

    public bool TryTake(out int swordid)
    {
        swordid = 0;
        if (Arrowreload > 0 || playerlistjian is not [(var first, 0), ..])
            return false;
        playerlistjian.RemoveAt(0);
        (swordid, Arrowreload) = (first, BetweenShots);
        return true;
    }

    public void PutToRest(int swordid, float swordSpeed)
    {
        var rest = Math.Max(0.7f - 0.1f * RemainjianMax, 1 / swordSpeed);
        var place = playerlistjian.Count;
        while (place > 0 && playerlistjian[place - 1].time > rest)
            place--;
        playerlistjian.Insert(place, new(swordid, rest));
        ShortenRests();
    }

    /// <summary>Takes one physics step off every rest, which keeps their order.</summary>
    public void ShortenRests()
    {
        for (var i = 0; i < playerlistjian.Count; i++)
            playerlistjian[i] = playerlistjian[i] with { time = Math.Max(0, playerlistjian[i].time - Clock.StepLength) };
    }

    /// <summary>A sword, known by its look, and the seconds that it must still rest.</summary>
    readonly record struct PlayerJianInfo(int swordid, float time);
}
