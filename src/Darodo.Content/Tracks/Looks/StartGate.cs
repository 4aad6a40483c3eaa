/*
 * Models the gate that spans the road at distance 0 of the lap, and the screen that covers its
 * boards. Build reads the wall's distance there and fits the legs and beam to it, while the middle
 * block keeps a fixed width. Frame joins the painted steelwork, and AddScreen hangs the screen on
 * a node of its own. Parts are shaped once, then mirrored or turned half round for the other side
 * or face. Flat layers lie only centimetres apart, so a small shift in depth can bury one.
 */
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>The gantry over the lap line, with the screen that announces the finish.</summary>
static class StartGate
{
    const float BeamHeight = 8.5f;

    /// <summary>
    /// The place in this list is the text's row on the sheet, which PaintTexts divides by four, so
    /// a fifth text would fall off it.
    /// </summary>
    static readonly string[] ScreenTexts = ["START", "FINISH", "HURRY UP", "LAST LAP"];

    static readonly Lazy<Texture> Texts = new(PaintTexts);
    /// <summary>
    /// Light where u and v lie in like halves: (0.25, 0.25) is light and (0.75, 0.25) is dark.
    /// </summary>
    static readonly Lazy<Texture> Chequers = new(() =>
        Texture.Paint(32, 32, (u, v) => Color.White.Shaded(u < 0.5f == v < 0.5f ? 0.95f : 0.06f))
    );

    /// <summary>For the frame and for the boards.</summary>
    public static Material[] Materials() =>
        [
            new Material(Shader.Lit, "Gate") { Texture = Finishes.Plates.Texture }.Set(
                "_Emission",
                Color.White.Shaded(0.2f)
            ),
            new(Shader.Unlit, "Gate boards") { Texture = Signs.Lightboxes.Texture },
        ];

    public static Node Build(Track track)
    {
        // A wall at 10 m gives 12.2, which puts the legs' inner faces at 11.2, clear of the wall.
        float half = track.Course.WallAt(0) + 2.2f;
        var flags = new Material(Shader.Unlit, "Chequers") { Texture = Chequers.Value };
        var boards = Signs.Board(Signs.League, 13, 0, BeamHeight + 0.5f, -1.42f).Around(2);
        // Fills the beam from x = 7, just past the middle block, to the leg at half - 1. A half of
        // 12.2 gives a width of 4.2 centred on 9.1; at 8 or less no width is left.
        var band = Card(half - 8, 2.4f, half / 2 + 3, BeamHeight + 0.9f, -1.12f)
            .Mirrored()
            .Around(2)
            .BoxMapped(1.6f);

        var gate = new Node("Gate");
        // Materials go by position: the frame takes the first and the boards the second.
        gate.AddChild("Starting_Gate")
            .Add(new DrawnMesh(Kit.Joined(Frame(half, track.Style.Accent), boards), Materials()));
        gate.AddChild("Chequers").Add(new DrawnMesh(band.ToMesh(), flags));
        AddScreen(gate.AddChild("Finish screen"), flags);
        return gate;
    }

    static Shape Frame(float half, Color accent)
    {
        var steel = Color.Hex(0x30343c);
        var foot = Shapes.Extrude(Outline.Of(0, -14, 3, -14, 3, 2, 2.4f, 4.6f, 0, 4.6f), 3, 0.2f);
        var shoulder = Shapes.Extrude(
            Outline.Of(0, 7.4f, 2.4f, 7.4f, 2.4f, 12.4f, 1.4f, 13.8f, -1.6f, 13, -1.6f, 8.6f),
            2.9f,
            0.2f
        );
        var zigzag =
            Bar(new(0.3f, 4.6f, 1.1f), new(2.1f, 6, 1.1f), 0.22f)
            + Bar(new(2.1f, 6, 1.1f), new(0.3f, 7.4f, 1.1f), 0.22f);
        // The posts run from 4.5 to 7.5 and so overlap the foot's top at 4.6 and the shoulder's
        // underside at 7.4.
        var legs = (zigzag + Post(0.45f, 3, 0.3f, 4.5f, 1.1f).Repeated(2, new(1.8f, 0, 0))).Repeated(
            2,
            new(0, 0, -2.2f)
        );
        var stripes = Shapes
            .Extrude(Outline.Of(0.2f, 2.5f, 2.3f, 3.2f, 2.3f, 3.6f, 0.2f, 2.9f), 3.1f)
            .Repeated(2, new(0, 0.8f, 0));
        // Posts stand 2 m apart, and rounding down keeps the last within the bar: for a half of
        // 12.2, eleven posts end at 9.8 and the bar at 10.2.
        var rail =
            Post(0.1f, 1.1f, -half + 2, BeamHeight + 4, 1.1f).Repeated((int)half - 1, new(2, 0, 0))
            + Bar(new(2 - half, BeamHeight + 5.1f, 1.1f), new(half - 2, BeamHeight + 5.1f, 1.1f), 0.12f);
        var leg = new Shape(
            (foot + shoulder).Painted(accent),
            legs.Painted(steel.Shaded(1.6f)),
            stripes.Painted(Color.White)
        ).Moved(half - 1, 0, 0);
        var lamps = Shapes
            .Sphere(0.36f, 8)
            .Moved(-2.4f, BeamHeight - 0.6f, -0.45f)
            .Repeated(5, new(1.2f, 0, 0))
            .Around(2);
        return new Shape(
            leg.Mirrored(),
            rail.Around(2).Painted(steel),
            Block(3.4f, 2.2f, 3.4f, half + 0.5f).Mirrored().Painted(steel),
            Block(2 * half, 3.4f, 2.2f, y: BeamHeight + 0.4f).Painted(steel),
            Block(2 * half, 0.35f, 2.5f, y: BeamHeight + 0.2f).Repeated(2, new(0, 3.5f, 0)).Painted(accent),
            Block(13.8f, 4.3f, 2.8f, y: BeamHeight).Painted(steel),
            Block(6.6f, 1.2f, 0.9f, y: BeamHeight - 1.2f).Painted(steel),
            lamps.Painted(new Color(2.4f, 0.5f, 0.15f))
        ).BoxMapped(6);
    }

    /// <summary>It covers the boards. The screen's component shows and hides everything under the parent.</summary>
    static void AddScreen(Node parent, Material flags)
    {
        var housing = Block(13.6f, 0.25f, 3.1f, y: BeamHeight + 4.3f).Painted(Color.Black);
        var pennants = Card(3, 2, 8.5f, BeamHeight + 4.4f).TwoSided().Mirrored().BoxMapped(1);
        // Four times as wide as high, like one row of the square sheet, and 6 cm in front of the
        // boards.
        var text = Card(13, 3.25f, 0, BeamHeight + 0.5f, -1.48f).Around(2);
        var screen = parent.AddChild("Screen");
        screen.Add(
            new DrawnMesh(
                Kit.Joined(housing, pennants, text),
                new(Shader.Unlit),
                flags,
                new(TrackShaders.Screen) { Texture = Texts.Value }
            )
        );
        screen.Add<GateScreenChanger>();
    }

    static Texture PaintTexts()
    {
        var sheet = new Painting(256, 256, Color.Hex(0x0c0e14));
        // Row 0 is the topmost quarter, from 0.795 to 0.955, which leaves 0.045 free above and
        // below the text.
        foreach (var (row, text) in ScreenTexts.Index())
            sheet.Write(text, Font.Heading, new(0.08f, (3.18f - row) / 4, 0.84f, 0.16f), Color.White);
        return sheet.ToTexture("Gate texts");
    }
}
