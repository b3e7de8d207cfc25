namespace Halvex.Workshop;

/// <summary>Shows the prototype's save: the money, the goods in stock, and any trouble with its file.</summary>
public class Stock : Component
{
    // Bound by name from the document in assets/scenes.
    public Text money, trouble;
    public Image[] icons;
    public Text[] counts;

    /// <summary>Of the items from 1 on.</summary>
    public Sprite[] pictures;

    protected override void OnFrame()
    {
        var gamedata = GameManager.instance.gamedata;
        (money.text, trouble.text) = ($"{gamedata.playerMoney}", gamedata.Trouble);
        foreach (var (index, icon) in icons.Index())
        {
            var count = gamedata.listitem.GetValueOrDefault(index + 1).count;
            (icon.sprite, icon.sceneObject.alpha, counts[index].text) = (pictures[index], count > 0 ? 1 : 0.3f, $"{count}");
        }
    }

    protected override void OnCreate() => OnFrame();
}
