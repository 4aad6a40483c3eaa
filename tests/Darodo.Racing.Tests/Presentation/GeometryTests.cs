/*
 * Checks the geometry helpers on figures small enough to work out by hand: finding a point in a
 * polygon, smoothing a line and roughening one.
 */
namespace Darodo.Racing.Tests.Presentation;

public class GeometryTests : GameTest
{
    /// <summary>
    /// An L with arms 1 wide. The point (2, 2) lies within its bounds but in the notch, so a mere
    /// bounds check would fail.
    /// </summary>
    static readonly Vector2[] Ell = Outline.Of(0, 0, 4, 0, 4, 1, 1, 1, 1, 4, 0, 4);

    [Theory]
    [InlineData(0.5f, 3, true)]
    [InlineData(3, 0.5f, true)]
    [InlineData(2, 2, false)]
    [InlineData(-1, 1, false)]
    public void A_point_is_found_in_a_polygon_that_runs_either_way(float x, float y, bool inside)
    {
        foreach (var polygon in new[] { Ell, [.. Ell.Reverse()] })
        {
            Assert.Equal(inside, PointDetection.pt_in_polygon(new(x, y), polygon));
            Assert.Equal(inside, PointDetection.pt_in_polygon2(new Vector2(x, y), polygon));
            // The flat overload looks at X and Z only: a point 50 above the polygon still counts
            // as inside.
            Assert.Equal(
                inside,
                PointDetection.pt_in_polygon2(new Vector3(x, 50, y), Outline.Level(polygon, 0))
            );
        }
    }

    [Fact]
    public void Four_points_are_smoothed_into_one_cubic_from_the_first_to_the_last()
    {
        Vector3[] control = [new(0, 0, 0), new(0, 8, 0), new(8, 8, 0), new(8, 0, 0)];

        // The middle point is the cubic at one half: x = (3 * 8 + 8) / 8 = 4 and y = (3 * 8 + 3 *
        // 8) / 8 = 6.
        Assert.Equal([control[0], new(4, 6, 0), control[3]], PolyLine.SmoothPolyLine(control, 3));
        Assert.Equal([control[0]], PolyLine.SmoothPolyLine(control, 1));
        // Three points are too few for a cubic, and the last one fills the whole result.
        Assert.Equal([control[2], control[2]], PolyLine.SmoothPolyLine(control[..3], 2));
        Assert.Empty(PolyLine.SmoothPolyLine(null, 5));
    }

    [Fact]
    public void A_rough_line_strays_only_between_its_ends()
    {
        var line = PolyLine.RoughPolyLine(new(1, 1, 1), new(1, 9, 1), 5, 0.5f, freeEnd: false);

        // The line comes back in its own space, starting at zero and running along Z: a length of
        // 8 in five points gives steps of 2.
        Assert.Equal([0f, 2, 4, 6, 8], line.Select(point => point.Z));
        Assert.Equal([Vector3.Zero, new(0, 0, 8)], [line[0], line[^1]]);
        // The lower bound makes sure that the inner points really do stray.
        Assert.All(line[1..^1], point => Assert.InRange(MathF.Abs(point.X), 1e-6f, 0.5f));
    }
}
