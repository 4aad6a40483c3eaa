/*
 * Turns the wheel speed of the player's car into a smoothed number and the smoothed Share. Init
 * finds the label, drivetrain and top speed once, and OnPhysicsStep then moves both values towards
 * their targets unless the race is paused or has no speedometer.
 */
namespace Darodo.Racing;

/// <summary>The speed read-out, on its label's node. It follows quickly at low speed and slowly near the top.</summary>
public sealed class GUISpeed : Component
{
    public Label units = null!;

    Label? label;
    KCDrivetrain drivetrain = null!;
    bool isSpeedMeter;
    float speedToShow = 1;
    float mult;
    int shown;

    /// <summary>The shown speed as a share of the car's top speed.</summary>
    public float Share { get; private set; }

    public void Init()
    {
        // Init is public and OnStart calls it too, so a second call must change nothing.
        if (label is not null)
            return;
        label = Node.Get<Label>();
        if (label is null || SceneManager.Instance is not { } race)
        {
            Destroy();
            return;
        }
        isSpeedMeter = race.isSpeedMeter;
        drivetrain = race.PlayerCar!.Require<KCDrivetrain>();
        // Scales the top speed to just under 3.5, so the rate below falls from 4 at rest to about
        // 0.5 at the top. The 0.1 keeps a top speed of 0 from dividing by zero.
        mult = 3.5f / (race.cars[0].MaxSpeed + 0.1f);
        units.Text =
            GlobalClass.StoredUnits == VelocityUnits.Kmph
                ? "  " + Strings.Instance.get_u("_kmph")
                : " " + Strings.Instance.get_u("_mph");
        label.Text = "0";
    }

    protected override void OnStart() => Init();

    protected override void OnPhysicsStep()
    {
        if (!isSpeedMeter || GlobalClass.Instance.isPause)
            return;
        float speed = MathF.Abs(drivetrain.wheelTireVelo);
        float dump = Maths.Clamp(4 - speed * mult, 0.5f, 4);
        speedToShow = Maths.Lerp(
            speedToShow,
            GlobalClass.Instance.GetFakeSpeedNumber(speed),
            Clock.Delta * dump
        );
        Share = Maths.Lerp(Share, speed * mult / 3.5f, Clock.Delta * 4);
        // The text is only rebuilt when the whole number changes.
        if (shown != Maths.Floor(speedToShow))
            label!.Text = (shown = Maths.Floor(speedToShow)).ToString();
    }
}
