namespace Halvex;

/// <summary>Names the stages that drop a hero's fragments, and leads there.</summary>
public class StageLinks : Component
{
    // Bound by name from the document in assets/scenes.
    public Button[] links;
    public Text[] names;
    public Text caption;

    static HalvexManager Game => HalvexManager.instance;

    /// <param name="heroid">Whose fragments are wanted.</param>
    /// <param name="most">For how many stages there is room.</param>
    public void Show(int heroid, int most = 3)
    {
        int[] stages = [.. Game.loadingManager.halvexGameProgess.HardList.ThatDrop(heroid, Game.Holdings.Lottery).Take(most)];
        caption.text = heroid == Collections.LeaderHeroId ? "哪一关都可能捡到这份残卷。" : stages is [] ? "关卡里没有这份残卷，招贤遇得到。" : "出自";
        links.Fill(stages, (link, stage) => link.onClick = () => Game.loadingManager.OpenStage(stage));
        names.Fill(stages, (name, stage) => name.text = Game.gamedata.getMapBaseinfo(stage).name);
    }
}
