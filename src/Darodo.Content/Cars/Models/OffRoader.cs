/*
 * Produces a tall four-by-four with a high hull, exposed underframe and expedition gear. Build
 * makes the body and cabin, then the bumpers and running gear, then loads the roof, flank and tail
 * with items placed by coordinates that depend on the body's size. FitProKit adds a plough, cage,
 * lights, blower and armoured, spiked doors to a car that Build has already shaped.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A tall square four-by-four on giant tyres, packed for an expedition.</summary>
sealed class OffRoader()
    : CarDesign(new(1.3f, -1.25f, 0.86f, 0.5f, 0.5f, 0.38f), PaintColor.Olive, PaintColor.Sand)
{
    public override Wheel Wheel => new(Spoke.Dish, 10, Tyre.Knobbly);

    public override Wheel ProWheel => new(Spoke.Straight, 8, Tyre.Knobbly, Spiked: true);

    public override EngineNote Engine => EngineNote.Diesel;

    /// <summary>
    /// Olive here is a portrait colour from the static using, separate from the PaintColor.Olive
    /// that the constructor receives.
    /// </summary>
    public override Face Driver =>
        new("square fur crop goggles beard stern grim aged", Olive, White, 0x2f5a78, 0x8a6a48, Blue);

    public override void Build(Coachwork car)
    {
        // The third number stays between 0.6 and 0.72, far above the wheel radius of 0.5, and that
        // is what leaves the underframe and suspension in view.
        car.Body(
            new(
                (2, 0.8f, 0.72f, 1.28f),
                (1.3f, 0.85f, 0.66f, 1.33f),
                (0, 0.88f, 0.6f, 1.36f),
                (-2, 0.87f, 0.7f, 1.37f)
            )
            {
                Tumble = 0.04f,
                Tuck = 0.03f,
                Crown = 0.04f,
                Nose = (0.06f, 0),
                Tail = (0.02f, 0),
                Haunch = (0, 0),
            }
        );
        car.Greenhouse(
            new((0.6f, -1.9f), (0.42f, -1.84f), (1.92f, 1.94f), (0.8f, 0.72f))
            {
                Bow = 0.06f,
                Roundness = 0.14f,
                Taper = 1,
                Windows = [(0.03f, 0.36f), (0.41f, 0.66f), (0.71f, 0.94f)],
                Shell = Trim.White,
            }
        );
        car.Arches(Trim.Plastic, 0.16f, squared: true, gap: 0.1f);
        car.Grille(Front, car.Oblong(-1, 0.9f, 0.44f, 1.22f, 0.03f), Trim.Paint, upright: 4);
        car.Lamp(Rear, car.Oblong(0.66f, 0.92f, 0.8f, 1.2f), Trim.RedLamp);
        car.RoundLamp(Front, 0.6f, 1.08f, 0.105f, Trim.WarmLamp);
        car.Door(0.58f, -0.4f, 0.7f, 1.35f);
        car.Bonnet(0.6f, 1.9f, 0.72f);
        car.Stripe(0, 0.4f, Trim.Plastic);
        car.Bumper(Front, 0.76f, 0.16f, Trim.Gunmetal, 0.14f);
        car.Bumper(Rear, 0.76f, 0.12f, Trim.Gunmetal, 0.08f);
        // The winch drum lies across the centre line, from -0.2 to 0.2, and its z of 2.12 puts it
        // ahead of the nose station at 2.
        car.FitOne(car.Rod(new(-0.2f, 0.88f, 2.12f), new(0.2f, 0.88f, 2.12f), 0.075f), Trim.Steel);
        car.Skirts(0.55f, Trim.Gunmetal);
        car.Underframe();
        car.Suspension(0, 0.42f, Trim.Yellow);
        car.Suspension(2, 0.42f, Trim.Yellow);
        car.RoofRack(0.2f, -1.75f, 0.62f, Trim.Black);
        // The crate's half depth is 0.25, so it covers -1.17 to -1.67, inside the rack's 0.2 to
        // -1.75. Its underside is at 2.0, clear of the roof at about 1.94. Recheck both if the
        // cabin or the rack changes.
        car.Fit(car.Block(0.42f, 0.2f, 0.5f).Moved(0.3f, 2.1f, -1.42f), Trim.Matt(0x9a3a22));
        // The snorkel climbs from the bonnet side past the roof. Its last point goes from z 0.45
        // back to 0.62, so the mouth faces forwards.
        car.FitOne(
            car.Pipe(
                0.045f,
                new(0.88f, 1.2f, 0.85f),
                new(0.86f, 1.4f, 0.62f),
                new(0.78f, 2, 0.45f),
                new(0.78f, 2.02f, 0.62f)
            ),
            Trim.Plastic
        );
        // Stands 0.13 behind the last hull station at -2, so the tyre hangs outside the tail and
        // not in it.
        car.SpareWheel(new(0, 1.25f, -2.13f), Direction.Back);
        car.MarkerLights(1, Trim.RedLamp);
        car.Pack(0.52f, 1.08f, 0.2f, 0.36f, Trim.Matt(0x9a3a22));
        car.Mirrors(Trim.Plastic);
        car.TailPipes(0.55f, 0.68f, 0.06f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Plough(0.3f, 0.92f, 1.02f, Trim.Yellow, Trim.Black);
        car.RollCage(Trim.Gunmetal);
        car.Spotlights(0.38f, 3, Trim.WarmLamp, 0.18f);
        car.Blower(1.35f);
        car.DoorArmour(0.54f, -0.56f, 0.74f, 1.24f, Trim.Steel);
        // The row runs at 0.98, close to the middle of the armour plate, which spans 0.74 to 1.24,
        // and both its ends lie within the plate's length.
        car.Spikes(Side, new(0.35f, 0.98f), new(-0.4f, 0.98f), 3, 0.2f);
    }
}
