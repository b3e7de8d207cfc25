namespace Halvex.Tests;

/// <summary>Short cuts to the situations of an archery run that its panels are made for.</summary>
public static class RunSteps
{
    extension(Playtest game)
    {
        public AutoRotation Battle => game.Manager.Menu.arrowManager.autoRotation;

        public CardHand Hand => game.Battle.fightSkillManager.Hand;

        /// <summary>From the menu to the end of the intro.</summary>
        public void StartRun(int stage = 1)
        {
            if (stage > 1)
                (game.Manager.Role.maxstageid, HalvexGameSettingInfo.stagecontinue) = (stage, true);
            game.Click("fight_btn");
            game.RunUntil(() => !game.Battle.finish);
        }

        /// <summary>Before a run: the leader owns these cards at level 1, and takes them along.</summary>
        public void EquipTalents(params int[] cards)
        {
            var talents = game.Manager.Collections.Talents;
            talents.LotteryCard(1, () => new(cards[0], 1));     // the very first draw is not left to the pool
            foreach (var card in cards)
            {
                talents.LotteryCard(1, () => new(card, 1));
                talents.AddCardUnlock();
                talents.Equip(card);
            }
        }

        public void GiveCards(int level, params int[] cards) =>
            Array.ForEach(cards, card => game.Battle.fightSkillManager.AddCardInfo(card, level));

        /// <summary>Orbs up to the next level.</summary>
        public void ReachNextLevel()
        {
            for (var level = game.Battle.ArrowLevel; game.Battle.ArrowLevel == level;)
                game.Battle.AddExp();
        }

        /// <summary>Takes the first card, and waits until it has reached the hero.</summary>
        public void TakeCard()
        {
            game.Answer("card_1");
            game.RunUntil(() => !game.Battle.fightSkillManager.sceneObject.active, seconds: 1);
        }

        /// <summary>A boss stands before the hero, and fells him.</summary>
        public ArrowEnemyPrefabManager FallToBoss()
        {
            var boss = game.Battle.listenemy.Take();
            boss.Init(game.Battle.GetArrowEnemyInfo(), boss: true, new(60, 0));
            game.Battle.TowerHp = 1;
            game.Battle.TowerDamage(boss);
            return boss;
        }

        public void QuitRun()
        {
            game.Click("pause_btn");
            game.Click("quit_btn");
            game.Click("confirm_btn");
        }

        /// <summary>From the result to the menu, past a new sword.</summary>
        public void GoHome()
        {
            game.Answer("continue_btn");
            if (game.CanClick("skip_btn"))
                game.Click("skip_btn");

            // The first time, the pot shows itself.
            game.Frame();
            if (game.Manager.Menu.giftRewardManager.sceneObject.active)
                game.Click("close_btn");
        }
    }
}
