namespace Halvex;

/// <summary>A faction's card: the door to its chapter, locked until the player has once chosen that faction.</summary>
public class StageSelectPrefabInfo : Component
{
    // Bound by name from the document in assets/scenes.
    public Text Name, Progress;
    public Bar ProgressBar;
    public SceneObject Lock;

    public int grouptype;

    /// <summary>1 = locked.</summary>
    public int locktype;

    static HalvexManager Game => HalvexManager.instance;

    public void UpdateUI(GroupSelectInfo faction)
    {
        var (chapter, open) = (new Chapter(faction.grouptype), Game.Factions.CheckGroup(faction.grouptype));
        (grouptype, locktype) = (faction.grouptype, open ? 0 : 1);
        Name.text = faction.name;
        (Lock.active, ProgressBar.sceneObject.active) = (!open, open);

        var picture = sceneObject.Get<Image>();
        (picture.sprite, picture.color) = (Game.gameresource.Campaign.LoadImage($"faction_{grouptype}"), open ? Color.White : Palette.Get("ash"));
        sceneObject.Get<Button>().keys = chapter == Game.Factions.Chapter ? [Key.Enter] : [];

        var (stars, all) = (chapter.Stages.Sum(stage => Game.loadingManager.halvexGameProgess.GetDifficultyType(stage).hardtype), Chapter.Length * OpenStages.AllWon);
        (ProgressBar.value, Progress.text) = ((float)stars / all, $"{stars}/{all}");
    }
}
