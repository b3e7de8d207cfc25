namespace Halvex;

/// <summary>A glimpse of a stage: its place, and the first two who speak in its story.</summary>
public class StageBanner : Component
{
    // Bound by name from the document in assets/scenes.
    public Image Place;
    public Image[] Speakers;
    public Text Caption;

    static HalvexData Tables => HalvexManager.instance.gamedata;

    public void Show(int stage, int heroes)
    {
        Place.sprite = StoryPlace.Of(stage);
        Caption.text = $"第{Tables.getMapBaseinfo(stage).showmapid}关 · 上阵{heroes}人";
        int[] talkers = [.. Tables.getStoryBaseinfo(stage).Values.Select(line => line.talker).Where(talker => talker > 0).Distinct()];
        Speakers.Fill(talkers, (figure, hero) => figure.sprite = Look.Actor(hero).FirstOrDefault());
    }
}
