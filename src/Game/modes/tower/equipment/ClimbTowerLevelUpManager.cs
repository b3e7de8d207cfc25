namespace Halvex;

/// <summary>A slot's mastery in each kind of work: what it gives now, and what the next level will.</summary>
public class ClimbTowerLevelUpManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject CloseBtn;
    public Tabs tabs;
    public Text TitleText, BeforeText, NextText;
    public ValueChangePrefabManager[] valueChanges;

    PlayerClimbTowerEquipMasterInfo playerClimbTowerEquipMasterInfo;

    public void UpdateUI(int slot, ClimbEquipType work)
    {
        Show();
        playerClimbTowerEquipMasterInfo = Game.Collections.TowerEquipment.GetPlayerClimbTowerEquipMasterInfo(slot);
        tabs.Index = Array.IndexOf(TowerSmith.Works, work);
        UpdateValueChamgeUI();
    }

    protected override void OnCreate()
    {
        CloseBtn.OnClick(_ => Hide());
        tabs.Init(UpdateValueChamgeUI);
    }

    void UpdateValueChamgeUI()
    {
        var work = TowerSmith.Works[tabs.Index];
        var level = playerClimbTowerEquipMasterInfo.LevelOf(work);
        var now = Game.gamedata.getClimbTowerEquipPartAddInfo(level, (int)work);
        var next = level != 0 && now.nextlv == 0 ? now : Game.gamedata.getClimbTowerEquipPartAddInfo(Math.Max(1, now.nextlv), (int)work);
        (TitleText.text, BeforeText.text, NextText.text) = (next.name, now.desc != "" ? now.desc : "还没有入门", next.desc);

        (int Now, int Next, EquipPartType Part)[] stats =
        [
            (now.atk, next.atk, EquipPartType.Weapon), (now.intell, next.intell, EquipPartType.Jewelry), (now.hp, next.hp, EquipPartType.Armor),
            (now.def, next.def, EquipPartType.Helmet), (now.res, next.res, EquipPartType.Shoes),
        ];
        valueChanges.Fill(stats, (row, stat) => row.UpdateWeaponUI(stat.Now, stat.Next, (int)stat.Part, false));
    }
}
