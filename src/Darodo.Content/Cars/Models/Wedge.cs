/*
 * Sets out a low, flat-sided car with its vents and grilles drawn as slanting outlines. Build
 * folds the hull, puts the cabin on it, then works through the openings, the black graphics and
 * last the aerodynamic parts. FitProKit takes nothing off: it adds a second, higher wing, a deeper
 * splitter, spikes and small fins to the car that Build has made. Many neighbouring outlines are
 * matched by number, so widening one can run it into the next.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A knee-high wedge, all straight lines, with its engine behind the seats.</summary>
sealed class Wedge()
    : CarDesign(new(1.3f, -1.3f, 0.86f, 0.33f, 0.37f, 0.31f), PaintColor.Yellow, PaintColor.Sky)
{
    public override Wheel Wheel => new(Spoke.Dish, 5, Tyre.LowProfile);

    /// <summary>
    /// Spiked is left out and so false: this pro wheel keeps the plain hub cap.
    /// </summary>
    public override Wheel ProWheel => new(Spoke.Forked, 5, Tyre.LowProfile);

    public override EngineNote Engine => EngineNote.Sport;

    public override Face Driver =>
        new("lean racing spikes wry grin bolt", Fair, 0xf3e9a8, Black, 0xffd21c, Cyan) { Eye = 0x3c8ce0 };

    public override void Build(Coachwork car)
    {
        // Folded keeps the sides as creased planes. The top climbs steadily from 0.42 at the nose
        // to 0.96 at z = -1.2, which is what makes the wedge.
        car.Body(
            new(
                (2.3f, 0.84f, 0.17f, 0.42f),
                (1.45f, 0.98f, 0.15f, 0.78f),
                (0.9f, 0.98f, 0.15f, 0.82f),
                (-0.3f, 0.97f, 0.15f, 0.84f),
                (-1.2f, 1.04f, 0.17f, 0.96f),
                (-2.15f, 0.94f, 0.34f, 0.9f)
            )
            {
                Folded = true,
                Crown = 0.02f,
                Tumble = 0.1f,
                Tuck = 0.06f,
                Waist = 0.76f,
                Nose = (0.22f, -0.2f),
                Tail = (0.06f, 0.25f),
            }
        );
        // Two windows on a side: the first ends at 0.5 and the second starts at 0.53, and the 0.03
        // between them is the pillar.
        car.Greenhouse(
            new((1.05f, -1.7f), (0.12f, -0.6f), (1.13f, 1.15f), (0.8f, 0.52f))
            {
                Roundness = 0.1f,
                Bow = 0.25f,
                Taper = 0.82f,
                Windows = [(0.05f, 0.5f), (0.53f, 0.66f)],
            }
        );
        car.Arches(Trim.Paint, 0.03f, squared: true, gap: 0.045f);
        // This opening starts at x = 0.3 and the middle one below ends at 0.24, so a strip of
        // bodywork 0.06 wide stays between them.
        car.Grille(
            Front,
            Outline.Of(0.3f, 0.21f, 0.74f, 0.21f, 0.77f, 0.35f, 0.36f, 0.33f),
            Trim.Black,
            level: 1
        );
        car.Grille(Front, car.Oblong(-1, 0.21f, 0.24f, 0.3f), Trim.Black);
        car.Lamp(Front, Outline.Of(0.48f, 0.48f, 0.76f, 0.53f, 0.8f, 0.61f, 0.56f, 0.55f), Trim.ColdLamp, 3);
        car.Grille(
            Side,
            Outline.Of(-0.76f, 0.3f, -0.76f, 0.66f, 0.25f, 0.5f, 0.1f, 0.38f),
            Trim.Black,
            level: 3
        );
        // The lamps begin at x = 0.36, outside the rear grille's edge at 0.3, so the two don't
        // overlap.
        car.Lamp(Rear, Outline.Of(0.36f, 0.76f, 0.84f, 0.7f, 0.82f, 0.84f, 0.4f, 0.84f), Trim.RedLamp, 3);
        car.Grille(Rear, car.Oblong(-1, 0.66f, 0.3f, 0.84f), Trim.Black);
        // Three slots, each 0.12 behind the last. All of them stay ahead of the windscreen's foot
        // at z = 1.05.
        car.Vents(Top, Outline.Of(0.06f, 1.78f, 0.32f, 1.72f, 0.32f, 1.66f, 0.06f, 1.72f), 3, 0, -0.12f);
        // Four points as (z, y): the line drops to 0.7 at z = 0, then jumps up to 0.78 at z = 0.12
        // and runs back to the tail. The step forwards makes the kink.
        car.Pinstripe(Side, 0.05f, Trim.Black, 0.85f, 0.74f, 0, 0.7f, 0.12f, 0.78f, -0.85f, 0.8f);
        car.Stripe(0.1f, 0.3f, Trim.Black);
        car.Mark(Rear, Outline.Of(-1, 0.63f, 0.9f, 0.66f, 0.86f, 0.87f, -1, 0.87f), Trim.Black, 2);
        // The index ^1 counts from the end, so a window added earlier in the list leaves these
        // bars where they are.
        car.WindowBars(^1, 6, Trim.Black, cover: 0.5f);
        car.Scoop(0.72f, -0.8f, 0.2f, 0.13f, 0.8f, Trim.Paint);
        car.Splitter(0.15f, Trim.Plastic, 0.08f);
        car.Skirts(0.16f, Trim.Plastic);
        car.Diffuser(0.6f, 0.58f);
        car.Wing(-1.98f, 0.2f, 0.88f, Trim.Paint);
        car.Mirrors(Trim.Black);
        car.TailPipes(0.12f, 0.56f, 0.055f, 2);
    }

    public override void FitProKit(Coachwork car)
    {
        // It stands 0.07 behind Build's wing and higher, 0.46 against 0.2, and is wider too, so
        // both can be seen at once.
        car.Wing(-2.05f, 0.46f, 1.02f, Trim.Black, 0.42f);
        car.Splitter(0.11f, Trim.Gunmetal, 0.24f);
        car.Bottles(new(0.42f, 1.14f, -1.35f), 0.7f, Trim.ColdLamp, 0.08f);
        car.Scoop(0, 0.05f, 0.36f, 0.1f, 0.7f, Trim.Black);
        car.Fins(0.88f, 1.9f, 1.1f, 0.12f, Trim.Gunmetal, 0.025f);
        // On the front the points are (x, y): the row of three starts at 0.2 and rises slightly,
        // from 0.36 to 0.38, towards x = 0.7.
        car.Spikes(Front, new(0.2f, 0.36f), new(0.7f, 0.38f), 3, 0.28f);
    }
}
