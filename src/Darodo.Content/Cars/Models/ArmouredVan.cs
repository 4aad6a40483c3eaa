/*
 * Describes an armoured van as a stance, two paints, wheels, an engine note, a driver's face and a
 * list of bodywork calls. Build lays down the hull and the cabin first and then dresses them with
 * plates, lamps, rails and bumpers. FitProKit holds only the extra armament, and some of it is
 * placed by the measurements used in Build, so the two have to be changed together.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A slab-sided armoured carrier with slits for windows.</summary>
sealed class ArmouredVan()
    : CarDesign(new(1.45f, -1.4f, 0.86f, 0.44f, 0.44f, 0.34f), PaintColor.Sand, PaintColor.Olive)
{
    public override Wheel Wheel => new(Spoke.Dish, 5, Tyre.Knobbly);

    /// <summary>
    /// Without this override the base class would return Wheel for the pro version too.
    /// </summary>
    public override Wheel ProWheel => new(Spoke.Dish, 8, Tyre.Knobbly, Spiked: true);

    public override EngineNote Engine => EngineNote.Diesel;

    public override Face Driver =>
        new("square armour army stubble stern grim scar cigar", Olive, Grey, Khaki, Amber, Red);

    public override void Build(Coachwork car)
    {
        // Sections run from nose to tail, beginning with their z. The last three share a top of
        // 1.3, which keeps the rear deck level.
        car.Body(
            new(
                (2.35f, 0.86f, 0.6f, 1.02f),
                (1.75f, 1, 0.36f, 1.2f),
                (0.9f, 1.02f, 0.34f, 1.3f),
                (-1.9f, 1.02f, 0.36f, 1.3f),
                (-2.3f, 0.98f, 0.58f, 1.3f)
            )
            {
                Folded = true,
                Crown = 0.03f,
                Tuck = 0.1f,
                Tumble = 0.08f,
                Waist = 0.72f,
                Nose = (0.18f, 0.1f),
                Tail = (0, 0),
            }
        );
        // The window ranges rise and do not overlap. Three of them are only 0.1 wide, which makes
        // them slits.
        car.Greenhouse(
            new((1, -2.2f), (0.55f, -2.02f), (1.84f, 1.9f), (0.92f, 0.7f))
            {
                Roundness = 0,
                Bow = 0.22f,
                Taper = 0.98f,
                Glazing = (0.42f, 0.8f),
                Windows = [(0.03f, 0.22f), (0.36f, 0.46f), (0.56f, 0.66f), (0.76f, 0.86f)],
                Frames = Trim.Gunmetal,
            }
        );
        car.Arches(Trim.Gunmetal, 0.06f, squared: true, gap: 0.08f);
        car.Grille(Front, car.Oblong(-1, 0.72f, 0.45f, 0.98f), Trim.Gunmetal, level: 4);
        car.Lamp(Front, car.Oblong(0.53f, 0.84f, 0.76f, 0.95f), Trim.WarmLamp, 3);
        car.Lamp(Rear, car.Oblong(0.68f, 0.85f, 0.86f, 1.12f), Trim.RedLamp, 2);
        // The first slot is repeated five times in steps of -0.11, so the last one starts at z
        // 1.85 - 0.44 = 1.41, still ahead of the cabin's foot at z 1.
        car.Vents(Top, car.Oblong(0.08f, 1.85f, 0.5f, 1.9f), 5, 0, -0.11f);
        car.Slashes(Side, -2, 1.1f, 1.24f, 5, 0.2f, Trim.Black);
        // Side outlines are pairs of z and height. This plate spans -0.78 to 0.82 and so ends well
        // short of the axles at 1.45 and -1.4.
        car.Plate(Side, Outline.Of(-0.72f, 0.48f, 0.75f, 0.48f, 0.82f, 0.98f, -0.78f, 0.98f), Trim.DarkPaint);
        car.Chevrons(0.68f, 0.83f, 4, 0.22f, Trim.Black, Trim.Yellow);
        car.Pack(0.36f, 1.06f, 0.3f, 0.38f, Trim.Matt(0x4c5a30));
        car.MarkerLights(3, Trim.AmberLamp);
        car.MudFlaps(0.5f, Trim.Plastic);
        car.Plate(Top, car.Spot(0, -1.55f, 0.32f), Trim.Gunmetal, 0.06f, riveted: false);
        car.Plate(Side, Outline.Of(0.95f, 1.06f, 1.7f, 1.06f, 1.6f, 1.18f, 0.95f, 1.25f), Trim.Steel, 0.015f);
        car.Mark(Side, car.Oblong(-0.9f, 1.12f, 0.8f, 1.2f), Trim.Yellow);
        car.Stripe(0.56f, 0.62f, Trim.Black);
        // A rail that leaves the side at z -0.5, runs 0.08 clear of it and returns at -1.8. Taking
        // the points from OnSide ties it to the hull and not to fixed widths.
        car.Fit(
            car.Pipe(
                0.018f,
                car.OnSide(-0.5f, 1.4f),
                car.OnSide(-0.5f, 1.4f) + Direction.Right * 0.08f,
                car.OnSide(-1.8f, 1.4f) + Direction.Right * 0.08f,
                car.OnSide(-1.8f, 1.4f)
            ),
            Trim.Gunmetal
        );
        car.BullBar(0.6f, 1.12f, 0.78f, Trim.Black);
        car.Bumper(Front, 0.6f, 0.2f, Trim.Gunmetal, 0.1f);
        car.Bumper(Rear, 0.6f, 0.14f, Trim.Gunmetal);
        car.Skirts(0.36f, Trim.Gunmetal);
        car.Underframe();
        car.Aerial(0.6f, -1.9f, 0.8f);
        car.Mirrors(Trim.Gunmetal);
        car.TailPipes(0.6f, 0.55f, 0.07f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Plough(0.18f, 0.85f, 1.08f, Trim.Rust, Trim.Gunmetal);
        car.Spotlights(0.5f, 3, Trim.WarmLamp);
        car.Stacks(new(0.98f, 1.1f, -0.05f), 0.95f, 0.07f);
        // The row sits at height 0.74, within the side plate from Build, which covers 0.48 to
        // 0.98.
        car.Spikes(Side, new(0.6f, 0.74f), new(-0.55f, 0.74f), 4, 0.22f);
        // At 2.05 with a radius of 0.14, the bottles' underside is at 1.91, just above the roof's
        // 1.9. Raise them if the roof rises.
        car.Bottles(new(0.5f, 2.05f, -1.4f), 0.9f, Trim.Red, 0.14f);
        car.WindowBars(0, 4, Trim.Gunmetal, upright: true, cover: 0.25f);
    }
}
