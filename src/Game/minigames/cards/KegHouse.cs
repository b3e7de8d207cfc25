namespace Halvex;

/// <summary>The house behind the card room: it finds company for the player, holds his stake, and pays him.</summary>
[KnowsPanels]
public sealed class KegHouse(HalvexManager game)
{
    // The silver on the table. It is the player's again if the game is cut off.
    const string Key = "cardstake";

    KegStake stake;

    public Sprite? Portrait => Look.Face(game.Menu.mainUIPlayerInfo._playericon).Picture;

    MainCityGamePlayerManager Room => game.mainCityManager.mainCityGamePlayerManager;

    public void Init()
    {
        var left = game.PlayerPrefsGetInt(Key, 0);
        if (left <= 0)
            return;
        Return(left);
        game.Menu.visitors.Add(() => game.alertManager.ShowContent($"上回的牌局没打完，\n押下的{left}银币退给你了。"));
    }

    /// <summary>The player is ready. The stake is taken when everybody sits.</summary>
    public void Join()
    {
        var difficulty = Room.bcWaitMgr.HardType;
        stake = KegStake.Of(difficulty);
        var price = Price.Silver(stake.Silver);
        if (!game.Holdings.Affords(price))
        {
            game.alertManager.ShowAlertType(price.Refusal);
            Room.bcWaitMgr.Show();
            return;
        }

        var company = game.gamedata.cardplayerlist.Rows.Select(Invite).ToList();
        Chance.Rules.Shuffle(company);
        Room.bcWaitMgr.Expect(Portrait, company, () =>
        {
            if (game.alertManager.Refuses(game.Holdings.Pay(price)))
            {
                Room.QuitWaitRoom();
                return;
            }
            game.PlayerPrefsSetInt(Key, stake.Silver);
            Room.GameStart();
            Room.bcGameMgr.Dealer.Deal(this, company, KegPlayer.Attention[difficulty]);
        });
    }

    public void AskToLeave(Action leave)
    {
        game.alertManager.ShowWarning("现在离席？", $"押下的{stake.Silver}银币就留在桌上了。", leave);
        game.alertManager.HoldClock();
    }

    /// <summary>The player's game is over, and what he has won is his. 0 = he has left. Tells what became of his stake.</summary>
    public string Settle(int rank)
    {
        var pay = stake.Pays(rank);
        Return(pay);
        var outcome = rank switch
        {
            1 => $"桌上的{pay}银币归你",
            2 => $"押下的{pay}银币还你",
            _ => $"押下的{stake.Silver}银币归别人",
        };
        return $"{outcome}，现有{game.Holdings.BalanceOf(ItemConfig.silverid)}";
    }

    KegGuest Invite(CardPlayerInfo temper)
    {
        var look = Look.Of(game.gamedata.getPlayerBaseInfo(temper.id));
        return new(look.Name, look.Picture, temper);
    }

    void Return(int silver)
    {
        game.PlayerPrefsSetInt(Key, 0);
        if (silver > 0)
            game.Items.AddItem(ItemConfig.silverid, silver);
        game.Menu.mainUIPlayerInfo.UpdateUI();
    }
}
