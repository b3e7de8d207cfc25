using System.Text.Json;
using System.Text.Json.Serialization;
using Halvex.Net;

namespace Halvex.Backend;

sealed record Goods(int itemid, int count)
{
    public QNDLL.ItemInfo ToItem() => new(itemid, count, 0, 0);
}

/// <summary>Goods for the auction, with their first price and the highest that a bid can reach, in gold.</summary>
sealed record Lot(int itemid, int count, int biddingmin, int biddingmax);

sealed record GiftCode(int keyid, string code, Goods[] list);

/// <summary>What a day in the abyss pays for the places down to this one.</summary>
sealed record RankPrize(int lastPlace, Goods[] list);

/// <summary>What the backend hands out and puts up for auction. A Rewards.json in its data folder replaces the one built in.</summary>
sealed record Rewards(Goods[] Welcome, Goods[] RaceWon, Goods[] RaceLost, Lot[] Lots, GiftCode[] GiftCodes, RankPrize[]? AbyssRanks = null)
{
    const string Name = "Rewards.json";

    /// <exception cref="JsonException">The file lacks something, names something that there isn't, or is no JSON.</exception>
    public static Rewards Load(string? dataFolder)
    {
        var own = dataFolder == null ? null : Path.Combine(dataFolder, Name);
        using var file = File.Exists(own) ? File.OpenRead(own) : typeof(Rewards).Assembly.GetManifestResourceStream(Name)!;
        var strict = new JsonSerializerOptions(JsonSerializerDefaults.Web)
        {
            RespectNullableAnnotations = true,
            RespectRequiredConstructorParameters = true,
            UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        };
        var rewards = JsonSerializer.Deserialize<Rewards>(file, strict) ?? throw new JsonException($"{Name} is empty.");

        // A file that doesn't name the prizes of the abyss pays those that the game promises.
        return rewards.AbyssRanks != null ? rewards : rewards with { AbyssRanks = Load(null).AbyssRanks };
    }
}
