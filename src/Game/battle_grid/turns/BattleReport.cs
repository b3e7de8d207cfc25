using TurnState = Halvex.HalvexManager.TurnState;

namespace Halvex;

/// <summary>
/// Something that has happened in a grid battle. The rules settle a whole action at once, so the units are already as it leaves them
/// while its reports are shown: places and life are to be taken from the reports, until <see cref="ActionEnded"/>.
/// </summary>
public abstract record BattleReport
{
    /// <summary>The banner of a phase, whose units are ready again. That of the friends has one only if there are any.</summary>
    public sealed record PhaseBegan(TurnState Phase, int Turn) : BattleReport;

    /// <summary>A reinforcement of the endless battle.</summary>
    public sealed record Joined(PlayerInfo Unit) : BattleReport;

    /// <summary>The way begins with the first step and ends where the unit now stands.</summary>
    public sealed record Moved(PlayerInfo Unit, IReadOnlyList<FloorManager> Way) : BattleReport;

    /// <summary>Anger or soul breaks out: the portrait with the name of this skill. The cast follows.</summary>
    public sealed record Burst(PlayerInfo Unit, Skill Skill) : BattleReport;

    /// <summary>A skill is aimed at a tile and lands on <paramref name="Tiles"/>. What it does follows as <see cref="Hits"/>.</summary>
    public sealed record Cast(PlayerInfo Caster, Skill Skill, FloorManager Aim, IReadOnlyList<FloorManager> Tiles) : BattleReport
    {
        /// <summary>Set for the attacks that the close-up shows, if it is switched on.</summary>
        public CloseUp? CloseUp { get; internal set; }
    }

    /// <summary>A comrade steps in: what is aimed at the unit lands on him.</summary>
    public sealed record Shielded(PlayerInfo Unit, PlayerInfo Protector) : BattleReport;

    /// <summary>The numbers of one cast, rest or recovery, in order. A unit may have several.</summary>
    public sealed record Hits(IReadOnlyList<ShowHpInfo> Changes) : BattleReport;

    /// <summary>The unit has left the board, and the player has got its coins and kill points.</summary>
    public sealed record Fell(PlayerInfo Unit, int Silver, int Gold) : BattleReport;

    /// <summary>The battle stands until <see cref="Promotions.SelectPro"/>, or until automatic play is switched on and chooses.</summary>
    public sealed record PromotionOffered(PlayerInfo Unit, IReadOnlyList<int> Professions) : BattleReport;

    public sealed record Promoted(PlayerInfo Unit, bool ByHand) : BattleReport;

    /// <summary>Picture and units agree again. Poison, anger, frost and who has acted change without a report of their own.</summary>
    public sealed record ActionEnded(PlayerInfo Unit) : BattleReport;

    /// <summary>The tiles' lights have changed.</summary>
    public sealed record Marked : BattleReport;
}

/// <summary>A change of life, negative for damage, and what the unit has after it. It may be critical, or a miss.</summary>
public readonly record struct ShowHpInfo(PlayerInfo player, int losthp, int Life, bool tectype = false, bool misstype = false);

public sealed record CloseUp(PlayerInfo Defender, int Damage);
