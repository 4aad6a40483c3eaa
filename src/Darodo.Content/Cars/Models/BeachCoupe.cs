/*
 * Describes a rally coupe: its stance, paints, wheels, engine note and driver, and the calls that
 * shape its bodywork. Build makes the central hull, adds separate wings over the axles through a
 * local function, then the cabin and fittings, and leaves the rear engine and the roof's surfboard
 * to two helpers. FitProKit adds parts placed around what Build has made, such as stacks that rise
 * beside the engine.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A short round-backed coupe rigged for rallies, with its engine bared and a surfboard on the roof.</summary>
sealed class BeachCoupe() : CarDesign(new(1.25f, -1.2f, 0.8f, 0.35f, 0.37f), PaintColor.Sky, PaintColor.Violet)
{
    /// <summary>
    /// Used for the arches, stripe, side mark, mirrors and the surfboard's stripe, so a change here
    /// recolours them all.
    /// </summary>
    static readonly Trim Blaze = Trim.Enamel(0xff6a10);
    static readonly Trim Wings = Trim.Matt(0x33363d);

    public override Wheel Wheel => new(Spoke.Straight, 8, Tyre.Knobbly);

    public override Wheel ProWheel => new(Spoke.Straight, 8, Tyre.Road, Spiked: true);

    public override EngineNote Engine => EngineNote.Boxer;

    public override Face Driver =>
        new("fine arched racing long smile earrings", Tan, Blond, 0x1c9aa0, 0xff7a59, Amber)
        {
            Eye = 0x2e9c9a,
            Lip = 0xd4544e,
        };

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (2.02f, 0.42f, 0.3f, 0.56f),
                (1.6f, 0.58f, 0.25f, 0.78f),
                (0.7f, 0.74f, 0.22f, 0.92f),
                (-0.6f, 0.76f, 0.22f, 0.95f),
                (-1.4f, 0.64f, 0.25f, 0.9f),
                (-1.98f, 0.46f, 0.32f, 0.62f)
            )
            {
                Crown = 0.12f,
                Shoulder = 0.2f,
                Haunch = (0, 0),
                Nose = (0.16f, -0.3f),
                Tail = (0.12f, -0.2f),
            }
        );
        // Shapes a wing around the axle at z. Only the three middle sections depend on top; the
        // ends stay at 0.54 and 0.46. For z 1.25 and top 0.86 it runs from 1.93 to 0.55 with its
        // crest over the axle. Keep top above 0.6, or the section at z + 0.35 drops below the
        // front end.
        Hull Wing(float z, float top) =>
            new(
                (z + 0.68f, 0.17f, 0.28f, 0.54f),
                (z + 0.35f, 0.24f, 0.25f, top - 0.06f),
                (z, 0.25f, 0.23f, top),
                (z - 0.36f, 0.24f, 0.23f, top - 0.08f),
                (z - 0.7f, 0.2f, 0.23f, 0.46f)
            )
            {
                Offset = 0.71f,
                Shoulder = 0.16f,
                Crown = 0.04f,
                Tuck = 0.01f,
                Tumble = 0.02f,
                Haunch = (0, 0),
                Nose = (0.12f, -0.45f),
                Tail = (0.1f, -0.45f),
            };
        // 1.25 here and -1.2 below repeat the axle positions in the constructor's Stance. Change
        // them together, or the wings no longer sit over the wheels.
        car.Body(Wing(1.25f, 0.86f), Wings);
        car.Body(Wing(-1.2f, 0.9f), Wings);
        car.Greenhouse(
            new((0.6f, -1.42f), (0.26f, -0.6f), (1.42f, 1.38f), (0.67f, 0.55f))
            {
                Roundness = 0.8f,
                Bow = 0.15f,
                Taper = 0.84f,

                Windows = [(0.08f, 0.5f), (0.54f, 0.82f)],
                Glazing = (0.16f, 0.84f),
            }
        );
        car.Arches(Blaze, 0.03f, gap: 0.05f);
        car.Recess(Rear, car.Oblong(-1, 0.36f, 0.36f, 0.84f), Trim.Void, depth: 0.1f);
        car.Headlamp(new(0.7f, 0.71f, 1.8f), 0.1f, Trim.ColdLamp, Trim.Black);
        car.Headlamp(new(0.13f, 0.7f, 2.03f), 0.095f, Trim.WarmLamp, Trim.Black);
        car.Headlamp(new(0.36f, 0.66f, 1.99f), 0.085f, Trim.AmberLamp, Trim.Black);
        car.Lamp(Rear, Outline.Of(0.6f, 0.6f, 0.84f, 0.6f, 0.82f, 0.72f, 0.62f, 0.72f), Trim.RedLamp, 2);
        car.Stripe(0, 0.17f, Blaze);
        car.Pinstripe(Top, 0.04f, Trim.White, 0.21f, 2.1f, 0.21f, -2.1f);
        car.Mark(Side, Outline.Of(0.55f, 0.28f, 0.55f, 0.4f, -0.5f, 0.8f, -0.5f, 0.28f), Blaze);
        car.Roundel(0.02f, 0.6f, 0.19f);
        car.Door(0.52f, -0.46f, 0.3f, 0.92f);

        car.Skirts(0.25f, Trim.Steel);
        car.BullBar(0.28f, 0.54f, 0.62f, Trim.Gunmetal);
        car.NerfBar(0.36f, 0.55f, Trim.Steel);

        // The centre's height of 0.58 lies within the rear recess cut above, which spans 0.36 to
        // 0.84, so the engine shows in the opening.
        FitEngine(car, new(0, 0.58f, -1.86f));
        car.RoofRack(0.2f, -0.6f, 0.45f, Trim.Black);
        FitBoard(car);
        car.Mirrors(Blaze);
        car.TailPipes(0.43f, 0.46f, 0.065f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Spotlights(0.28f, 1, Trim.AmberLamp);
        car.Spikes(Side, new(0.3f, 0.32f), new(-0.3f, 0.32f), 2, 0.3f);
        // Nearly the same z as the engine's centre, -1.86, so the stacks seem to rise out of it.
        car.Stacks(new(0.3f, 0.7f, -1.85f), 0.55f, 0.05f);
        car.Wing(-1.75f, 0.34f, 0.8f, Trim.White);
        car.Scoop(0, 1.5f, 0.34f, 0.1f, 0.5f, Trim.Chrome);
    }

    /// <summary>A flat four: the fan in the middle, and a cylinder head with its air filter on each side.</summary>
    static void FitEngine(Coachwork car, Vector3 centre)
    {
        car.FitOne(car.Block(0.6f, 0.22f, 0.3f).Moved(centre + Direction.Down * 0.07f), Trim.Gunmetal);
        // Four fins, at -0.15, -0.1, -0.05 and 0. The limit of 0.02 lies between steps, so float
        // error in y cannot add or drop one. Only the right-hand head is described: Fit puts a
        // part on both sides, FitOne places it once.
        for (float y = -0.15f; y < 0.02f; y += 0.05f)
            car.Fit(Shapes.Box(0.18f, 0.016f, 0.2f).Moved(centre + new Vector3(0.24f, y, -0.08f)), Trim.Chrome);
        car.FitOne(
            car.Barrel(0.1f, -0.16f, 0.13f, -0.2f, 0.15f, -0.18f, 0.15f, 0.1f)
                .Moved(centre + Direction.Up * 0.08f),
            Trim.Chrome
        );
        // The mesh reaches a radius of 0.11 and the housing's inner edge is at 0.1, so the overlap
        // leaves no gap around the fan.
        car.FitOne(car.Barrel(0, -0.2f, 0.11f, -0.16f).Moved(centre + Direction.Up * 0.08f), Trim.Mesh);
        car.Fit(
            car.Rod(
                centre + new Vector3(0.25f, 0.04f, -0.06f),
                centre + new Vector3(0.26f, 0.22f, -0.06f),
                0.07f
            ),
            Trim.Red
        );
    }

    static void FitBoard(Coachwork car)
    {
        // Only half the outline is given and then mirrored. The pitch lays the board flat, with
        // its length along the car.
        var board = Shapes
            .Extrude(
                Outline.Mirrored(Outline.Of(0.1f, -0.85f, 0.18f, -0.3f, 0.17f, 0.3f, 0.1f, 0.7f, 0.01f, 0.92f)),
                0.035f
            )
            .Turned(pitch: 90);
        // The board rolls about its own middle before it is moved onto the roof. All three parts
        // pass through here, so they stay aligned.
        Shape Racked(Shape part) =>
            part.Turned(roll: -18).Moved(car.OnTop(0, -0.2f) + new Vector3(0.38f, 0.13f, 0));
        car.FitOne(Racked(board), Trim.White);
        // Narrower than the board but 1.2 times as thick, 0.042 against 0.035, so the stripe
        // stands out of the white surface instead of coinciding with it.
        car.FitOne(Racked(board.Scaled(0.4f, 1.2f, 0.98f)), Blaze);
        car.FitOne(Racked(car.Slab(0, 0.015f, -0.5f, 0, -0.72f, 0, -0.8f, 0.2f)), Trim.Black);
    }
}
