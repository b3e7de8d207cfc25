namespace Halvex;

/// <summary>A faction's city gate, with its first heroes standing before it.</summary>
public class CitySquare : Component
{
    const float BreathPeriod = 0.28f;

    // Bound by name from the document in assets/scenes.
    public Image city;
    public Text board;
    public Flipbook[] heroes;

    static HalvexManager Game => HalvexManager.instance;

    /// <summary>Shows the player's own faction.</summary>
    public void Refresh() => Show(Math.Max(1, Game.Factions.playergroup));

    public void Show(int group)
    {
        var faction = Game.gamedata.getGroupSelectInfo(group);
        city.sprite = Game.gameresource.MainUI.LoadImage($"city_{group}");
        board.text = faction.groupname;

        var ids = Game.Factions.HeroesOf(group);
        foreach (var (index, figure) in heroes.Index())
        {
            figure.sceneObject.active = index < ids.Length;
            // Each has a pace of his own, so that they don't breathe in step.
            if (index < ids.Length)
                figure.Play(Look.Idle(ids[index], Game.playermanager.getPlayerInfoForHeroID(ids[index]).useskin), BreathPeriod + 0.02f * index);
        }
    }
}
