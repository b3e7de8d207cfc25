namespace Halvex;

/// <summary>What a run has brought.</summary>
/// <param name="Stage">Where it ended.</param>
/// <param name="IsBest">No run came further.</param>
/// <param name="addvalue">Diamonds that went into the gift pot.</param>
/// <param name="Experience">For the leader; the rewards hold as much again for heroes.</param>
/// <param name="Rewards">Items of experience, and a find for each boss.</param>
public sealed record RunResult(int Stage, bool IsBest, int addvalue, int Experience, List<PlayerItemInfo> Rewards)
{
    const int StagesWithoutGift = 5;

    /// <summary>Half a diamond a stage, times <paramref name="percent"/>; nothing for a run that hardly left its start.</summary>
    public static int GiftOf(int stage, int startStage, int percent) =>
        stage - startStage > StagesWithoutGift ? (int)MathF.Ceiling(stage * 0.01f * percent * 0.5f) : 0;

    public static int ExperienceOf(float luckStones, int bonusPercent) =>
        (int)luckStones + (int)MathF.Ceiling(bonusPercent * (int)luckStones * 0.01f);

    /// <summary>Pays out the run, all of it saved at once: whoever closes the game on the result loses nothing.</summary>
    public static RunResult Settle(Holdings holdings, GiftPot pot, RunTally run)
    {
        var role = holdings.Role;
        var gift = pot.Pour(GiftOf(run.stage, run.finishstage, Chance.Rules.Range(95, 106)));
        var experience = ExperienceOf(run.luckstones, role.viplevel > 0 ? role.vipInfo.addexp : 0);
        var finds = Enumerable.Range(0, run.bosscount).Select(_ => holdings.Lottery.LotteryItem(WheelPrizes.Pool));
        var result = new RunResult(run.stage, run.stage > role.maxstageid, gift, experience, [.. holdings.Experience.AsHeroItems(experience), .. finds]);

        role.maxstageid = Math.Max(role.maxstageid, run.stage);
        role.AddExp(experience);
        role.Save();

        holdings.Grant(result.Rewards);
        holdings.Report(HalvexTaskManager.TaskType.StageMax, role.maxstageid);
        RunTally.Clear();
        return result;
    }
}
