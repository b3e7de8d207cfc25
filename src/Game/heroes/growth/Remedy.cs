using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The nearest step that makes a beaten team stronger, and that the player can afford at once.</summary>
public sealed class Remedy(Holdings holdings)
{
    public enum Kind { None, Books, Star, Iron }

    /// <summary>Who takes the step; of iron, with which piece.</summary>
    public readonly record struct Step(Kind Kind, Hero Hero, EquipInfo Piece);

    public Step For(IEnumerable<Hero> team)
    {
        List<Hero> heroes = [.. team.OrderBy(holdings.Heroes.LevelOf)];
        if (heroes.Find(holdings.Heroes.CanLevelUp) is { InfoId: not 0 } reader)
            return new(Kind.Books, reader, default);
        if (heroes.Find(hero => holdings.Heroes.Album.CheckBrokenCount(hero.InfoId)) is { InfoId: not 0 } star)
            return new(Kind.Star, star, default);

        var pieces = from hero in heroes
                     from slot in hero.equiplist
                     let piece = holdings.Collections.Equipment.PieceOf(slot)
                     where piece.equipindex != 0 && CanStrengthen(piece)
                     select new Step(Kind.Iron, hero, piece);
        return pieces.FirstOrDefault();
    }

    bool CanStrengthen(EquipInfo piece) =>
        new Strengthening(holdings).Plan(piece) is var plan && plan.Result.level > piece.level && holdings.Affords(Price.Silver(plan.Silver));
}
