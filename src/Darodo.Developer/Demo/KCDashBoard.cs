/*
 * Shows values of the parent node's drivetrain and of the car controller as dials, figures, lamps
 * and bars. In each debug GUI pass OnDebugGui first bounds the factors, then Follow works out the
 * speed and needle angles and writes them to the cockpit nodes, and the screen parts are drawn
 * last. That order matters, since the dials and the speed figure read what Follow stored. Without
 * a drivetrain the angles stay as they were and the gear and speed figures are skipped.
 */
namespace Darodo.Developer;

/// <summary>Dials, pedal bars and warning lights for tuning a car, on the screen and in its cockpit. It sits on a child of the car.</summary>
/// <remarks>Positions are pixels from the bottom edge and the docked side. Whatever lacks its picture is left out.</remarks>
public sealed class KCDashBoard : Component, IFollowsController
{
    public enum Docking
    {
        Left,
        Right,
    }

    public enum Unit
    {
        Kmh,
        Mph,
    }

    public enum SpeedoMeterType
    {
        RigidBody,
        Wheel,
    }

    /// <summary>
    /// Holds for Gui.Depth while the dashboard is drawn; it is set to 0 afterwards.
    /// </summary>
    public int depth = 2;

    public Texture? tachoMeter;
    public Vector2 tachoMeterPosition;
    public Docking tachoMeterDocking;
    public float tachoMeterDimension = 1;
    public Texture? tachoMeterNeedle;
    public Vector2 tachoMeterNeedleSize; // zero: the picture's
    /// <summary>
    /// The needle's angle at 0 rpm, to which Follow adds the turn for the engine speed.
    /// </summary>
    public float tachoMeterNeedleAngle;
    public float actualtachoMeterNeedleAngle;
    public float RPMFactor = 3.5714f; // degrees per 10 rpm

    public Texture? speedoMeter;
    public Vector2 speedoMeterPosition;
    public Docking speedoMeterDocking = Docking.Right;
    public float speedoMeterDimension = 1;
    public Texture? speedoMeterNeedle;
    public Vector2 speedoMeterNeedleSize;
    public float speedoMeterNeedleAngle;
    public float actualspeedoMeterNeedleAngle;
    /// <summary>
    /// Raised to at least 0.5 in each pass, so a value left at 0 still moves the needle.
    /// </summary>
    public float speedoMeterFactor; // degrees per km/h
    public SpeedoMeterType speedoMeterType;

    public Unit digitalSpeedoUnit;
    public GuiStyle? digitalSpeedoStyle;
    public Vector2 digitalSpeedoPosition;
    public Docking digitalSpeedoDocking;
    public GuiStyle? gearMonitorStyle;
    public Vector2 gearMonitorPosition;
    public Docking gearMonitorDocking;

    public Texture? clutchMonitor;
    public Texture? throttleMonitor;
    public Texture? brakeMonitor;
    public Vector2 pedalsMonitorPosition;

    public Texture? ABS;
    public Texture? TCS;
    public Texture? ESP;
    public Vector2 dashboardLightsPosition;
    public Docking dashboardLightsDocking;
    public float dashboardLightsDimension = 1;

    public Node? digitalSpeedoOnBoard;
    public Node? digitalGearOnBoard;
    public Node? tachoMeterNeedleOnBoard;
    public Node? speedoMeterNeedleOnBoard;

    public bool showGUIDashboard = true;
    public KCCarController? carController { get; set; }

    KCDrivetrain? drivetrain;
    TextPlate? textMeshSpeed;
    TextPlate? textMeshGear;
    float factor;
    float digitalSpeedoVelo;

    string SpeedText => $"{Maths.Round(digitalSpeedoVelo)}";

    /// <summary>
    /// Gears count from the neutral index: with neutral at 1, gear 0 reads R, 1 reads H and 3 reads
    /// 2.
    /// </summary>
    public static string GearText(KCDrivetrain gearbox) =>
        (gearbox.gear - gearbox.neutral) switch
        {
            < 0 => "R",
            0 => "H",
            var gear => $"{gear}",
        };

    protected override void OnStart()
    {
        drivetrain = Node.Parent?.Get<KCDrivetrain>();
        textMeshSpeed = digitalSpeedoOnBoard?.Get<TextPlate>();
        textMeshGear = digitalGearOnBoard?.Get<TextPlate>();
        // Converts from metres per second: 20 m/s shows as 72 km/h or 45 mph. It is worked out
        // once, so a later change of digitalSpeedoUnit has no effect.
        factor = digitalSpeedoUnit == Unit.Kmh ? Maths.KmhPerMps : 2.237f;
    }

    protected override void OnDebugGui()
    {
        RPMFactor = MathF.Max(RPMFactor, 0);
        speedoMeterFactor = MathF.Max(speedoMeterFactor, 0.5f);
        // Comes before the return below, so the cockpit nodes keep moving with the screen
        // dashboard off.
        if (drivetrain != null)
            Follow(drivetrain);
        if (!showGUIDashboard)
            return;
        Gui.Depth = depth;
        // DrawDial runs first, being an argument, so the dial lies under the needle and its centre
        // becomes the pivot.
        if (tachoMeter != null)
            DrawNeedle(
                tachoMeterNeedle,
                ref tachoMeterNeedleSize,
                tachoMeterDimension,
                actualtachoMeterNeedleAngle,
                DrawDial(tachoMeter, tachoMeterPosition, tachoMeterDocking, tachoMeterDimension)
            );
        if (speedoMeter != null)
            DrawNeedle(
                speedoMeterNeedle,
                ref speedoMeterNeedleSize,
                speedoMeterDimension,
                actualspeedoMeterNeedleAngle,
                DrawDial(speedoMeter, speedoMeterPosition, speedoMeterDocking, speedoMeterDimension)
            );
        DrawLights();
        DrawPedal(throttleMonitor, 0, carController?.throttle ?? 0);
        DrawPedal(brakeMonitor, 12, carController?.brake ?? 0);
        // The clutch position is turned round, so the bar is tallest at position 0: a position of
        // 0.3 gives a travel of 0.7.
        DrawPedal(clutchMonitor, 24, 1 - (drivetrain?.clutch.GetClutchPosition() ?? 0));
        if (drivetrain != null)
        {
            DrawFigure(GearText(drivetrain), gearMonitorPosition, gearMonitorDocking, gearMonitorStyle);
            DrawFigure(SpeedText, digitalSpeedoPosition, digitalSpeedoDocking, digitalSpeedoStyle);
        }
        Gui.Depth = 0;
    }

    static Vector2 DrawDial(Texture dial, Vector2 position, Docking side, float scale)
    {
        // The position is added on either side, so a right-docked dial moves inward with a
        // negative X: 200 wide at -10 on a 1280 screen, it starts at 1070.
        float left = side == Docking.Right ? Screen.Width - dial.Width : 0;
        var area = new Rect(
            left + position.X,
            Screen.Height - dial.Height - position.Y + 4,
            dial.Width * scale,
            dial.Height * scale
        );
        Gui.Image(area, dial);
        return area.Centre;
    }

    static void DrawNeedle(Texture? needle, ref Vector2 size, float scale, float degrees, Vector2 pivot)
    {
        if (needle == null)
            return;
        // A size near zero takes the picture's own, and the ref parameter stores it in the
        // caller's field for later passes.
        if (size.LengthSquared() < 1e-10f)
            size = new(needle.Width, needle.Height);
        var outer = Gui.Matrix;
        // The turn is the left factor, so it applies before the outer matrix. The outer matrix is
        // put back below, or later drawing would be turned too.
        Gui.Matrix = Matrix3x2.CreateRotation(degrees * Maths.DegreesToRadians, pivot) * outer;
        Gui.Image(Rect.Between(pivot - size * scale / 2, pivot + size * scale / 2), needle);
        Gui.Matrix = outer;
    }

    /// <summary>
    /// Docked right, the 50-pixel box starts 25 + position.X from the edge, so an X of 25 puts it
    /// flush with the edge.
    /// </summary>
    static void DrawFigure(string text, Vector2 position, Docking side, GuiStyle? style) =>
        Gui.Label(
            new(
                side == Docking.Right ? Screen.Width - 25 - position.X : position.X,
                Screen.Height - position.Y - 50,
                50,
                50
            ),
            text,
            style
        );

    void Follow(KCDrivetrain source)
    {
        // Taken without its sign, so in reverse the needle still rises and the figure shows no
        // minus.
        float speed = MathF.Abs(speedoMeterType == SpeedoMeterType.Wheel ? source.wheelTireVelo : source.velo);
        digitalSpeedoVelo = speed * factor;
        actualtachoMeterNeedleAngle = tachoMeterNeedleAngle + source.rpm * RPMFactor / 10;
        // The dial counts in km/h whatever the digital unit is: 20 m/s at a factor of 1.5 is 72 *
        // 1.5 = 108 degrees past the rest angle.
        actualspeedoMeterNeedleAngle = speedoMeterNeedleAngle + speed * Maths.KmhPerMps * speedoMeterFactor;

        textMeshSpeed?.Text = SpeedText;
        textMeshGear?.Text = GearText(source);
        // Only Z is replaced, so the needle keeps the tilt it has in the cockpit.
        tachoMeterNeedleOnBoard?.LocalEuler = tachoMeterNeedleOnBoard.LocalEuler with
        {
            Z = actualtachoMeterNeedleAngle,
        };
        speedoMeterNeedleOnBoard?.LocalEuler = speedoMeterNeedleOnBoard.LocalEuler with
        {
            Z = actualspeedoMeterNeedleAngle,
        };
    }

    void DrawLights()
    {
        float scale = dashboardLightsDimension;
        // Docked right, the row leaves room for three lamps of the TCS picture's width: at 40
        // pixels and scale 1 on a 1280 screen it starts at 1160.
        float x =
            dashboardLightsDocking == Docking.Right
                ? MathF.Round(Screen.Width - scale * 3 * (TCS?.Width ?? 0)) - dashboardLightsPosition.X
                : dashboardLightsPosition.X;
        Light(TCS, carController is { TCSTriggered: true });
        Light(ABS, carController is { ABSTriggered: true });
        Light(ESP, carController is { ESPTriggered: true });

        void Light(Texture? lamp, bool lit)
        {
            if (lamp == null)
                return;
            if (lit)
                Gui.Image(
                    new(
                        x,
                        Screen.Height - scale * lamp.Height - dashboardLightsPosition.Y,
                        scale * lamp.Width,
                        scale * lamp.Height
                    ),
                    lamp
                );
            // An unlit lamp still takes up its width, so the next ones keep their places; a lamp
            // without a picture takes none.
            x += scale * lamp.Width;
        }
    }

    /// <summary>
    /// The bars are 10 wide and the callers pass 0, 12 and 24, which leaves gaps of 2 between them.
    /// </summary>
    void DrawPedal(Texture? bar, float leftOfThrottle, float travel)
    {
        if (bar == null)
            return;
        // The top edge moves up by this same height, so the bar grows from a fixed bottom: a
        // travel of 0.5 with a 100-pixel picture gives 50.
        float height = travel * bar.Height;
        Gui.Image(
            new(
                pedalsMonitorPosition.X + Screen.Width - 10 - leftOfThrottle,
                Screen.Height - pedalsMonitorPosition.Y - height,
                10,
                height
            ),
            bar
        );
    }
}
