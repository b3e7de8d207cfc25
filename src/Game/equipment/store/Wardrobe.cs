namespace Halvex;

/// <summary>A piece that a hero could put on, the number of free pieces equal to it, and whether it beats the one that he wears.</summary>
public readonly record struct WardrobeOffer(EquipInfo Piece, int Count, bool IsBetter);

/// <summary>What another piece would change for a hero: his fight value, and of the effects that it doesn't count, how many grow and how many shrink.</summary>
public readonly record struct OutfitChange(int FightValue, int Grown, int Shrunk)
{
    public bool Gains => FightValue > 0 || Grown > Shrunk;
    public bool Loses => FightValue < 0 || Shrunk > 0;
}

/// <summary>Finds what one hero could wear, and tells what is better than what he has on.</summary>
public sealed class Wardrobe(Holdings holdings, int playeruuid)
{
    readonly HeroBacking backing = new Leader(holdings).BackingOf(playeruuid, citySlot: -1);

    /// <summary>The best first; but what others wear comes after all that lies free.</summary>
    public List<WardrobeOffer> OffersFor(EquipPartType part)
    {
        var worn = backing.Worn.LastOrDefault(piece => piece.part == (int)part);
        var now = worn.part != 0 ? WorthOfWearing(worn) : int.MaxValue;
        return
        [
            .. from piece in holdings.Collections.Equipment.GetEquipList()
               where piece.part == (int)part && piece.equipplayerid != playeruuid
               group piece by LikenessOf(piece) into alike
               let piece = alike.First()
               let value = WorthOfWearing(piece)
               orderby piece.equipplayerid != 0, value descending, piece.quality descending, piece.id
               select new WardrobeOffer(piece, alike.Count(), value > now),
        ];
    }

    /// <summary>What he would gain and lose if he wore the one and not the other.</summary>
    public OutfitChange Compare(EquipInfo piece, EquipInfo than)
    {
        var (now, then) = (UnseenWith(than), UnseenWith(piece));
        return new(WorthOfWearing(piece) - WorthOfWearing(than), Greater(then, now), Greater(now, then));

        static int Greater(Dictionary<int, int> effects, Dictionary<int, int> others) =>
            effects.Count(effect => effect.Value > others.GetValueOrDefault(effect.Key));
    }

    int WorthOfWearing(EquipInfo piece) => new HeroSheet(holdings.gamedata, Wearing(piece), holdings.Heroes.LevelOf(backing.Hero)).FightValue;

    Dictionary<int, int> UnseenWith(EquipInfo piece) => new WornEffects(holdings.gamedata, Wearing(piece).Worn).Unseen;

    // This piece in its place, and all else that he has on.
    HeroBacking Wearing(EquipInfo piece) => backing with { Worn = [.. backing.Worn.Where(other => other.part != piece.part), piece] };

    // Free pieces are alike when all but their index is. The saved record compares far faster than the whole row.
    static PlayerEquipItemInfo LikenessOf(EquipInfo piece) =>
        new EquipTemplate(piece).GetPlayerEquipItemInfo() with { equipindex = piece.equipplayerid == 0 ? 0 : piece.equipindex };
}
