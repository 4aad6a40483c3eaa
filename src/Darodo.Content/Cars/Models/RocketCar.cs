/*
 * Puts the car together from a narrow central hull, a pod along each flank and a jet at the tail.
 * Build shapes the hulls and the glass bubble first, then sets lamps, fins and pipes by the pods'
 * offset of 0.77, so that number recurs and has to change everywhere at once. FitProKit adds
 * further jets and two cross blades that rely on where Build left the fins and the nose. Both
 * methods write only to the Coachwork they are given.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A teardrop with a bubble canopy, built round a jet engine.</summary>
sealed class RocketCar()
    : CarDesign(new(1.35f, -1.25f, 0.84f, 0.33f, 0.36f, 0.26f), PaintColor.Pearl, PaintColor.Violet)
{
    public override Wheel Wheel => new(Spoke.Swept, 12, Tyre.LowProfile);

    /// <summary>
    /// Fewer spokes come out wider, since WheelShapes divides the swept spokes' width by their
    /// count: 7 instead of 12 makes them about 1.7 times as wide.
    /// </summary>
    public override Wheel ProWheel => new(Spoke.Swept, 7, Tyre.LowProfile, Spiked: true);

    public override EngineNote Engine => EngineNote.Turbine;

    public override Face Driver =>
        new("square racing crop space calm grim", Dark, Black, 0xd8dee6, 0xf0701c, Blue) { Eye = 0x5a3a22 };

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (2.5f, 0.2f, 0.36f, 0.52f),
                (1.7f, 0.46f, 0.22f, 0.68f),
                (0.4f, 0.66f, 0.18f, 0.8f),
                (-0.9f, 0.62f, 0.2f, 0.84f),
                (-2, 0.42f, 0.34f, 0.78f)
            )
            {
                Shoulder = 0.22f,
                Crown = 0.1f,
                Waist = 0.5f,
                Tuck = 0.12f,
                Tumble = 0.1f,
                Haunch = (0, 0),
                Nose = (0.14f, 0),
            }
        );
        // One pod, which Offset moves out to x = 0.77 and which serves both sides. At z = 0.1 it
        // is 0.17 to either side of that, so it reaches in to 0.6 and sinks into the central hull,
        // about 0.65 wide there. Its two humps, at z = 1.35 and -1.25, are at the stance's first
        // two numbers.
        car.Body(
            new(
                (2.12f, 0.14f, 0.3f, 0.54f),
                (1.35f, 0.22f, 0.2f, 0.8f),
                (0.1f, 0.17f, 0.2f, 0.52f),
                (-1.25f, 0.23f, 0.2f, 0.86f),
                (-2.15f, 0.14f, 0.38f, 0.66f)
            )
            {
                Offset = 0.77f,
                Shoulder = 0.15f,
                Tuck = 0.02f,
                Tumble = 0.02f,
                Crown = 0.04f,
                Haunch = (0, 0),
                Nose = (0.03f, 0),
                Tail = (0.03f, 0),
            }
        );
        // The shell itself is glass, so the list of windows is empty: there is no solid side to
        // cut them from.
        car.Greenhouse(
            new((0.55f, -0.75f), (0.15f, -0.4f), (1.12f, 1.12f), (0.47f, 0.3f))
            {
                Roundness = 1,
                Bow = 0.5f,
                Taper = 0.9f,
                Shell = Trim.Glass,
                Windows = [],
                Frames = Trim.Chrome,
                BackLight = false,
                Glazing = (0.1f, 1.2f),
            }
        );
        car.Arches(Trim.Chrome, 0.008f, gap: 0.035f);
        car.Stripe(0, 0.1f, Trim.Red);
        car.Stripe(0.13f, 0.16f, Trim.Red);
        car.Mark(Side, car.Oblong(-0.8f, 0.34f, 0.9f, 0.38f), Trim.Lamp(0x39d7ff));
        // Lamps, rear lights and fins all stand at x = 0.77, the middle of the pods.
        car.Headlamp(new(0.77f, 0.46f, 2.14f), 0.085f, Trim.ColdLamp, Trim.Chrome);
        car.RoundLamp(Rear, 0.77f, 0.54f, 0.07f, Trim.RedLamp);
        car.FitOne(car.Rod(new(0, 0.46f, 2.44f), new(0, 0.46f, 2.8f), 0.085f, 0), Trim.Chrome);
        // The jet starts at z = -2.35, behind the central hull's last station at -2. Its glow has
        // the colour of the strip along the side and of the kit's smaller jets.
        car.Jet(new(0, 0.86f, -2.35f), 0.33f, 1.35f, Trim.Paint, Trim.Lamp(0x39d7ff));
        car.Fins(0.77f, -1.1f, -2.2f, 0.55f, Trim.Red, 0.04f);
        car.TailPipes(0.28f, 0.42f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Jet(new(0.62f, 0.86f, -0.75f), 0.17f, 1.2f, Trim.Chrome, Trim.Lamp(0x39d7ff));
        // A slab is given by its width and a profile of (z, y) pairs. At 1.7 wide it reaches 0.85
        // from the centre line, just past the fins at 0.77, so it spans them like a rear wing.
        car.FitOne(car.Slab(0, 1.7f, -1.85f, 1.3f, -2.3f, 1.36f, -2.1f, 1.29f), Trim.White);
        // The same kind of blade at the nose: 1.5 wide, low, and tapering to an edge at z = 2.35.
        car.FitOne(car.Slab(0, 1.5f, 2.35f, 0.3f, 1.9f, 0.36f, 1.9f, 0.3f), Trim.Gunmetal);
        car.Spike(new(0.45f, 0.33f, 2.3f), Direction.Forward, 0.35f);
    }
}
