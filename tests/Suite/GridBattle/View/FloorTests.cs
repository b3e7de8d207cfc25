namespace Halvex.Tests;

public class FloorTests
{
    const int Squares = 240, Columns = 16, Rows = 5;

    [Fact]
    public void Any_squares_side_by_side_find_their_pictures()
    {
        var chance = new Chance(seed: 1);
        for (var map = 0; map < 200; map++)
        {
            var cells = from x in Enumerable.Range(0, Columns)
                        from y in Enumerable.Range(0, Rows)
                        select new MapInfo { X = x, Y = y, index = chance.Range(0, Squares) };

            _ = new StageFloor(new(Columns, Rows, cells, _ => false));
        }
    }

    [Theory]
    [InlineData(5, Terrain.Track)]    // a track that leads up
    [InlineData(14, Terrain.Ground)]  // one that only crosses
    [InlineData(37, Terrain.BridgeDown)]
    [InlineData(36, Terrain.Water)]
    [InlineData(47, Terrain.Ground)]
    public void Ways_go_on_into_the_wood(int square, Terrain expected)
    {
        var land = new StageLand(new(1, 1, [new() { index = square }], _ => false));

        Assert.Equal(expected, land.At(0, 1));
    }
}
