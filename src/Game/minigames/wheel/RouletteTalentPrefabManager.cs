namespace Halvex;

/// <summary>A talent in its tree: bright when learnt, dim and priced when within reach, dark and locked beyond.</summary>
public class RouletteTalentPrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Box RouletteUp, RouletteLeft, RouletteRight;
    public EnchantPrefabInfo Icon;
    public SceneObject padlock, halo;

    public int talentid;

    public void UpdateUI(int id, bool unlocked, bool withinReach)
    {
        var talent = Game.gamedata.getRouleteTalentInfo(talentid = id);
        foreach (var (line, leads) in new[] { (RouletteUp, talent.up), (RouletteLeft, talent.left), (RouletteRight, talent.right) })
            (line.sceneObject.active, line.color) = (leads != 0, Palette.Get(withinReach ? "cinnabar" : "paper-edge"));

        Icon.UpdateTalentUI(id);
        Icon.EnchantIcon.color = unlocked ? Color.White : Palette.Get(withinReach ? "ash" : "ink-soft");
        Icon.Count.text = unlocked ? "" : $"{talent.point}点";
        (padlock.active, halo.active) = (!withinReach, unlocked);
    }
}
