namespace Halvex.Tests;

public class MomentTests
{
    public static TheoryData<string> Names => [.. Moment.All.Select(moment => moment.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Plays_without_an_error_or_a_flaw(string name)
    {
        using var game = new Playtest();
        Moment.All.Single(moment => moment.Name == name).Steps(game);
    }
}
