namespace Halvex.Tests;

/// <summary>He has the furnace make finer scrolls of those that he holds in plenty.</summary>
public sealed class ScrollRounds : ICareerStep
{
    const int FurnaceLevel = 5, Plenty = 4;

    public void Take(Playtest game)
    {
        var items = game.Manager.Items;
        var spare = items.ChoiceItemList(AItem.ItemValueType.Enchant).FindAll(held => held.itemcount >= Plenty).ConvertAll(held => held.itemid);
        if (spare.Count == 0 || game.Manager.Role.level < FurnaceLevel)
            return;
        game.EnterByDrawer("decompose_btn");
        game.Click("change_btn");
        var furnace = game.Find<ComposeManager>();
        furnace.ComposeDropdown.value = 1;
        game.Frame();
        foreach (var cell in furnace.cells.Where(cell => cell.sceneObject.visible && spare.Contains(cell.Itemid)))
            game.Click(cell.Select);
        game.ClickTop("sublimation_btn");
        while (!game.CanClick("stage_btn"))
            game.Press(Key.Escape);
    }
}
