namespace Halvex.Tests;

/// <summary>A new player in the menu, who has been given nothing.</summary>
public abstract class GearTest : IDisposable
{
    protected const int Silver = ItemConfig.silverid, Iron = ItemConfig.ForgeMaterial, Sword = 53011, Axe = 53007, Hoe = 53001;

    protected readonly Playtest game = new();

    protected GearTest() => game.EnterMenu();

    protected HalvexData Tables => game.Manager.gamedata;
    protected EquipStore Store => game.Manager.Collections.Equipment;
    protected HalvexPlayerManager Roster => game.Manager.playermanager;
    protected int Companion => Roster.GetPlayerUUIDList()[1];

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Taps each button, the topmost of its name.</summary>
    protected void Tap(params string[] buttons) => Array.ForEach(buttons, game.ClickTop);

    /// <summary>The same, and he means it where he is asked whether a better draw shall go.</summary>
    protected void Insist(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Tap(button);
            if (game.Sees("真要作废"))
                Tap("confirm_btn");
        }
    }

    /// <summary>The popup says this; it is closed again.</summary>
    protected void Told(RtAlertInfo alert)
    {
        Assert.True(game.SeesAlert(alert), $"{alert} is not among {string.Join(" | ", game.Texts)}");
        game.Press(Key.Escape);
    }

    /// <summary>The player holds exactly these amounts, written like "20090x16 20001x0".</summary>
    protected void Holds(string items) =>
        Assert.Equal(items, Setups.Items(items).Select(item => item with { itemcount = game.Held(item.itemid) }).AsText());
}
