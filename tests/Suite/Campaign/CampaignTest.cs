/*
 * Opens a game at its main menu before each campaign test, closes it afterwards, and tells the
 * open screen by which of its buttons can be clicked.
 */
namespace Halvex.Tests;

/// <summary>A new player of Shu, in the main menu.</summary>
public abstract class CampaignTest : IDisposable
{
    protected readonly Playtest game = new();

    protected CampaignTest() => game.EnterMenu();

    protected HalvexManager Manager => game.Manager;
    protected HXDataRole Role => Manager.Role;
    protected LoadingManager Title => Manager.loadingManager;

    protected bool InPicker => game.CanClick("endless_btn");
    protected bool InMenu => game.CanClick("stage_btn");

    public void Dispose() => game.Dispose();
}
