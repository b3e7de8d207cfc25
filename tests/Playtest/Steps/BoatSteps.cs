using Halvex.Net;

namespace Halvex.Tests;

/// <summary>What a player does at the river.</summary>
public static class BoatSteps
{
    public const int OpeningLevel = 20;

    extension(Playtest game)
    {
        public LongBoatManager Boats => game.Manager.Menu.longBoatManager;

        public List<LongBoatInfo> ToldBoats => game.Manager.sceneMgr.hxdata.hXDataLongBoat.GetLongBoatInfoList();

        public LongBoatInfo OwnBoat => game.ToldBoats.Find(boat => boat.group == game.Boats.Rower.OwnBoat);

        /// <summary>Through the stage hub, as a leader of the level that it takes.</summary>
        public void EnterRiver()
        {
            game.ReachLevel(OpeningLevel);
            game.EnterByHub("longboat_btn");
        }

        public void OpenRace()
        {
            game.EnterRiver();
            game.AwaitRace();
        }

        public void AwaitRace() => game.Await(() => !game.Boats.notice.sceneObject.active);

        /// <summary>Puts the clock forward to that second of this race, and waits for the server's word.</summary>
        public void RowTo(int second)
        {
            long Now() => game.Calendar.GetUtcNow().ToUnixTimeSeconds();
            game.Wait(second - RaceTimetable.SecondAt(Now()));

            // The game's own clock follows with the next heartbeat.
            game.Await(() => Math.Abs(Now() - Util.GetTimeStampSecond()) <= 1);
            game.AskForRace();
        }

        public void AskForRace()
        {
            int Answers() => game.Logged.Count(line => line == nameof(CommandGame.RtLongBoatList));
            var before = Answers();
            HalvexManager.cmd.game.LongBoatList();
            game.Await(() => Answers() > before);
        }

        public void RowToPirate()
        {
            game.RowTo(60);
            while (game.OwnBoat.enemyhp == 0)
            {
                game.Wait(2);
                game.AskForRace();
            }
        }

        /// <summary>His first heroes become the tower's team.</summary>
        public void FormCrew()
        {
            var team = new TowerTeam([]);
            game.Manager.playermanager.GetPlayerList().ForEach(hero => team.AddPlayerInfo(hero.uuid));
            game.Manager.Menu.stageManager.climbTowerManager.SetPlayerClimbTowerHeroInfoList(team);
        }
    }
}
