using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Tests;

/// <summary>The ways to the heroes' screens, and what a test needs to give a hero.</summary>
public static class HeroSteps
{
    public const int LeaderFragment = 40149, Pill = 30130;

    extension(Playtest game)
    {
        public Hero Leader => game.HeroOf(Collections.LeaderHeroId);

        public HeroPlayerInfo HeroPanel => game.Manager.Menu.heroManager.heroPlayerInfo;

        public Hero HeroOf(int heroid) => game.Manager.playermanager.getPlayerInfoForHeroID(heroid);

        /// <summary>Grants the hero if need be, and changes his record.</summary>
        public Hero Shape(int heroid, Func<Hero, Hero> change)
        {
            game.Manager.playermanager.AddPlayerInfo(heroid);
            game.Manager.playermanager.UpdatePlayerInfo(change(game.HeroOf(heroid)));
            return game.HeroOf(heroid);
        }

        public void ShapeLeader(Func<Hero, Hero> change) => game.Shape(Collections.LeaderHeroId, change);

        /// <summary>From the main menu.</summary>
        public void OpenLeader()
        {
            game.Click("hero_btn");
            game.Click($"hero_{Collections.LeaderHeroId}");
        }

        /// <summary>From the open album to the step of that hero.</summary>
        public void OpenScroll(int heroid)
        {
            game.Click(game.Manager.Menu.pictureScrollManager.tabs.Leaves[game.Manager.gamedata.getPlayerBaseInfo(heroid).group - 1].sceneObject);
            game.Click(game.Shown<PictureScrollPrefabManager>().First(cell => cell.HeroID == heroid).sceneObject);
        }
    }
}
