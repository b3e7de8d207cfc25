namespace Halvex.Tests;

/// <summary>The way through the campaign, as a player goes it.</summary>
public static class CampaignSteps
{
    extension(Playtest game)
    {
        public HalvexGameProgess Picker => game.Manager.loadingManager.halvexGameProgess;
        public HalvexGameStoryInfo Story => game.Manager.loadingManager.halvexGameStoryInfo;
        public PlayerGameResultManager Result => game.Manager.aDManager.playerGameResultManager;

        /// <summary>A new player of that faction, in the main menu.</summary>
        public void BeginAs(int group)
        {
            game.EnterTitle();
            game.SkipGuides();
            game.Click("Start");
            game.Join(group);
        }

        /// <summary>From the main menu.</summary>
        public void OpenPicker(int group = 1)
        {
            game.EnterByHub("story_btn");
            game.Click($"faction_{group}");
        }

        /// <summary>Leafs to the stage and clicks it.</summary>
        public void ClickStage(int stage)
        {
            var (page, place) = Math.DivRem(stage - Chapter.Of(stage).First, game.Picker.selectgame.Length);
            while (game.Picker.index != page)
                game.Click(game.Picker.index < page ? "btn_next" : "btn_pre");
            game.Click($"stage_{place + 1}");
        }

        /// <summary>From the picker into the story.</summary>
        public void StartStage(int stage, int difficulty = 0)
        {
            game.ClickStage(stage);
            game.Click($"hard{difficulty + 1}");
        }

        /// <summary>Taps through the story and takes the strongest team, until the battle runs.</summary>
        public void MarchOut()
        {
            game.HearStory();
            game.ChooseTeam();
        }

        public void HearStory()
        {
            while (game.Story.sceneObject.visible)
                game.Click(game.CanClick("ship_btn") ? "ship_btn" : "next_btn");
        }

        /// <summary>If the stage asks for a choice: the strongest that fit.</summary>
        public void ChooseTeam()
        {
            var choice = game.Manager.selectplayermanager;
            if (!choice.sceneObject.visible)
                return;
            var best = HeroSelectPlayer.StrongestFirst(game.Manager.playermanager.GetPlayerList()).Take(choice.playermax).Select(hero => hero.uuid).ToList();
            foreach (var uuid in choice.listselectuuid.Except(best).Concat(best.Except(choice.listselectuuid)).ToList())
                game.Click(CardOf(uuid).sceneObject);
            game.Click("close_btn");

            // After the last page comes the first.
            PlayerCardManager CardOf(int uuid)
            {
                while (true)
                {
                    if (game.Shown<PlayerCardManager>().LastOrDefault(card => card.herouuid == uuid) is { } card)
                        return card;
                    game.Click("next_btn");
                }
            }
        }

        /// <summary>Lets the heroes fight by themselves until the result shows. True for a win.</summary>
        public bool FightOut()
        {
            (HalvexGameSettingInfo.auto, HalvexGameSettingInfo.speed, World.Clock.Speed) = (true, 4, 4);
            game.RunUntil(() => game.Result.sceneObject.visible, seconds: 1800);
            return game.Result.ResultWinPlane.active;
        }

        /// <summary>Ends the battle under way as if it had been fought.</summary>
        public void EndBattle(bool won)
        {
            game.Manager.Battle!.Loop.End(won ? Wintype.Win : Wintype.Lose);
            game.RunUntil(() => game.Result.sceneObject.visible);
        }

        /// <summary>From the picker to a result, without the fight.</summary>
        public void Settle(int stage, bool won, int difficulty = 0, int experience = 0)
        {
            game.StartStage(stage, difficulty);
            game.MarchOut();
            game.Manager.mapexp = experience;
            game.EndBattle(won);
        }

        /// <summary>As if the chapter's stages had been won up to this one.</summary>
        public void Pass(int lastStage, int difficulty = 0)
        {
            for (var stage = Chapter.Of(lastStage).First; stage <= lastStage; stage++)
                game.Picker.RecordWin(stage, difficulty);
        }
    }
}
