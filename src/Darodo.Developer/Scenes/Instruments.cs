/*
 * Paints its pictures in code and hands them out as finished parts: Dashboard for the screen and
 * the cockpit, AddSteeringWheel for the same cockpit, GraphPaper for the settings menu. The dial
 * faces and the needle are painted at first use and then shared by all cars. Dial, Sweep and the
 * two top values belong together: nine equal steps must end at the top value, or the needle points
 * beside its mark.
 */
namespace Darodo.Developer;

/// <summary>The dials, lamps and graph paper of the tuning tools.</summary>
static class Instruments
{
    const int DialSize = 256;
    const float Sweep = 270; // degrees, evenly about the top
    const int TopRpm = 9000;
    const int TopKmh = 270;

    /// <summary>
    /// Nine steps of 1, in thousands, reach TopRpm; below, nine of 30 reach TopKmh.
    /// </summary>
    static readonly Lazy<Texture> Revs = new(() => Dial("RPM", step: 1));
    static readonly Lazy<Texture> Speeds = new(() => Dial("KM/H", step: 30));
    static readonly Lazy<Texture> Needle = new(() =>
        Premultiplied(
            new Painting(DialSize, DialSize)
                .Line(new(0.5f, 0.44f), new(0.5f, 0.9f), 0.014f, Palette.Amber)
                .Disc(0.5f, 0.5f, 0.035f, Palette.Amber)
        )
    );

    /// <param name="eye">The driver's, in front of which the cockpit's own instruments stand.</param>
    public static KCDashBoard Dashboard(Node eye)
    {
        var figures = new GuiStyle
        {
            Font = Font.Bold,
            FontSize = 30,
            Alignment = Pivot.Centre,
            Wraps = false,
        };
        // Both needles rest at -135 degrees, where mark 0 stands. One km/h turns the needle by 270
        // / 270 = 1 degree. One rpm is worth 0.03 degrees, and RPMFactor carries ten times that,
        // 0.3.
        return new()
        {
            tachoMeter = Revs.Value,
            tachoMeterPosition = new(20, 24),
            tachoMeterNeedle = Needle.Value,
            tachoMeterNeedleAngle = -Sweep / 2,
            RPMFactor = Sweep * 10 / TopRpm,
            speedoMeter = Speeds.Value,
            speedoMeterPosition = new(-60, 24),
            speedoMeterNeedle = Needle.Value,
            speedoMeterNeedleAngle = -Sweep / 2,
            speedoMeterFactor = Sweep / TopKmh,
            gearMonitorStyle = figures,
            gearMonitorPosition = new(123, 32),
            digitalSpeedoStyle = figures,
            digitalSpeedoDocking = KCDashBoard.Docking.Right,
            digitalSpeedoPosition = new(188, 32),
            throttleMonitor = Bar(Color.Green),
            brakeMonitor = Bar(Color.Red),
            clutchMonitor = Bar(Palette.Cyan),
            pedalsMonitorPosition = new(-14, 24),
            TCS = Lamp("TCS"),
            ABS = Lamp("ABS"),
            ESP = Lamp("ESP"),
            dashboardLightsPosition = new(290, 24),
            digitalGearOnBoard = OnBoard(eye, "Gear", -0.19f, 0.02f).With(new TextPlate()),
            digitalSpeedoOnBoard = OnBoard(eye, "Speed", 0.2f, 0.02f).With(new TextPlate()),
            tachoMeterNeedleOnBoard = OnBoardDial(eye, Revs.Value, -0.1f),
            speedoMeterNeedleOnBoard = OnBoardDial(eye, Speeds.Value, 0.1f),
        };
    }

    public static void AddSteeringWheel(Node eye)
    {
        var wheel = new Painting(DialSize, DialSize)
            .Ring(0.5f, 0.5f, 0.45f, 0.07f, Palette.Ink)
            .Line(new(0.06f, 0.5f), new(0.94f, 0.5f), 0.06f, Palette.Ink)
            .Disc(0.5f, 0.95f, 0.035f, Palette.Amber);
        new Node("Steering wheel", eye) { LocalPosition = new(0, -0.33f, 0.55f), LocalScale = new(0.52f) }.With(
            Plate(wheel.ToTexture()),
            new KCSteeringWheel { maxSteeringAngle = 90, invertRotation = true }
        );
    }

    /// <summary>Clear but for the plot area, which is ruled to match the tuning window's scales.</summary>
    public static Texture GraphPaper(int plotWidth, int plotHeight)
    {
        var paper = new Texture(780, 600);
        var (left, bottom) = ((paper.Width - plotWidth) / 2, (paper.Height - plotHeight) / 2);
        // The ruling runs 17 percent above the plot, to about row 351 for a height of 300. Lines
        // come every 600 / 8 = 75 and 300 / 6 = 50 pixels; a width under 8 or a height under 6
        // would make the remainder divide by zero.
        for (int y = 0; y <= plotHeight * 1.17f; y++)
        for (int x = 0; x <= plotWidth; x++)
            paper.SetPixel(
                left + x - 1,
                bottom + y,
                Color.Hex(x % (plotWidth / 8) == 0 || y % (plotHeight / 6) == 0 ? 0x9aa4b0 : 0xd4dae2)
            );
        return paper;
    }

    static Texture Dial(string unit, int step)
    {
        // Share 0 lies at -135 degrees, 0.5 at the top and 1 at 135. Sine for x and cosine for y
        // make the angle grow clockwise from the top. The var pattern only names the pair and
        // matches in every case, so the default is never given.
        static Vector2 At(float share, float radius) =>
            MathF.SinCos((share - 0.5f) * Sweep * Maths.DegreesToRadians) is var (sin, cos)
                ? new Vector2(0.5f) + new Vector2(sin, cos) * radius
                : default;

        var face = new Painting(DialSize, DialSize)
            .Disc(0.5f, 0.5f, 0.49f, Color.Hex(0x101a28, 0.92f))
            .Ring(0.5f, 0.5f, 0.48f, 0.012f, Palette.Cyan);
        for (int mark = 0; mark <= 9; mark++)
        {
            face.Line(At(mark / 9f, 0.41f), At(mark / 9f, 0.46f), 0.012f, Color.White);
            Letter(face, $"{mark * step}", At(mark / 9f, 0.33f), Color.White);
        }
        return Premultiplied(Letter(face, unit, new(0.5f, 0.36f), Palette.Cyan));
    }

    /// <summary>
    /// Allows 0.038 of the face's width for each character: "270" gets a box 0.114 wide that begins
    /// 0.057 left of its centre.
    /// </summary>
    static Painting Letter(Painting face, string text, Vector2 centre, Color color) =>
        face.Write(
            text,
            Font.Bold,
            new(centre.X - text.Length * 0.019f, centre.Y - 0.026f, text.Length * 0.038f, 0.052f),
            color
        );

    static Texture Bar(Color color) => Texture.Paint(1, 160, (_, _) => color);

    static Texture Lamp(string name) =>
        new Painting(56, 28, Palette.Amber)
            .Write(name, Font.Bold, new(0.14f, 0.25f, 0.72f, 0.5f), Color.Black)
            .ToTexture();

    static Texture Premultiplied(Painting picture) =>
        picture.Change((_, _, color) => color.Shaded(color.A)).ToTexture();

    static Node OnBoard(Node eye, string name, float x, float size) =>
        new(name, eye) { LocalPosition = new(x, -0.2f, 0.5f), LocalScale = new(size) };

    /// <summary>
    /// Two-sided, because the cockpit's needle shows the driver its back.
    /// </summary>
    static DrawnMesh Plate(Texture picture) =>
        new(Shapes.Quad(1, 1).TwoSided().ToMesh(), new Material(Shader.UnlitCutout) { Texture = picture });

    // The needle is turned to face away, so that a growing angle about z is clockwise to the driver.
    static Node OnBoardDial(Node eye, Texture face, float x)
    {
        var dial = OnBoard(eye, "Dial", x, 0.13f).With(Plate(face));
        // The pivot stands 0.02 of the dial's size in front of the face, towards the driver. It
        // holds the half turn, so the needle's own angle stays free for the dashboard to set.
        return new Node(
            "Needle",
            new Node("Pivot", dial) { LocalPosition = new(0, 0, -0.02f), LocalEuler = new(0, 180, 0) }
        ).With(Plate(Needle.Value));
    }
}
