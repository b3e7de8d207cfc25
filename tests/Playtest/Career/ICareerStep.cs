namespace Halvex.Tests;

/// <summary>What a sensible player does with one feature on a visit, by clicks and with nothing but what he has earned.</summary>
public interface ICareerStep
{
    /// <summary>Begins and ends in the main menu, with nothing open. It does nothing when the feature has nothing to offer.</summary>
    void Take(Playtest game);

    /// <summary>The doors of the menu and of the stage hub whose red dots lead to it.</summary>
    string[] Doors => [];
}
