/*
 * Assembles a lorry tractor from four hulls, a cabin and a good deal of bolted-on hardware. Build
 * lays the cab first, then two wheel wings made by a local function, then a plain chassis behind,
 * and hangs the fittings on these. There is no override of ProWheel or FitProKit, so this design
 * takes what CarDesign supplies for both; the plough, the stacks and the spiked wheels are part of
 * the standard car.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A long-nosed lorry tractor with chimneys and a cow-catcher.</summary>
sealed class Hauler()
    : CarDesign(new(1.6f, -1.45f, 0.85f, 0.46f, 0.46f, 0.34f), PaintColor.Crimson, PaintColor.Crimson)
{
    public override Wheel Wheel => new(Spoke.Dish, 10, Tyre.Road, Spiked: true);

    public override EngineNote Engine => EngineNote.Diesel;

    public override Face Driver =>
        new("fine arched plaid bun headband lips aged cigar", Tan, Grey, 0x38608c, Crimson, Amber)
        {
            Lip = 0x94564c,
        };

    public override void Build(Coachwork car)
    {
        // The stations at 0.75 and 0.6 are close together on purpose: the second number jumps from
        // 0.68 to 0.92 within 0.15, which makes the step from narrow bonnet to wide cab. Spreading
        // them apart would turn it into a slope.
        car.Body(
            new(
                (2.3f, 0.54f, 0.45f, 1.4f),
                (0.75f, 0.68f, 0.45f, 1.48f),
                (0.6f, 0.92f, 0.42f, 1.48f),
                (-0.7f, 0.92f, 0.42f, 1.48f)
            )
            {
                Folded = true,
                Tumble = 0.05f,
                Tuck = 0.01f,
                Waist = 0.88f,
                Nose = (0.03f, 0),
                Tail = (0, 0),
            }
        );
        // Makes one wheel wing around the given z, moved off the centre line by Offset. For 1.6
        // the stations fall at 2.28, 1.9, 1.3 and 0.85. The calls pass 1.6 and -1.45, the first
        // two constructor arguments typed again, so the wings must be moved by hand with them.
        Hull Wing(float z) =>
            new(
                (z + 0.68f, 0.24f, 0.45f, 0.86f),
                (z + 0.3f, 0.26f, 0.42f, 1.06f),
                (z - 0.3f, 0.26f, 0.42f, 1.06f),
                (z - 0.75f, 0.24f, 0.42f, 0.72f)
            )
            {
                Offset = 0.78f,
                Shoulder = 0.1f,
                Crown = 0.03f,
                Tuck = 0,
                Tumble = 0.02f,
                Haunch = (0, 0),
                Nose = (0.02f, 0),
                Tail = (0.02f, 0),
            };
        car.Body(Wing(1.6f), Trim.Yellow);
        car.Body(Wing(-1.45f), Trim.Yellow);
        // Starts at -0.6, while the cab ends at -0.7, so the two overlap by 0.1 and no gap opens
        // behind the cab.
        car.Body(
            new((-0.6f, 0.55f, 0.45f, 0.85f), (-1.5f, 0.55f, 0.45f, 0.85f), (-2.25f, 0.55f, 0.45f, 0.85f))
            {
                Folded = true,
                Crown = 0,
                Tail = (0, 0),
            },
            Trim.Gunmetal
        );
        car.Greenhouse(
            new((0.52f, -0.62f), (0.36f, -0.6f), (2.04f, 2.08f), (0.85f, 0.76f))
            {
                Roundness = 0.15f,
                Bow = 0.12f,
                Taper = 1,
                Windows = [(0.06f, 0.7f)],
                Frames = Trim.Chrome,
                Shell = Trim.Yellow,
            }
        );
        car.Arches(Trim.Chrome, 0.012f, gap: 0.05f);
        car.Grille(Front, car.Oblong(-1, 0.64f, 0.44f, 1.32f), Trim.Chrome, upright: 7);
        car.Lamp(Front, car.Oblong(0.64f, 0.68f, 0.94f, 0.82f), Trim.WarmLamp, 2);
        car.Lamp(Rear, car.Oblong(0.62f, 0.56f, 0.94f, 0.68f), Trim.RedLamp, 2);
        car.Chevrons(0.66f, 0.8f, 3, 0.16f, Trim.White, Trim.Red);
        car.MarkerLights(4, Trim.AmberLamp);
        car.MudFlaps(0.5f, Trim.Plastic);
        car.Mark(Side, car.Oblong(-0.7f, 1.16f, 2.3f, 1.32f), Trim.Yellow);
        car.Door(0.48f, -0.35f, 0.75f, 1.45f);
        car.Plough(0.16f, 0.6f, 1.02f, Trim.Steel, Trim.Chrome);
        car.Stacks(new(0.92f, 0.9f, -0.72f), 1.45f, 0.085f);
        car.Bottles(new(0.88f, 0.48f, 0.05f), 1.1f, Trim.Chrome, 0.2f);
        car.Fit(car.Rod(new(0.78f, 1.05f, 0.85f), new(0.78f, 1.5f, 0.85f), 0.14f), Trim.Chrome);
        // Tilted before it is moved, so the visor turns about its own middle and then goes up to
        // the roof edge.
        car.FitOne(car.Block(1.5f, 0.025f, 0.26f).Turned(pitch: 22).Moved(0, 2.02f, 0.53f), Trim.Chrome);
        car.Spotlights(0.25f, 3, Trim.AmberLamp);
        // Rests at 0.9, just above the chassis top of 0.85, and close to the rear wing's -1.45.
        car.FitOne(Shapes.Cylinder(0.4f, 0.08f).Moved(0, 0.9f, -1.4f), Trim.Plastic);
        car.Mirrors(Trim.Chrome);
        car.TailPipes(0.25f, 0.55f, 0.07f);
    }
}
