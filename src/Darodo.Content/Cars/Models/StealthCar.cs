/*
 * Shapes a car of flat planes and thin lines of light. Build folds one hull, sinks a low canopy
 * into it, then adds slits, vents and pinstripes by outline, and last the two leaning tail fins.
 * FitProKit sets a blade across those fins' tips and horizontal ones along the flanks, so its
 * numbers follow from Build's. The properties describe wheels, sound and driver. An outline's
 * pairs change their meaning with the aspect: (x, y) at the front and rear, (z, y) on the side and
 * (x, z) on top.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A faceted arrowhead with a slit of a canopy and twin canted fins.</summary>
sealed class StealthCar()
    : CarDesign(new(1.35f, -1.35f, 0.86f, 0.34f, 0.37f, 0.3f), PaintColor.Graphite, PaintColor.Pearl)
{
    /// <summary>
    /// Blade widths are divided by the count too, so three blades are broad, 0.17 at their widest,
    /// and the five of ProWheel about 0.1.
    /// </summary>
    public override Wheel Wheel => new(Spoke.Blade, 3, Tyre.LowProfile);

    public override Wheel ProWheel => new(Spoke.Blade, 5, Tyre.LowProfile, Spiked: true);

    public override EngineNote Engine => EngineNote.Turbine;

    public override Face Driver => new("armour hood wraith", Pale, Black, 0x232a3a, 0x6a7c9c, Cyan);

    public override void Build(Coachwork car)
    {
        // Folded goes with a faceted body, as on Wedge. The width narrows to 0.86 at z = 0.1
        // between 1.02 and 1.05, which gives the waist, so that middle station matters.
        car.Body(
            new(
                (2.6f, 0.86f, 0.24f, 0.4f),
                (1.5f, 1.02f, 0.14f, 0.8f),
                (1, 1.02f, 0.14f, 0.8f),
                (0.1f, 0.86f, 0.14f, 0.72f),
                (-1, 1.05f, 0.15f, 0.9f),
                (-1.65f, 1.05f, 0.17f, 0.9f),
                (-2.35f, 0.9f, 0.42f, 0.74f)
            )
            {
                Folded = true,
                Crown = 0.07f,
                Tumble = 0.12f,
                Tuck = 0.12f,
                Waist = 0.55f,
                Nose = (0.55f, 0),
                Tail = (-0.22f, 0.2f),
            }
        );
        car.Greenhouse(
            new((0.55f, -1.7f), (-0.1f, -0.7f), (1.12f, 1.13f), (0.6f, 0.34f))
            {
                Roundness = 0,
                Bow = 0.65f,
                Taper = 0.55f,
                Windows = [(0.02f, 0.48f)],
                Glazing = (0.3f, 0.92f),
                BackLight = false,
            }
        );
        car.Arches(Trim.Black, 0.02f, squared: true, gap: 0.04f);
        car.Lamp(Front, Outline.Of(0.3f, 0.46f, 0.78f, 0.53f, 0.8f, 0.58f, 0.34f, 0.5f), Trim.Lamp(0xc08cff));
        car.Grille(Front, car.Oblong(0.1f, 0.28f, 0.7f, 0.36f), Trim.Black);
        car.Lamp(Rear, Outline.Of(0.3f, 0.66f, 0.8f, 0.62f, 0.8f, 0.67f, 0.3f, 0.71f), Trim.RedLamp);
        car.Grille(Side, Outline.Of(-0.3f, 0.3f, -0.78f, 0.26f, -0.78f, 0.66f, -0.45f, 0.6f), Trim.Black);
        // Four slots, each 0.13 behind the one before.
        car.Vents(Top, Outline.Of(0.45f, -1.2f, 0.7f, -1.32f, 0.7f, -1.37f, 0.45f, -1.25f), 4, 0, -0.13f);
        // After the trim and a gap value come the line's points, here (x, z): it runs from the
        // nose at z = 2.3 outwards and back to 0.3. The next line's points are (z, y).
        car.Pinstripe(Top, 0.02f, Trim.Lamp(0xc08cff), 0.02f, 2.3f, 0.5f, 1.3f, 0.68f, 0.3f);
        car.Pinstripe(Side, 0.02f, Trim.Lamp(0xc08cff), 0.85f, 0.24f, -0.25f, 0.22f);
        // A fin is drawn upright at the origin, leant over by 22 degrees and only then moved into
        // place, so it leans about its own foot. Its tip, 0.55 up, lands near x = 0.66 + 0.21 =
        // 0.87 and y = 0.86 + 0.51 = 1.37. Fit makes the twin.
        car.Fit(
            car.Slab(0, 0.04f, -1.3f, 0, -2.15f, -0.1f, -2.5f, 0.55f, -2.2f, 0.55f)
                .Turned(roll: -22)
                .Moved(0.66f, 0.86f, 0),
            Trim.Paint
        );
        car.Splitter(0.2f, Trim.Black, 0.06f);
        car.Diffuser(0.6f, 0.56f);
        car.TailPipes(0.13f, 0.62f, 0.085f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Jet(new(0.32f, 1.02f, -2.25f), 0.18f, 1.15f, Trim.Gunmetal, Trim.Lamp(0xc08cff));
        // The blade is 1.75 wide, so its ends at 0.875 meet the tips of Build's fins, and its
        // height of 1.33 to 1.39 fits them too. Change the fins' lean or height and this must be
        // worked out again.
        car.FitOne(car.Slab(0, 1.75f, -2.15f, 1.34f, -2.55f, 1.39f, -2.4f, 1.33f), Trim.Black);
        // Extrude draws the outline upright. The pitch of 90 lays it flat, so the outline's y
        // becomes z, and the blade ends up at height 0.24, sticking out to x = 1.25 beside a body
        // about 1.05 wide.
        car.Fit(
            Shapes
                .Extrude(Outline.Of(0.8f, 0.8f, 1.25f, -0.7f, 0.8f, -0.5f), 0.03f)
                .Turned(pitch: 90)
                .Moved(0, 0.24f, 0),
            Trim.Chrome
        );
        car.Spikes(Front, new(0.3f, 0.3f), new(0.75f, 0.3f), 2, 0.5f);
        car.Fins(0.86f, 1.7f, 0.8f, 0.14f, Trim.Gunmetal, 0.025f);
    }
}
