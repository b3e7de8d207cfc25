namespace Halvex;

/// <summary>A piece that a hero could put on, the number of free pieces equal to it, and whether it beats the one that he wears.</summary>
public readonly record struct WardrobeOffer(EquipInfo Piece, int Count, bool IsBetter);

/// <summary>Finds what one hero could wear, and tells what is better than what he has on.</summary>
public sealed class Wardrobe(Holdings holdings, int playeruuid)
{
    /// <summary>The best first; but what others wear comes after all that lies free.</summary>
    public List<WardrobeOffer> OffersFor(EquipPartType part)
    {
        var backing = new Leader(holdings).BackingOf(playeruuid, citySlot: -1);
        var level = holdings.Heroes.LevelOf(backing.Hero);
        var worn = backing.Worn.ToLookup(piece => piece.part == (int)part);
        int FightValueWith(IEnumerable<EquipInfo> gear) => new HeroSheet(holdings.gamedata, backing with { Worn = [.. worn[false], .. gear] }, level).FightValue;

        var now = worn[true].Any() ? FightValueWith(worn[true]) : int.MaxValue;
        return
        [
            .. from piece in holdings.Collections.Equipment.GetEquipList()
               where piece.part == (int)part && piece.equipplayerid != playeruuid
               group piece by LikenessOf(piece) into alike
               let piece = alike.First()
               let value = FightValueWith([piece])
               orderby piece.equipplayerid != 0, value descending, piece.quality descending, piece.id
               select new WardrobeOffer(piece, alike.Count(), value > now),
        ];
    }

    // Free pieces are alike when all but their index is. The saved record compares far faster than the whole row.
    static PlayerEquipItemInfo LikenessOf(EquipInfo piece) =>
        new EquipTemplate(piece).GetPlayerEquipItemInfo() with { equipindex = piece.equipplayerid == 0 ? 0 : piece.equipindex };
}
