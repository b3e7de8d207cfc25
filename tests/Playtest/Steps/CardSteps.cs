namespace Halvex.Tests;

/// <summary>What a player does in the card room.</summary>
public static class CardSteps
{
    extension(Playtest game)
    {
        /// <summary>From the menu, or from the choice of a table, to one of that difficulty, 1 to 4, where he is dealt his hand.</summary>
        public void SitDown(int difficulty)
        {
            if (!game.CanClick("btn_hard1"))
            {
                game.EnterByDrawer("city_btn");
                game.Click("play_btn");
                game.Click("btn_room1");
            }
            game.Click($"btn_hard{difficulty}");
            game.Click("joinroom_btn");
            game.RunUntil(() => game.CanClick("change_btn"));
        }

        /// <summary>Tries every card that he can play until the game is over. <paramref name="look"/> is told what he is asked.</summary>
        public void PlayCards(Action<string>? look = null)
        {
            var table = game.Find<BoomCardGameMgr>();
            while (!game.CanClick("again_btn"))
            {
                string[] answers = ["keep_btn", "ears_btn", "broken_btn", "pull_btn_1", "close_btn", "aim_btn", "draw_btn"];
                var answer = table.playcardtype == BoomCardGameMgr.PlayCardType.Give ? "card_0" : Array.Find(answers, game.CanClick);
                if (answer == null)
                {
                    game.Run(0.1f);
                    continue;
                }
                if (answer == "draw_btn" && table.selfcard.FirstOrDefault(card => IsPlayable(table, card)) is { } playable)
                {
                    game.Click(playable.sceneObject);
                    answer = "play_btn";
                }
                look?.Invoke(answer);
                game.Click(answer);
            }
        }
    }

    // The first cards are kept for later.
    static bool IsPlayable(BoomCardGameMgr table, CardPrefab card) =>
        card.sceneObject.visible && card._cardid is not (0 or (int)KegCard.Water or (int)KegCard.Ears) && table.playercards.Count > 3;
}
