/*
 * Puts a sign at each pose the track lists in its places. The two meshes are made once and shared
 * by all signs, while each call of Build paints one chevron texture in the track's style and makes
 * two materials from it, one for each way to point. A sign wears the material that suits its bend,
 * and its direction component is handed both, with the wrong-way one as the reverse.
 */
namespace Darodo.Content;

/// <summary>Lit chevron boards on posts, round the outside of each tight bend.</summary>
static class TurnSigns
{
    const float Width = 3.6f;
    const float Height = 1.6f;

    /// <summary>
    /// The frame is 0.14 deep, so its front lies at -0.07. At -0.1 the picture clears it and the
    /// two don't flicker through each other.
    /// </summary>
    static readonly Mesh Face = Shapes.Quad(Width, Height).Moved(0, 0, -0.1f).ToMesh("Turn sign");
    /// <summary>
    /// The post runs from 0.7 above the board's centre to 2.5 below it, so a pose gives the centre
    /// of the board and not its foot.
    /// </summary>
    static readonly Mesh Frame = new Shape(
        Shapes.BevelledBox(Width + 0.2f, Height + 0.2f, 0.14f, 0.04f),
        Shapes.Box(0.14f, 3.2f, 0.14f).Moved(Width * 0.33f, -0.9f, 0.14f).Mirrored()
    )
        .Painted(Color.Hex(0x55595f))
        .ToMesh("Turn sign frame");

    public static void Build(Track track, Node parent)
    {
        var right = new Material(Shader.Unlit, "Turn right") { Texture = Chevrons(PlaceStyle.Of(track)) };
        // Scale -1 and offset 1 turn u into 1 - u, so the same picture is read backwards and no
        // second one is painted.
        var left = right.Clone("Turn left");
        (left.TextureScale, left.TextureOffset) = (new(-1, 1), new(1, 0));

        var signs = parent.AddChild("Turn signs");
        foreach (var (pose, pointsRight) in track.Places.TurnSigns)
        {
            var (direct, reverse) = pointsRight ? (right, left) : (left, right);
            var sign = pose.Put(signs.AddChild("Turn sign"))
                .With(
                    new DrawnMesh(Face, direct),
                    new TurnArrowFixDirection { turnArrowDirect = direct, turnArrowReverse = reverse }
                );
            sign.AddChild("Frame").Add(new DrawnMesh(Frame, PropLooks.Metal));
        }
        signs.SetLayerInTree(Layers.SmallProps);
    }

    static Texture Chevrons(PlaceStyle style)
    {
        var board = new Painting(128, 64, style.SignBoard);
        // Three chevrons, from 0.07, 0.36 and 0.65. The last tip ends at 0.93, which leaves equal
        // margins for the mirrored board.
        for (float u = 0.07f; u < 0.7f; u += 0.29f)
            board.Polygon(
                Outline.Of(
                    u,
                    0.1f,
                    u + 0.13f,
                    0.1f,
                    u + 0.28f,
                    0.5f,
                    u + 0.13f,
                    0.9f,
                    u,
                    0.9f,
                    u + 0.15f,
                    0.5f
                ),
                style.SignArrow
            );
        return board.Mottle(0.08f).Shade((_, v) => 0.8f + 0.2f * v).ToTexture("Chevrons");
    }
}
