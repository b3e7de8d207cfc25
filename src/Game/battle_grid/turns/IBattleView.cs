namespace Halvex;

/// <summary>Shows a grid battle and sets its pace: nothing more is reported, and nothing more happens, while it is busy.</summary>
public interface IBattleView
{
    /// <summary>Asked every frame. Menus and the choice of a profession don't count: the rules wait for those by themselves.</summary>
    bool IsBusy { get; }

    /// <summary>The board is laid and the units stand.</summary>
    void Open(Battle battle);

    void Play(BattleReport report);

    /// <summary>The battle is over, perhaps in the middle of a report: whatever still runs must stop.</summary>
    void Close();
}
