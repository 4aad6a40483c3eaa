/*
 * Builds a car whose body is deliberately in two pieces, with the engine bare between them. Build
 * makes the cab and a short radiator shell as separate hulls, then joins them with frame rails,
 * axles and a cross tube, so many positions here depend on one another. FitProKit adds armour,
 * spikes and a skull at places taken from those same hulls. The properties only describe the
 * wheels, the sound and the driver, and the class keeps nothing between calls.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A chopped coupe with open wheels and a bare engine.</summary>
sealed class RatRod()
    : CarDesign(new(1.6f, -1.2f, 0.82f, 0.33f, 0.47f, 0.25f), PaintColor.Orange, PaintColor.Teal)
{
    /// <summary>
    /// Ten wires become ten crossing pairs in WheelShapes at close range, but FlatRim draws at most
    /// seven marks for an opponent.
    /// </summary>
    public override Wheel Wheel => new(Spoke.Wire, 10, Tyre.Whitewall);

    public override Wheel ProWheel => new(Spoke.Forked, 5, Tyre.Knobbly, Spiked: true);

    public override EngineNote Engine => EngineNote.Blown;

    public override Face Driver =>
        new("square jacket crop peaked beard patch stern grim aged", Fair, Ginger, Navy, 0xe3ae3c, Amber)
        {
            Hat = 0xd8d2c0,
        };

    public override void Build(Coachwork car)
    {
        // The cab, from z = 0.55 back to -2. Its front end is also the rear limit of the engine's
        // gap.
        car.Body(
            new(
                (0.55f, 0.46f, 0.2f, 0.84f),
                (0.1f, 0.6f, 0.19f, 0.9f),
                (-1.1f, 0.64f, 0.22f, 0.98f),
                (-1.6f, 0.6f, 0.27f, 0.9f),
                (-2, 0.54f, 0.34f, 0.64f)
            )
            {
                Shoulder = 0.12f,
                Haunch = (0, 0),
                Nose = (0.03f, 0),
                Tail = (0.06f, -0.3f),
                Waist = 0.8f,
            }
        );
        // The radiator shell, only 0.24 long, from z = 1.9 to 1.66. That leaves 1.11 open as far
        // as the cab, and the engine at z = 1.05 sits near the middle of it.
        car.Body(
            new((1.9f, 0.27f, 0.22f, 0.88f), (1.8f, 0.3f, 0.22f, 0.9f), (1.66f, 0.31f, 0.22f, 0.9f))
            {
                Shoulder = 0.07f,
                Tuck = 0.12f,
                Tumble = 0.03f,
                Haunch = (0, 0),
                Nose = (0.05f, -0.2f),
                Tail = (0, 0),
            }
        );
        car.Greenhouse(
            new((0.1f, -1.15f), (0.02f, -1.05f), (1.24f, 1.3f), (0.54f, 0.52f))
            {
                Bow = 0.06f,
                Roundness = 0.4f,
                Taper = 1.04f,
                Windows = [(0.07f, 0.66f)],
                Glazing = (0.24f, 0.78f),
                Shell = Trim.Rust,
            }
        );
        car.Grille(
            Front,
            Outline.Of(-1, 0.29f, 0.1f, 0.29f, 0.22f, 0.7f, 0.19f, 0.85f, -1, 0.85f),
            Trim.Chrome,
            upright: 6
        );
        // The last two numbers are the step from slot to slot: five slots, each 0.08 further back,
        // go from z = -1.4 to -1.72.
        car.Vents(Top, car.Oblong(0.08f, -1.4f, 0.34f, -1.37f), 5, 0, -0.08f);
        car.Flames(0.5f, 0.58f, 1.25f, 0.5f, Trim.Red, Trim.Yellow);
        car.Door(0.05f, -0.72f, 0.3f, 0.92f);
        // A frame rail from ahead of the shell to z = 0.2, under the cab, so that the two hulls
        // hang together. Fit supplies the one on the other side.
        car.Fit(Shapes.Beam(new(0.3f, 0.27f, 2.05f), new(0.42f, 0.24f, 0.2f), 0.07f, 0.12f), Trim.Rust);
        // Each axle joins an even hub to the odd one after it. WheelShapes.Pack has its left
        // wheels at even numbers too, so both rods cross the car.
        car.FitOne(car.Rod(Stance.Hub(0), Stance.Hub(1), 0.04f), Trim.Chrome);
        car.FitOne(car.Rod(Stance.Hub(2), Stance.Hub(3), 0.06f), Trim.Gunmetal);
        car.FitOne(car.Rod(new(-0.38f, 0.27f, 2.03f), new(0.38f, 0.27f, 2.03f), 0.03f), Trim.Chrome);
        car.Suspension(0, 0.3f, Trim.Red);
        car.Engine(new(0, 0.56f, 1.05f), Trim.Red);
        car.Headlamp(new(0.43f, 0.68f, 1.88f), 0.1f, Trim.WarmLamp, Trim.Chrome);
        // The lamp's bracket slants from just under the lamp down to x = 0.3, near the frame rail,
        // so it must follow if either moves.
        car.Fit(car.Rod(new(0.43f, 0.6f, 1.8f), new(0.3f, 0.3f, 1.8f), 0.018f), Trim.Chrome);
        // The sun visor. It is turned before it is moved, because turning goes round the origin:
        // the other way round it would swing away from the roof. Centred on z = 0.13 and 0.2 deep,
        // it starts just ahead of the roof's front edge at 0.02.
        car.FitOne(car.Block(1, 0.02f, 0.2f).Turned(pitch: 18).Moved(0, 1.23f, 0.13f), Trim.Paint);
        car.RoundLamp(Rear, 0.39f, 0.6f, 0.075f, Trim.RedLamp, 0.06f);
        car.Mark(Top, Outline.Of(0.37f, -1.2f, 0.54f, -1.2f, 0.4f, -1.95f), Trim.Yellow);
        car.Mark(Top, car.Oblong(0, -1.8f, 0.36f, -1.3f), Trim.Rust);
        car.NerfBar(0.45f, 0.5f, Trim.Chrome);
        car.TailPipes(0.3f, 0.36f, 0.06f);
        car.NumberPlate(0.57f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Plough(0.1f, 0.5f, 0.62f, Trim.Rust, Trim.Gunmetal);
        // The skull's centre is 0.13 above the radiator shell, whose top is at 0.9, and its z of
        // 1.75 lies between the shell's two ends.
        car.Skull(new(0, 1.03f, 1.75f), 0.22f, Trim.Bone, Trim.Void, horned: true);
        car.Stacks(new(0.45f, 0.85f, -1.32f), 0.75f);
        car.Bottles(new(0.2f, 1, -1.58f), 0.55f, Trim.Red);
        // On the top the points are (x, z): the row follows the roof's edge from z = -0.1 to -0.9,
        // within the roof's own 0.02 to -1.05.
        car.Spikes(Top, new(0.42f, -0.1f), new(0.42f, -0.9f), 4, 0.17f, new(0.3f, 0, -0.4f));
        car.DoorArmour(0.05f, -0.68f, 0.36f, 0.84f, Trim.Rust);
    }
}
