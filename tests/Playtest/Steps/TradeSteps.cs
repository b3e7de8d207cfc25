namespace Halvex.Tests;

/// <summary>What a player does at a counter.</summary>
public static class TradeSteps
{
    extension(Playtest game)
    {
        public GameShopManager Shop => game.Manager.Menu.shopManager;

        public void OpenShop(string tab)
        {
            game.Click("shop_btn");
            game.TurnTo(tab);
        }

        /// <summary>To one of the shop's tabs, by the sign that it lies under.</summary>
        public void TurnTo(string tab)
        {
            var leaf = game.Shop.SelectContent.Leaves.Single(leaf => leaf.sceneObject.name == tab);
            if (!leaf.sceneObject.visible)
                game.Click(game.Shop.aisles.Single(aisle => aisle.Holds(leaf)).sign);
            game.Click(leaf.sceneObject);
        }

        /// <summary>From the offer's card through the confirmation.</summary>
        public void Buy(int offer)
        {
            game.Click(game.Shown<SkinGiftPrefab>().FirstOrDefault(card => card.shopid == offer)?.sceneObject
                ?? game.Shown<ShopGiftManager>().First(card => card.Giftid == offer).btns[0]);
            game.Decide("buyconfirm_btn");
        }

        /// <summary>From the hall, or its furnace, until the cards lie face down.</summary>
        public void Recruit(int cards, int place = 0)
        {
            game.Click($"recruit{cards}_btn", place);
            game.Decide("buyconfirm_btn");
        }

        public void TurnAllCards()
        {
            game.Click("openall_btn");
            game.RunUntil(() => game.CanClick("again_btn"));
        }

        /// <summary>Through the stage hub, as a leader of the level that it takes.</summary>
        public void EnterAuction()
        {
            game.ReachLevel(25);
            game.EnterByHub("bidding_btn");
        }

        public void OpenAuction()
        {
            game.EnterAuction();
            game.Await(() => game.Shown<BiddingProfabInfo>().Any());
        }
    }
}
