using static Halvex.HXDataRank;

namespace Halvex;

/// <summary>The boards of those who fight in the abyss.</summary>
public class AbyssRankManager() : RankBoards(RankType.AbyssPoint, RankType.HeroFight, RankType.PlayerLV, RankType.HeroCount)
{
    public override void Show()
    {
        base.Show();
        Game.Menu.abyssManager.TurnDay();
        pager.Page = 0;
        fetch = ListState.Waiting;
        UpdateSelectItem();
        Fetch();
    }

    protected override void Fetch() => Game.Menu.abyssManager.AbyssManagerGetRankList();

    protected override void OnRead(string reply) => Game.Menu.abyssManager.TakePlace(reply);

    protected override void ShowEntry(RankPrefab row, RankInfo entry) => AbyssRankPrefab.UpdateUI(row, entry);
}
