namespace Halvex;

/// <summary>What the player has collected besides heroes and items.</summary>
public sealed class Collections(HalvexManager game)
{
    public readonly EquipStore Equipment = new(game.gamedata, World.Preferences, part => game.mainCityManager.LotteryEquipSkillId(part));

    public void Init()
    {
        if (Equipment.InitEquipList() is > 0 and var melted)
            game.Items.AddItem(ItemIds.ForgeMaterial, melted);
    }
}
