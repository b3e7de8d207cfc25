using Halvex.Desktop;
using Xna = Microsoft.Xna.Framework;

namespace Halvex.Tests;

/// <summary>Whether a picture looks like the last one, and needs no painting.</summary>
public class QuadListTests
{
    [Theory]
    [InlineData(0, 0, 0, 0, 0f)]
    [InlineData(0.3f, 0, 0, 0, 0.3f)]                       // a cloud drifts
    [InlineData(0, 8, 0, 0, 0.5f)]                          // a text fades
    [InlineData(0, 0, 0.1f, 0, float.PositiveInfinity)]     // a figure's next frame
    [InlineData(0, 0, 0, 1, float.PositiveInfinity)]        // something appears
    public void Way_since_the_last_picture(float move, byte fade, float turnedPage, int more, float expected) =>
        Assert.Equal(expected, Picture(move, fade, turnedPage, 2 + more).WayFrom(Picture(0, 0, 0, 2)), 0.001f);

    // Only the last quad differs.
    static QuadList Picture(float move, byte fade, float turnedPage, int quads)
    {
        var picture = new QuadList();
        for (var quad = 1; quad <= quads; quad++)
        {
            picture.BeginQuad(default);
            var isLast = quad == quads ? 1 : 0;
            for (var corner = 0; corner < 4; corner++)
                picture.Add(new(new(corner + isLast * move, quad, 0), new Xna.Color(200 - isLast * fade, 200, 200), new(isLast * turnedPage, 0)));
        }
        return picture;
    }
}
