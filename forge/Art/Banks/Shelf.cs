using Halvex.Forge.Art.Atlas;

namespace Halvex.Forge.Art.Banks;

/// <summary>All banks of the game.</summary>
static class Shelf
{
    public static IEnumerable<Bank> All(Kit kit) =>
    [
        PeopleBanks.Head(kit), PeopleBanks.Skin(kit), PeopleBanks.Idle(kit),
        ItemBanks.Item(kit), ItemBanks.Equip(kit), ItemBanks.Cards(kit),
        PlayBanks.Skill(kit), PlayBanks.Player(kit), PlayBanks.Floor(), PlayBanks.Pet(),
        PictureBanks.MainUI(kit), PictureBanks.Interface(kit),
    ];

    public static void Write(Kit kit, string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var bank in All(kit)) bank.Update(folder);
    }
}
