using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Terrain;

namespace Halvex.Forge.Art.Banks;

/// <summary>All banks of the game.</summary>
static class Shelf
{
    public static IEnumerable<Bank> All(Kit kit) =>
    [
        PeopleBanks.Head(kit), PeopleBanks.Skin(kit), PeopleBanks.Idle(kit), PeopleBanks.Actor(kit),
        ItemBanks.Item(kit), ItemBanks.Equip(kit), ItemBanks.Cards(kit),
        PlayBanks.Skill(kit), PlayBanks.Player(kit), PlayBanks.Floor(), BattleGround.Bank(), PlayBanks.Pet(kit),
        PictureBanks.MainUI(kit), PictureBanks.Interface(kit), CampaignPictures.Bank(kit), MarketPictures.Market(kit),
        TradePictures.Bank(kit), TowerPictures.Bank(kit), WorkshopPictures.Shop(kit),
        MinigamePictures.Bank(kit),
    ];

    /// <summary>Brings the folder up to date. As long as nothing that the forge reads has changed, no bank is even sketched.</summary>
    public static void Update(string folder)
    {
        var files = Directory.GetFiles(Folders.Fonts).Order().Append(typeof(Shelf).Assembly.Location);
        var rows = Table.Names.SelectMany(Table.Read).Select(row => row.ToString());
        var fingerprint = Fingerprint.Of([.. files.Select(file => Fingerprint.Of(File.ReadAllBytes(file))), .. rows]);
        Fingerprint.Renew(Path.Combine(folder, "all.fingerprint"), fingerprint, ["*.json", "*.page"], () =>
        {
            foreach (var bank in All(new Kit())) bank.Update(folder);
        });
    }
}
