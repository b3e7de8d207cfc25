namespace Halvex.Tests;

/// <summary>The ways into the tower and the abyss, and a team to take there.</summary>
public static class TowerSteps
{
    /// <summary>The three brothers, and three more of Shu.</summary>
    static readonly int[] Company = [3, 4, 5, 6, 7, 8];

    extension(Playtest game)
    {
        public ClimbTowerManager Tower => game.Manager.Menu.climbTowerManager;
        public AbyssManager Abyss => game.Manager.Menu.abyssManager;
        public TowerEquipStore TowerGear => game.Manager.Collections.TowerEquipment;

        /// <summary>A leader for whom both are open, with six heroes of that level in the tower's team.</summary>
        public void MusterForTower(int level, int cleared = 0)
        {
            game.ReachLevel(20);
            var team = new TowerTeam([]);
            foreach (var hero in Company)
                team.AddPlayerInfo(game.Shape(hero, it => it with { level = level, star = 1 + level / 10 }).uuid);
            game.Tower.SetPlayerClimbTowerHeroInfoList(team);
            game.Tower.Progress.SetFloor(cleared);
        }

        /// <summary>From the main menu to the dialog of the next floor.</summary>
        public void OpenFloor() => game.Follow("stage_btn", "climbtower_btn", "fight_btn");

        /// <summary>Lets the heroes fight by themselves until the abyss shows again.</summary>
        public void FightInAbyss()
        {
            (HalvexGameSettingInfo.auto, HalvexGameSettingInfo.speed) = (true, 4);
            game.Follow("fight_btn");
            game.RunUntil(() => game.Abyss.sceneObject.visible, seconds: 1800);
        }
    }
}
