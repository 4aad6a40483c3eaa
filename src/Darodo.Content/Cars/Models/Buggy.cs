/*
 * Describes a dune buggy: its stance, paints, wheels, engine note and driver, and the calls that
 * build its bodywork. Build sets a narrow hull and cabin, then surrounds them with a cage, tubes,
 * rear mudguards, an engine and rows of spikes. FitProKit lays enamelled covers over some of those
 * same parts, so its coordinates follow the ones in Build and must be moved with them.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A caged dune buggy that bristles with spikes.</summary>
sealed class Buggy()
    : CarDesign(new(1.4f, -1.2f, 0.88f, 0.38f, 0.47f, 0.29f), PaintColor.Lime, PaintColor.Graphite)
{
    public override Wheel Wheel => new(Spoke.Blade, 6, Tyre.Knobbly, Spiked: true);

    public override Wheel ProWheel => new(Spoke.Swept, 5, Tyre.Knobbly, Spiked: true);

    public override EngineNote Engine => EngineNote.Boxer;

    public override Face Driver =>
        new("fine arched poncho long stetson lips scar", Fair, Ginger, 0x3f7046, Crimson, Amber)
        {
            Hat = 0x7a5230,
            Eye = 0x4a9a4a,
        };

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (1.98f, 0.3f, 0.44f, 0.62f),
                (1.1f, 0.48f, 0.3f, 0.86f),
                (0.5f, 0.66f, 0.28f, 0.92f),
                (-0.6f, 0.68f, 0.28f, 0.96f),
                (-0.95f, 0.48f, 0.32f, 0.92f),
                (-1.8f, 0.42f, 0.48f, 0.7f)
            )
            {
                Folded = true,
                Tuck = 0.16f,
                Tumble = 0.1f,
                Waist = 0.6f,
                Nose = (0.08f, 0),
            }
        );
        car.Greenhouse(
            new((0.62f, -0.85f), (0.15f, -0.62f), (1.42f, 1.44f), (0.52f, 0.43f))
            {
                Roundness = 0,
                Bow = 0.1f,
                Windows = [(0.06f, 0.85f)],
                Shell = Trim.Plastic,
            }
        );
        // Four slots in steps of -0.12, starting at z 1.45 and ending at 1.09.
        car.Vents(Top, car.Oblong(0.04f, 1.45f, 0.22f, 1.5f), 4, 0, -0.12f);
        car.Slashes(Side, -0.4f, 0.4f, 0.85f, 4, 0.26f, Trim.Black);
        car.RollCage(Trim.Paint);
        car.Suspension(0, 0.36f, Trim.Red);
        car.Suspension(2, 0.42f, Trim.Red);
        car.Engine(new(0, 0.92f, -1.36f), Trim.Paint);
        car.Fit(
            car.Pipe(0.03f, new(0.45f, 1.48f, -0.65f), new(0.42f, 1.15f, -1.85f), new(0.4f, 0.55f, -1.85f)),
            Trim.Paint
        );
        // A side tube that swings out to x 0.95 between the wheels and is back in at 0.5 by z
        // -0.7, ahead of the rear axle at -1.2.
        car.Fit(
            car.Pipe(
                0.035f,
                new(0.5f, 0.36f, 0.8f),
                new(0.92f, 0.4f, 0.55f),
                new(0.95f, 0.4f, -0.5f),
                new(0.5f, 0.36f, -0.7f)
            ),
            Trim.Gunmetal
        );
        // A mudguard over the rear wheel, centred at x 0.88 like the wheels. The outline of z and
        // height pairs goes back along the top and returns 0.03 lower, which gives the sheet its
        // thickness.
        car.Fit(
            car.Slab(0.88f, 0.34f, -0.75f, 0.86f, -1, 1.05f, -1.55f, 1.05f, -1.55f, 1.02f, -1.02f, 1.02f),
            Trim.Paint
        );
        car.BullBar(0.4f, 0.7f, 0.45f, Trim.Gunmetal);
        car.Headlamp(new(0.36f, 0.86f, 1.55f), 0.09f, Trim.WarmLamp, Trim.Black);
        car.RoundLamp(Rear, 0.31f, 0.66f, 0.07f, Trim.RedLamp);
        car.MarkerLights(2, Trim.AmberLamp);
        // On Top the two points are x and z, on Side they are z and height. The last vector makes
        // the spikes lean.
        car.Spikes(Top, new(0.12f, 1.8f), new(0.3f, 0.85f), 4, 0.16f, new(0.3f, 0, 0.3f));
        car.Spikes(Side, new(0.4f, 0.7f), new(-0.5f, 0.72f), 4, 0.22f, new(0, 0.3f, 0));
        car.Spikes(Top, new(0.36f, 0.05f), new(0.36f, -0.55f), 3, 0.2f, new(0.4f, 0, -0.2f));
        car.TailPipes(0.14f, 0.55f, 0.06f);
    }

    public override void FitProKit(Coachwork car)
    {
        var blaze = Trim.Enamel(0xf03410);
        // Slightly larger than the mudguard from Build, 0.36 wide against 0.34 and 1.07 high
        // against 1.05, so the enamel covers the paint instead of flickering against it.
        car.Fit(
            car.Slab(0.88f, 0.36f, -0.74f, 0.87f, -1, 1.07f, -1.58f, 1.07f, -1.58f, 1.03f, -1.02f, 1.03f),
            blaze
        );
        // Three spikes, at z -1.1, -1.3 and -1.5, with their feet on the cover's top at 1.07.
        for (float z = -1.1f; z > -1.6f; z -= 0.2f)
            car.Spike(new(0.92f, 1.07f, z), new(0.4f, 1, -0.7f), 0.24f);
        // With a depth of 0.02 the lamp's front face meets the cover's rear edge at z -1.58.
        car.Fit(Shapes.Box(0.3f, 0.05f, 0.02f).Moved(0.88f, 1.03f, -1.59f), Trim.RedLamp);
        // Sleeves the first leg of the pipe that Build runs down from the cage: 0.04 thick over
        // 0.03.
        car.Fit(car.Rod(new(0.45f, 1.48f, -0.65f), new(0.42f, 1.17f, -1.78f), 0.04f), blaze);
        car.Stripe(0.24f, 0.36f, blaze);
        car.Spotlights(0.12f, 2, Trim.WarmLamp, 0.16f);
        car.Plough(0.22f, 0.6f, 0.72f, Trim.Gunmetal, blaze);
        car.Saw(new(0.92f, 0.46f, 0.05f), 0.34f, flat: true);
        car.WindowBars(0, 3, Trim.Steel, cover: 0.25f);
    }
}
