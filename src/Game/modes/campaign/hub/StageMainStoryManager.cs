/*
 * Leads from the hub into a chapter. Show fills a card for each id of the group table, and a tap
 * hands the card's grouptype to OpenChapter. The buttons are told apart by widget name, and
 * several of them steer the map and sweep panels, whose state lives in the other half of the class
 * and is set up by InitMap.
 */
namespace Halvex;

/// <summary>The hub's page of the campaign: a card for each faction's chapter.</summary>
public partial class StageMainStoryManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes;
    public StageSelectPrefabInfo[] StageSelectPrefabs;
    public SceneObject TipPlane, flagHint;
    public Text TipTitle, TipDesc;

    public override void Show()
    {
        base.Show();
        Planes.ShowOnly(0);
        (TipPlane.active, flagHint.active) = (false, Chapter.All.Any(chapter => !Game.Factions.CheckGroup(chapter.Group)));
        StageSelectPrefabs.Fill(Game.gamedata.getGroupSelectInfoIds(), (card, id) => card.UpdateUI(Game.gamedata.getGroupSelectInfo(id)));
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        StageSelectPrefabs.Select(card => card.sceneObject).OnClick(OnStageSelectClick);
        InitMap();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Game.Menu.stageManager.Show(); break;
            // The group is the last character of the name, so "tips_btn_3" gives '3' - '0' = 3.
            // This holds only for single digits.
            case "tips_btn_1" or "tips_btn_2" or "tips_btn_3" or "tips_btn_4": OpenTips(widget.name[^1] - '0'); break;
            case "tipsclose_btn": TipPlane.active = false; break;
            case "stageclose_btn": Planes.ShowOnly(0); break;
            case "cleanbg_btn" or "cancel_btn": CleanInfo.active = false; break;
            case "stagecolider_btn" or "closestageinfo_btn": StageInfo.active = false; break;
            case "next_btn": IndexChange(Forward); break;
            case "previous_btn": IndexChange(Back); break;
        }
    }

    void OnStageSelectClick(SceneObject card)
    {
        // The page gives way only if OpenChapter returns true; otherwise it stays up for another
        // choice.
        if (Game.loadingManager.OpenChapter(new(card.Get<StageSelectPrefabInfo>().grouptype)))
            Hide();
    }

    void OpenTips(int group)
    {
        var faction = Game.gamedata.getGroupSelectInfo(group);
        (TipPlane.active, TipTitle.text, TipDesc.text) = (true, faction.groupname, faction.desc);
    }
}
