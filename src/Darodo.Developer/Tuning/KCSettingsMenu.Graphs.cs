/*
 * Plots the engine's curves or the gears' speeds into one shared picture and draws it with its
 * captions. ApplyEngineTorque and ApplyGears first wipe the picture with Restore and then set
 * pixels through Plot, so it holds whichever was plotted last. DrawGraph only shows the result,
 * with captions from EngineCaptions or SpeedCaptions that rely on the maxima stored while
 * plotting. Without a picture, plotting and drawing are skipped.
 */
namespace Darodo.Developer;

// The engine's curves and the gears' speeds, plotted into one picture.
public sealed partial class KCSettingsMenu
{
    const float Headroom = 0.17f; // of the plot's height, for curves that pass their nominal peak

    static readonly Color[] colors =
    [
        Color.Red,
        Color.Blue,
        Color.Blue,
        Color.Green,
        Color.Yellow,
        Color.Magenta,
        Color.Black,
        Color.Grey,
    ];

    /// <summary>Captions of a scale stand at these shares of the plot's height, from its top.</summary>
    static readonly float[] ScaleLines = [-0.17f, -0.01f, 0.16f, 0.33f, 0.5f, 0.67f, 0.84f];

    /// <summary>The graphs' paper, with the plot area in its middle. It is drawn over the captions.</summary>
    public Texture? grid;
    /// <summary>
    /// The plot area's size in pixels. It is centred in the picture, whose margins must also have
    /// room for the headroom above.
    /// </summary>
    public int gridWidth = 354;
    public int gridHeight = 262;
    public GuiStyle? powerStyle;
    public GuiStyle? torqueStyle;

    /// <summary>
    /// The blank paper's pixels, which Restore copies back over the curves. While it is null,
    /// nothing is wiped.
    /// </summary>
    byte[]? buffer;
    int maxRPM;
    int maxKmh;
    /// <summary>
    /// The result of PowerCorrection, used for the plotted curve and for m_maxTorque, which is kept
    /// without the boost.
    /// </summary>
    float factor;
    float m_maxTorque;

    // In the picture, whose rows count from the bottom.
    int floor => (grid!.Height - gridHeight) / 2;
    /// <summary>
    /// With a picture 362 high, the floor is 50 and the top 50 + 262 + 45 = 357.
    /// </summary>
    int top => gridHeight + floor + Maths.Round(gridHeight * Headroom);

    // On the page.
    float PlotLeft => (grid!.Width - gridWidth) / 2;
    float PlotTop => floor - 10;

    public void Restore()
    {
        if (grid == null)
            return;
        buffer?.CopyTo(grid.Pixels, 0);
        grid.MarkChanged();
    }

    public void ApplyEngineTorque()
    {
        if (grid == null)
            return;
        Restore();
        var engine = drivetrain;
        engine.CalcValues(1, engineTorqueFromFile);
        factor = PowerCorrection();
        m_maxTorque = Whole(engine.maxTorque * factor);

        float boost = engine.powerMultiplier;
        float fullTorque = m_maxTorque * boost;
        float fullPower = engine.maxPower * boost;
        for (int rpm = 0; rpm <= maxRPM; rpm++)
        {
            // Capped at full torque, so the curve does not rise above the figure in the caption.
            float torque = MathF.Min(engine.CalcEngineTorque(boost * factor, rpm), fullTorque);
            float net = torque - engine.CalcEngineFrictionTorque(boost, rpm);
            // Full torque stands at half the plot's height and full power at its whole height. The
            // shares in EngineCaptions rest on this, so change both together.
            Plot(rpm, torque / fullTorque / 2, Color.Black);
            Plot(rpm, Power(torque, rpm) / fullPower, Color.Red);
            Plot(rpm, net / fullTorque / 2, Color.Black);
            Plot(rpm, Power(net, rpm) / fullPower, Color.Red);
            if (!engineTorqueFromFile)
                Plot(
                    rpm,
                    engine.CalcEngineTorqueInt_reference(boost, rpm) / (engine.maxTorque * boost) / 2,
                    Color.Blue
                );
        }
    }

    public void ApplyGears()
    {
        if (grid == null)
            return;
        Restore();
        float[] ratios = drivetrain.gearRatios;
        // The last ratio at the highest RPM sets the scale. A gear that would run faster is cut
        // off where its share passes 1.
        maxKmh = Whole(Kmh(maxRPM, ratios[^1]));
        // Index 1 is left out. Reverse has a negative ratio, so its absolute value is plotted, and
        // the colours repeat after eight gears.
        for (int gear = 0; gear < ratios.Length; gear++)
        for (int rpm = 0; rpm <= maxRPM && gear != 1; rpm++)
        {
            // The speed scale's top caption stands above the headroom.
            if (Kmh(rpm, MathF.Abs(ratios[gear])) / maxKmh is <= 1 and var share)
                Plot(rpm, share * (1 + Headroom), colors[gear % colors.Length]);
        }
    }

    /// <summary>
    /// Torque times angular speed gives watts, the division makes kilowatts, and KW2CV turns them
    /// into the unit of the scale.
    /// </summary>
    static float Power(float torque, float rpm) =>
        KCDrivetrain.KW2CV * rpm * torque * KCDrivetrain.RPM2angularVelo / 1000;

    /// <summary>
    /// Wheel turns per minute times circumference, in km/h: twice 0.1885 is 2π · 60 / 1000. A
    /// radius of 0.3 m at 6000 RPM, with ratio 1 and final drive 4, gives about 170.
    /// </summary>
    float Kmh(float rpm, float ratio) =>
        axles.frontAxle.leftWheel!.radius * rpm * 2 * 0.1885f / (ratio * drivetrain.finalDriveRatio);

    /// <summary>What scales the curve down to the stated power, where it overshoots.</summary>
    float PowerCorrection()
    {
        float correction = 1;
        float previous = 0;
        for (int rpm = 0; rpm <= maxRPM; rpm++)
        {
            float torque = drivetrain.CalcEngineTorque(1, rpm);
            float power = Power(torque, rpm);
            // Only a rising stretch of power counts, so on a curve with one peak the last match is
            // the peak itself. A stated 200 against a peak of 250 gives 0.8.
            if (power > drivetrain.maxPower && power > previous && torque < drivetrain.maxTorque)
                correction = drivetrain.maxPower / power;
            previous = power;
        }
        return correction;
    }

    // Two pixels thick, to survive a small window.
    void Plot(int rpm, float share, Color color)
    {
        // The cast avoids integer division, which would put nearly all points at the left edge.
        int x = Whole((float)rpm / maxRPM * gridWidth + PlotLeft - 1);
        // Net torque can fall below zero, and its points then lie on the floor. The upper limit
        // leaves a row for the second pixel.
        int y = Maths.Clamp(Whole(share * gridHeight + floor), floor, top - 1);
        grid!.SetPixel(x, y, color);
        grid.SetPixel(x, y + 1, color);
    }

    void DrawGraph(Vector2 corner, Action captions)
    {
        if (grid == null)
            return;
        Gui.Group(
            new(corner.X, corner.Y, 800, 600),
            () =>
            {
                captions();
                // Nine captions split the RPM range into eighths. All but the first move left by
                // 4% of the width, to sit about their mark.
                for (int k = 0; k <= 8; k++)
                    Caption(
                        PlotLeft + gridWidth * (k == 0 ? 0 : k / 8f - 0.04f),
                        PlotTop + gridHeight + 15,
                        $"{Whole(maxRPM * k / 8f)}{(k == 8 ? " RPM" : "")}",
                        torqueStyle
                    );
                Gui.Image(new(0, 0, grid.Width, grid.Height), grid);
            }
        );
    }

    void EngineCaptions()
    {
        var heading = new Rect(PlotLeft, PlotTop - 0.2f * gridHeight, 340, 20);
        // The choice is offered only where the engine has a table. Engine looks at Gui.Changed
        // after the graph, so a tick here is applied at once.
        if (drivetrain.torqueRPMValuesLen > 0)
            engineTorqueFromFile = Gui.Toggle(Below(heading, -48), engineTorqueFromFile, " Use Table Data");
        Gui.Label(
            heading with
            {
                X = PlotLeft + 85,
                Y = heading.Y - 8,
            },
            $"Current NET Power: {Whole(drivetrain.currentPower)} HP @ {Whole(drivetrain.rpm)} RPM",
            powerStyle
        );
        float boost = drivetrain.powerMultiplier;
        DrawScale(PlotLeft + gridWidth, m_maxTorque * boost, "Nm", torqueStyle, [1.33f, 1, 0.66f, 0.33f]);
        DrawScale(
            PlotLeft - 8,
            drivetrain.maxPower * boost,
            "CV",
            powerStyle,
            [1.166f, 1, 0.83f, 0.664f, 0.498f, 0.332f, 0.166f]
        );
    }

    void SpeedCaptions() =>
        DrawScale(
            PlotLeft - 8,
            maxKmh,
            "kmh",
            powerStyle,
            [1, 0.857f, 0.714f, 0.571f, 0.42857f, 0.2857f, 0.143f]
        );

    /// <param name="shares">Of the full value, for the lowest of the scale's lines, from the top down.</param>
    void DrawScale(float x, float full, string unit, GuiStyle? style, ReadOnlySpan<float> shares)
    {
        for (int i = 1; i <= shares.Length; i++)
            Caption(x, PlotTop + ScaleLines[^i] * gridHeight, $"{Whole(full * shares[^i])} {unit}", style);
        Caption(x, PlotTop + gridHeight - 5, $"0 {unit}", style);
    }

    static void Caption(float x, float y, string text, GuiStyle? style) =>
        Gui.Label(new(x, y, 140, 20), text, style);
}
