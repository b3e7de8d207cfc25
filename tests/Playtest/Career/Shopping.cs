namespace Halvex.Tests;

/// <summary>Errands to the shop and the exchange, from the main menu and back. Without a reason to go, he stays.</summary>
static class Shopping
{
    const int MostAtOnce = 3;

    extension(Playtest game)
    {
        /// <summary>Buys the offer a few times, as long as it is listed and wanted.</summary>
        public void Purchase(int id, Predicate<ShopInfo> wants)
        {
            var ledger = game.Shop.Ledger;
            bool IsDue() => ledger.IsListed(id) && wants(ledger.Offer(id));
            if (!IsDue())
                return;
            game.Click("shop_btn");
            game.Run(0.4f);
            game.TurnTo(game.Shop.SelectContent.Leaves[(int)ledger.Offer(id).Tab - 1].sceneObject.name);
            for (var bought = 0; bought < MostAtOnce && IsDue(); bought++)
            {
                game.Buy(id);
                game.Press(Key.Escape);
            }
            game.Press(Key.Escape);
        }

        /// <summary>Trades as much as the dialog's button chooses. False when he can't pay for a single unit.</summary>
        public bool Exchange(int trade, string amount)
        {
            if (!game.Affords(ExchangeOrder.UnitPrice(game.Manager.gamedata.getExchangeItemInfo(trade))))
                return false;
            game.EnterByDrawer("exchange_btn");
            game.Run(0.4f);
            game.Click(game.Shown<ExchangePrefabManager>().First(row => row._exchangeidx == trade).rewardbtn);
            game.Click(amount);
            game.Decide("buyconfirm_btn");
            while (!game.CanClick("stage_btn"))
                game.Press(Key.Escape);
            return true;
        }
    }
}
