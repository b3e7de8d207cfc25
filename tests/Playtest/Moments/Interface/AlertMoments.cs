/*
 * Brings up the game's messages and reward windows, partly by calls on the shared AlertManager and
 * partly by clicks, and takes a picture of each kind.
 */
namespace Halvex.Tests;

static class AlertMoments
{
    static AlertManager Alert => HalvexManager.instance.alertManager;

    [Moment]
    public static void Messages(Playtest game)
    {
        game.EnterMenu();
        Alert.ShowAlertType(RtAlertInfo.UnlockLimit);
        game.Picture("tip");
        game.Press(Key.Escape);

        game.Click("talent_btn");
        game.Click("slot_2");
        // Moves the choice within the question before the picture.
        game.Press(Key.Right);
        game.Picture("question");
    }

    [Moment]
    public static void Rewards(Playtest game)
    {
        game.EnterMenu();
        Alert.ShowAitemListDesc(ItemConfig.jwewlid, 20);
        game.Picture("one");
        Alert.ShowLateGoods([new(ItemConfig.silverid, 8888), new(ItemConfig.RecruitTicket, 1)]);
        game.Picture("late");

        // Fourteen goods with ids in steps of 4 and counts that grow fourfold: 1, 4, 16, up to
        // 67108864, so short and long numbers stand side by side.
        Alert.ShowAitemListDesc([.. Enumerable.Range(0, 14).Select(i => new PlayerItemInfo(30016 + 4 * i, 1 << 2 * i))]);
        game.Picture("many", settle: 3.5f);

        game.Click(game.Shown<EnchantPrefabInfo>().Last().Select);
        game.Picture("described");
    }
}
