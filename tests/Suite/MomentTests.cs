namespace Halvex.Tests;

/// <summary>Each area's tests play the moments in the folder of that name.</summary>
public class MomentTests
{
    public static TheoryData<string> Names =>
        [.. Moment.All.Where(moment => typeof(MomentTests).Assembly.GetName().Name == $"Halvex.{moment.Area}Tests").Select(moment => moment.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Plays_without_an_error_or_a_flaw(string name)
    {
        using var game = new Playtest();
        Moment.All.Single(moment => moment.Name == name).Steps(game);
    }
}
