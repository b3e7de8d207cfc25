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

    /// <summary>Those in the data folder; null when it has none.</summary>
    /// <exception cref="JsonException">The file lacks something, names something that there isn't, or is no JSON. The message names it and the mistake.</exception>
    public static Rewards? LoadOwn(string? dataFolder)
    {
        var file = Path.Combine(dataFolder ?? "", Name);
        if (dataFolder == null || !File.Exists(file))
            return null;

        try
        {
            // A file that doesn't name the prizes of the abyss pays those that the game promises.
            var own = Read(File.OpenRead(file));
            return own.AbyssRanks != null ? own : own with { AbyssRanks = LoadBuiltIn().AbyssRanks };
        }
        catch (JsonException error)
        {
            throw new JsonException($"{file}: {error.Message}", error);
        }
    }

    public static Rewards LoadBuiltIn() => Read(typeof(Rewards).Assembly.GetManifestResourceStream(Name)!);

    static Rewards Read(Stream file)
    {
        var strict = new JsonSerializerOptions(JsonSerializerDefaults.Web)
        {
            RespectNullableAnnotations = true,
            RespectRequiredConstructorParameters = true,
            UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        };
        using (file)
            return JsonSerializer.Deserialize<Rewards>(file, strict) ?? throw new JsonException("It is empty.");
    }
}
