namespace Halvex.Tests;

/// <summary>He has the furnace make finer scrolls and souls of those that he holds in plenty.</summary>
public sealed class ScrollRounds : ICareerStep
{
    const int FurnaceLevel = 5, Plenty = 4;

    public void Take(Playtest game)
    {
        var tables = game.Manager.gamedata;
        var spare = game.Manager.Items.ChoiceElevationList()
            .FindAll(held => tables.getItemComposeInfo(held.GetItemID()).itemid == held.GetItemID() && held.GetItemCount() - WantedFor(held.GetItemID()) >= Plenty)
            .ConvertAll(held => held.GetItemID());
        if (spare.Count == 0 || game.Manager.Role.level < FurnaceLevel)
            return;
        game.EnterByDrawer("decompose_btn");
        game.Click("change_btn");
        var furnace = game.Find<ComposeManager>();
        furnace.ComposeDropdown.value = 1;
        game.Frame();
        for (var page = 0; page < furnace.pager.Pages; page++, game.Click(furnace.pager.next.sceneObject))
        {
            foreach (var cell in furnace.cells.Where(cell => cell.sceneObject.visible && spare.Contains(cell.Itemid)).ToList())
                game.Click(cell.Select);
        }
        game.ClickTop("sublimation_btn");
        while (!game.CanClick("stage_btn"))
            game.Press(Key.Escape);

        // Every star that his team's gear still lacks takes a soul of its kind.
        int WantedFor(int soul) => GearRounds.Gear.Sum(piece => Enumerable.Range(piece.star, Breaking.TopStar - piece.star)
            .Count(star => new Breaking(tables).CostOf(piece with { star = star }).Items.Exists(cost => cost.itemid == soul)));
    }
}
