namespace Halvex;

/// <summary>A piece that a hero could put on, the number of free pieces equal to it, and whether it beats the one that he wears.</summary>
public readonly record struct WardrobeOffer(EquipInfo Piece, int Count, bool IsBetter);

/// <summary>What gear makes of a hero, or by how much a change of it would: his fight value, and the effects that it doesn't count.</summary>
public readonly record struct OutfitWorth(int FightValue, int Effects)
{
    public bool Gains => FightValue > 0 || Effects > 0;
    public bool Loses => FightValue < 0 || Effects < 0;

    public static OutfitWorth operator -(OutfitWorth a, OutfitWorth b) => new(a.FightValue - b.FightValue, a.Effects - b.Effects);
}

/// <summary>Finds what one hero could wear, and tells what is better than what he has on.</summary>
public sealed class Wardrobe(Holdings holdings, int playeruuid)
{
    readonly HeroBacking backing = new Leader(holdings).BackingOf(playeruuid, citySlot: -1);

    /// <summary>The best first; but what others wear comes after all that lies free.</summary>
    public List<WardrobeOffer> OffersFor(EquipPartType part)
    {
        var worn = backing.Worn.LastOrDefault(piece => piece.part == (int)part);
        var now = worn.part != 0 ? WorthOfWearing(worn).FightValue : int.MaxValue;
        return
        [
            .. from piece in holdings.Collections.Equipment.GetEquipList()
               where piece.part == (int)part && piece.equipplayerid != playeruuid
               group piece by LikenessOf(piece) into alike
               let piece = alike.First()
               let value = WorthOfWearing(piece).FightValue
               orderby piece.equipplayerid != 0, value descending, piece.quality descending, piece.id
               select new WardrobeOffer(piece, alike.Count(), value > now),
        ];
    }

    /// <summary>The hero with this piece in its place, and all else that he wears.</summary>
    public OutfitWorth WorthOfWearing(EquipInfo piece)
    {
        var outfit = backing with { Worn = [.. backing.Worn.Where(other => other.part != piece.part), piece] };
        var sheet = new HeroSheet(holdings.gamedata, outfit, holdings.Heroes.LevelOf(backing.Hero));
        return new(sheet.FightValue, new WornEffects(holdings.gamedata, outfit.Worn).UnseenCount);
    }

    // Free pieces are alike when all but their index is. The saved record compares far faster than the whole row.
    static PlayerEquipItemInfo LikenessOf(EquipInfo piece) =>
        new EquipTemplate(piece).GetPlayerEquipItemInfo() with { equipindex = piece.equipplayerid == 0 ? 0 : piece.equipindex };
}
