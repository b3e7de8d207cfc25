namespace Halvex.Tests;

/// <summary>The ways about the world map, and short cuts to a realm.</summary>
public static class MapSteps
{
    public const int Luoyang = 1, Changan = 2, Chenliu = 3, Xuchang = 4, Jinyang = 7, Wancheng = 15;

    extension(Playtest game)
    {
        public WorldMapManager MapScreen => game.Manager.Menu.worldMapManager;

        public Conquest Conquest => game.MapScreen.Map;

        /// <summary>From the main menu.</summary>
        public void OpenMap() => game.EnterByHub("worldmap_btn");

        /// <summary>A player of level 10, with so many heroes of that level, on the map.</summary>
        public void EnterMap(int heroes = 6, int heroLevel = 10, int star = 2, int floor = 12)
        {
            game.EnterMenu();
            game.ReachLevel(10);
            HalvexGameSettingInfo.soundeffects = true;
            game.Manager.Menu.stageManager.climbTowerManager.Progress.SetFloor(floor);
            for (var heroid = 3; game.Manager.playermanager.GetPlayerCount() < heroes; heroid++)
                game.Shape(heroid, hero => hero);
            game.Manager.playermanager.GetPlayerList().ForEach(hero => game.Shape(hero.InfoId, it => it with { level = heroLevel, star = star }));
            game.OpenMap();
        }

        public void TapCity(int cityid) => game.Click(game.Shown<CityPrefabManager>().Single(marker => marker.CityID == cityid).sceneObject);

        /// <summary>In the team list: the strongest who are free.</summary>
        public void FormTeam()
        {
            game.Click("createteam_btn");
            for (var place = 0; place < Math.Min(CityTeams.playermax, game.Shown<PlayerCardManager>().Count()); place++)
                game.Click(game.Shown<PlayerCardManager>().ElementAt(place).sceneObject);
            game.Click("select_confirm_btn");
        }

        /// <summary>Also while cities on the border stand open.</summary>
        public void GoToWar()
        {
            game.Click("war_btn");
            if (game.CanClick("confirm_btn"))
                game.Click("confirm_btn");
        }

        /// <summary>Sends the first idle team of a city.</summary>
        public void March(int from, int target)
        {
            game.TapCity(from);
            game.Click("fight_btn");
            game.Click("send_btn");
            game.TapCity(target);
        }

        /// <summary>Lets the map's time pass, a tick for each second, without the frames between.</summary>
        public void PassOnMap(int seconds)
        {
            for (var second = 0; second < seconds; second++)
            {
                game.Wait(1);
                game.Conquest.Tick.Pass();
                game.RunUntil(() => game.Manager.finish);
            }
            game.Frame();
        }

        /// <summary>As if these cities had been taken. The first is the capital, and all heroes stand there in teams.</summary>
        public void Rule(params int[] cities)
        {
            var map = game.Conquest;
            Array.ForEach(cities, id => map.Cities.Change(id, city => city with { cityowner = 1, entmyCityInfo = [] }));
            map.Commander.MoveCapital(cities[0]);
            map.Commander.UpdateCommanderMax();
            map.Commander.RecoverCommanderInfo();
            foreach (var heroes in game.Manager.playermanager.GetPlayerUUIDList().Chunk(CityTeams.playermax))
                map.Teams.CreatePlayerCityTeamInfo(cities[0], heroes);
            game.Frame();
        }

        /// <summary>As if all stories had been told.</summary>
        public void LeaveFinds()
        {
            foreach (var find in game.Manager.gamedata.bonuslist.Keys)
                game.MapScreen.Finds.AddWorldInfo(find);
        }

        /// <summary>"20001x5 20069x2"</summary>
        public void Stock(int cityid, string goods) => game.Conquest.Cities.Change(cityid, city => city with { itemList = [.. Setups.Items(goods)] });
    }
}
