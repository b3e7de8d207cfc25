namespace Halvex.Tests;

/// <summary>What a player does on the screen of the grid battle.</summary>
public static class GridHands
{
    static readonly int[] Brothers = [3, 4, 5, 38, 6, 7, 8, 9, 10, 11];

    extension(Playtest game)
    {
        public GridView View => game.Manager.gridView;

        /// <summary>From the start to the menu of a game whose difficulties add nothing to the enemy, so that a band without gear is his match.</summary>
        public void EnterAmongEquals()
        {
            var rows = Enumerable.Range(1, LineUps.Difficulties).Select(hardtype => new MapEnemyAddInfo { hardtype = hardtype, expadd = 1 });
            game.Ready().Rewrite("map_enemy_add", [.. rows]);
            game.Restart();
            game.EnterMenu();
        }

        /// <summary>Heroes of a level, each in the profession of a rank of his own road.</summary>
        public List<HalvexStruct.PlayerInfo> Band(int count, int level = 1, int rank = 1, int skip = 0) =>
        [
            .. Brothers.Skip(skip).Take(count).Select(game.Manager.gamedata.getPlayerBaseInfo).Select(hero => new HalvexStruct.PlayerInfo
            {
                InfoId = hero.id,
                ProfessionID = new[] { hero.professionid1, hero.professionid2, hero.professionid3, hero.professionid4 }[rank - 1],
                quality = hero.quality,
                star = hero.star,
                level = level,
            }),
        ];

        /// <summary>Opens a stage with as many such heroes as it takes. At its end the field stays.</summary>
        public Battle ShowStage(int stage, int difficulty = 0, int level = 1, int rank = 1)
        {
            var team = game.Band(game.Manager.gamedata.getMapBaseinfo(stage).playercount, level, rank);
            return game.ShowBattle(new StageFight(stage, difficulty, team));
        }

        public Battle ShowBattle(BattleMode mode, Action<BattleOutcome>? ended = null)
        {
            game.Manager.OpenBattle(mode, ended ?? (_ => { }));
            return game.View.Battle;
        }

        /// <summary>Until the player may command, must choose a profession, or the battle is over.</summary>
        public void AwaitTurn()
        {
            game.Frame();
            game.RunUntil(() => game.View.Battle.Loop.WaitsForPlayer || game.View.professionManager.sceneObject.active || !game.View.IsOpen, 200);
            game.Run(0.1f);
        }

        /// <summary>Brings the tile into view, and taps it.</summary>
        public void TapTile(FloorManager tile)
        {
            game.View.camera.Reveal(game.View.field.PlaceOf(tile));
            game.Run(0.5f);
            var spot = game.View.field.AreaOf(tile).Centre;
            game.Drag(spot, spot, frames: 0);
            game.Run(0.25f);
        }

        public void Command(PlayerInfo hero, string command)
        {
            game.TapTile(hero.PlayerFloorManager);
            game.Click(command);
            game.Run(0.2f);
        }

        /// <summary>From the start of the game to a stage on which 关羽 has 华雄 beside him and waits for his command.</summary>
        public (PlayerInfo Hero, PlayerInfo Enemy) FaceToFace(int rank = 3)
        {
            game.EnterAmongEquals();
            var battle = game.ShowStage(3, difficulty: 2, level: 12, rank);
            game.AwaitTurn();
            game.BringBeside(battle.Playerlist[1], battle.EnemyList[0]);
            return (battle.Playerlist[1], battle.EnemyList[0]);
        }

        /// <summary>Stands an enemy on a free tile beside a hero.</summary>
        public void BringBeside(PlayerInfo hero, PlayerInfo enemy)
        {
            enemy.RemovePlayer();
            game.View.Battle.Board.Around(hero.PlayerFloorManager, 1).Last(tile => !tile.Wall && tile.FloorState).AddPlayerInfo(enemy);
            game.View.field.FigureOf(enemy)!.sceneObject.position = game.View.field.PlaceOf(enemy.PlayerFloorManager);
        }
    }
}
