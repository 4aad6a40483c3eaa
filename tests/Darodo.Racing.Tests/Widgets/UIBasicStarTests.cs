/*
 * Checks the geometry and colours that UIBasicStar produces for its simple, sliced and filled
 * types. A small subclass supplies a fixed border and collects the output of Fill in lists, which
 * the tests compare by area, centre, corner position and colour. The stars keep their default size
 * of 100 by 100 around zero, so a full one covers 10000.
 */
namespace Darodo.Racing.Tests.Widgets;

public class UIBasicStarTests : GameTest
{
    static Star Placed(Star star) => new Node("Star").Add(star);

    /// <summary>
    /// A quarter covers the upper left, or the upper right when inverted. An inverted horizontal
    /// fifth is a strip 20 wide on the right, centred at 40. An amount as small as 0.0005 gives no
    /// points, which is why the centre is checked only when there are some.
    /// </summary>
    [Theory]
    [InlineData(UIBasicStar.FillDirection.Radial360, 0.0005f, false, 0, 0, 0)]
    [InlineData(UIBasicStar.FillDirection.Radial360, 0.25f, false, 2500, -25, 25)]
    [InlineData(UIBasicStar.FillDirection.Radial360, 0.25f, true, 2500, 25, 25)]
    [InlineData(UIBasicStar.FillDirection.Radial360, 0.5f, false, 5000, -25, 0)]
    [InlineData(UIBasicStar.FillDirection.Horizontal, 0.2f, true, 2000, 40, 0)]
    [InlineData(UIBasicStar.FillDirection.Vertical, 0.2f, false, 2000, 0, -40)]
    public void A_fill_covers_its_share_on_its_side(
        UIBasicStar.FillDirection direction,
        float amount,
        bool invert,
        float area,
        float x,
        float y
    )
    {
        var (points, _) = Placed(
                new()
                {
                    type = UIBasicStar.Type.Filled,
                    fillDirection = direction,
                    fillAmount = amount,
                    invert = invert,
                }
            )
            .Quads();

        Assert.Equal(area, AreaOf(points), 1f);
        Assert.True(
            points.Count == 0
                || Vector3.Distance(new(x, y, 0), points.Aggregate(Vector3.Add) / points.Count) < 0.1f
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_radial_fill_grows_steadily_through_every_quadrant(bool invert)
    {
        var star = Placed(new() { type = UIBasicStar.Type.Filled, invert = invert });
        // Steps of 1/32 are exact in binary, so the sum meets 1 without drift. The tolerance of
        // 120 is less than half a step's area of 312.5, so a stalled or skipped step fails.
        for (star.fillAmount = 1 / 32f; star.fillAmount < 1; star.fillAmount += 1 / 32f)
            Assert.Equal(star.fillAmount * 10000, AreaOf(star.Quads().Points), 120f);
    }

    [Fact]
    public void Slices_keep_their_border_flip_with_the_picture_and_blend_the_corner_colours()
    {
        var star = Placed(
            new()
            {
                type = UIBasicStar.Type.Sliced,
                flip = UIBasicStar.Flip.Horizontally,
                centerType = UIBasicStar.AdvancedType.Invisible,
            }
        );
        star.SetGradient(Color.White, Color.Black);
        var (points, colors) = star.Quads();

        // The borders of 10 and 15 need 25, and the minimum comes out as 26. An invisible centre
        // leaves eight of the nine slices, with four points each.
        Assert.Equal((26, 8 * 4), (star.MinWidth, points.Count));
        // Flipping puts the border of 15 on the left, so the first slice's inner corner is at -50
        // + 15 = -35 and -50 + 20 = -30. That is 0.2 of the way up from black to white.
        Assert.Equal(new(-35, -30, 0), points[2]);
        Assert.Equal(0.2f, colors[2].R, 0.005f);
    }

    [Fact]
    public void A_simple_quad_has_its_corner_colours_only_in_gradient_mode()
    {
        var star = Placed(new() { Color = Color.Red, BottomLeftColor = Color.Blue });
        Assert.All(star.Quads().Colors, color => Assert.Equal(Color.Red, color));
        star.SetGradient(Color.White, Color.Black);
        // The corners run from bottom left through top left and top right to bottom right.
        Assert.Equal([Color.Black, Color.White, Color.White, Color.Black], star.Quads().Colors);
    }

    /// <summary>
    /// Half the cross product of a quad's diagonals is its area, even if two corners coincide.
    /// Lengths ignore the winding, and the points must come in fours.
    /// </summary>
    static float AreaOf(List<Vector3> points) =>
        points.Chunk(4).Sum(p => Vector3.Cross(p[2] - p[0], p[3] - p[1]).Length() / 2);

    sealed class Star : UIBasicStar
    {
        public override Edges border => new(10, 20, 15, 20);

        public (List<Vector3> Points, List<Color> Colors) Quads()
        {
            (List<Vector3> Points, List<Color> Colors) quads = ([], []);
            // Fill adds to the lists it is given, so they are new for each call. The second list
            // is not needed here and is dropped.
            Fill(quads.Points, [], quads.Colors, new Edges(0, 0, 1, 1), new Edges(0.2f, 0.2f, 0.8f, 0.8f));
            return quads;
        }
    }
}
