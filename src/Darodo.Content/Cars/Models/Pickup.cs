/*
 * Describes the pick-up through overrides of CarDesign and a series of calls on a Coachwork. The
 * constructor passes the stance and two colours to the base, and short properties name wheels,
 * engine note and driver. Build lays the hull and cab, then cuts the bed and hangs lamps and
 * fittings on them, while FitProKit adds parts placed to suit that same body. The class keeps no
 * state of its own: the results go into the Coachwork that is passed in. Positions have z forward,
 * y up and x = 0 on the centre line.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A logger's pick-up with a saw in its bed.</summary>
sealed class Pickup()
    : CarDesign(new(1.45f, -1.4f, 0.84f, 0.42f, 0.42f, 0.32f), PaintColor.Amber, PaintColor.Lime)
{
    public override Wheel Wheel => new(Spoke.Straight, 6, Tyre.Knobbly);

    /// <summary>
    /// Spiked is the flag that Hub in WheelShapes reads to draw a point 0.13 beyond the tyre's
    /// face, against 0.006 for a plain cap.
    /// </summary>
    public override Wheel ProWheel => new(Spoke.Split, 6, Tyre.Knobbly, Spiked: true);

    public override EngineNote Engine => EngineNote.Diesel;

    public override Face Driver =>
        new("square plaid crop beanie beard calm grin", Fair, Chestnut, Crimson, 0xc9781e, Green);

    public override void Build(Coachwork car)
    {
        // Each station begins with its z, and they run from nose to tail, here 2.3 down to -2.38.
        // A new station has to go in at its place in that order.
        car.Body(
            new(
                (2.3f, 0.9f, 0.48f, 1.1f),
                (1.45f, 0.94f, 0.4f, 1.16f),
                (0, 0.94f, 0.36f, 1.18f),
                (-1.4f, 0.95f, 0.4f, 1.18f),
                (-2.38f, 0.93f, 0.52f, 1.18f)
            )
            {
                Crown = 0.05f,
                Tumble = 0.05f,
                Nose = (0.1f, 0.05f),
                Tail = (0.02f, 0),
                Haunch = (0.03f, 0),
            }
        );
        car.Greenhouse(
            new((0.85f, -0.5f), (0.45f, -0.42f), (1.68f, 1.7f), (0.85f, 0.7f))
            {
                Bow = 0.12f,
                Roundness = 0.22f,
                Taper = 1,
                Windows = [(0.05f, 0.82f)],
            }
        );
        car.Arches(Trim.Plastic, 0.06f, squared: true, gap: 0.1f);
        // The bed. On the top the pairs are (x, z), so it reaches from z = -0.68 back to -2.26,
        // and starts behind the cab, which ends at -0.5.
        car.Recess(Top, car.Oblong(-1, -2.26f, 0.76f, -0.68f), Trim.Plastic, Trim.Plastic, 0.2f);
        car.Grille(Front, car.Oblong(-1, 0.7f, 0.52f, 1.05f, 0.04f), Trim.Chrome, level: 4);
        car.Lamp(Front, car.Oblong(0.58f, 0.87f, 0.83f, 1.04f, 0.02f), Trim.WarmLamp, 2);
        car.Lamp(Front, car.Oblong(0.58f, 0.73f, 0.83f, 0.81f), Trim.AmberLamp);
        car.Lamp(Rear, car.Oblong(0.73f, 0.8f, 0.86f, 1.1f), Trim.RedLamp);
        car.Chevrons(0.86f, 1.06f, 3, 0.22f, Trim.Black, Trim.White);
        // On the side the pairs are (z, y). The band is drawn from -3 to 3 to overrun both ends of
        // the body and leave no bare stretch.
        car.Mark(Side, car.Oblong(-3, 1.02f, 3, 1.08f), Trim.White);
        car.Door(0.8f, -0.35f, 0.48f, 1.17f);
        car.Bonnet(0.7f, 2.2f, 1);
        car.Bumper(Front, 0.56f, 0.18f, Trim.Steel, 0.09f);
        car.Bumper(Rear, 0.6f, 0.13f, Trim.Steel, 0.07f);
        car.Skirts(0.35f, Trim.Steel);
        car.Underframe();
        // One bent pipe makes a leg and its stay. Fit gives the car one on each flank, and the rod
        // below joins their tops at x = -0.63 and 0.63.
        car.Fit(
            car.Pipe(0.04f, new(0.72f, 1.1f, -1.5f), new(0.62f, 1.74f, -0.7f), new(0.72f, 1.1f, -0.7f)),
            Trim.Chrome
        );
        car.FitOne(car.Rod(new(-0.63f, 1.69f, -0.74f), new(0.63f, 1.69f, -0.74f), 0.04f), Trim.Chrome);
        // The saw at z = -1.25 and the bottles at -1.6 both stand within the recess, so moving the
        // bed means moving them.
        car.Saw(new(0, 1.12f, -1.25f), 0.45f);
        car.Bottles(new(0.45f, 1.14f, -1.6f), 1.1f, Trim.Matt(0x7a5230), 0.14f);
        car.MudFlaps(0.5f, Trim.Plastic);
        car.MarkerLights(2, Trim.AmberLamp);
        car.Mirrors(Trim.Plastic);
        car.TailPipes(0.6f, 0.5f, 0.06f);
        car.NumberPlate(0.73f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.BullBar(0.5f, 1.2f, 0.85f, Trim.Gunmetal);
        // At z = 2.5 the flat blade lies 0.2 ahead of the first body station.
        car.Saw(new(0.5f, 0.44f, 2.5f), 0.38f, flat: true);
        car.Stacks(new(0.86f, 1.1f, -0.58f), 0.85f, 0.07f);
        car.Spotlights(0.42f, 2, Trim.WarmLamp);
        car.Blower(1.6f);
        car.DoorArmour(0.74f, -0.4f, 0.52f, 0.98f, Trim.Rust);
    }
}
