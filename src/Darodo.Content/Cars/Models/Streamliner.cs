/*
 * Assembles a long coupe from a tapering central hull and separate black wings over the wheels.
 * Build makes the wings with a local function, so that front and rear share one cross-section, and
 * then adds the cabin, grille, exhausts and ornaments on top of those hulls. There is no override
 * of ProWheel or FitProKit here, so whatever CarDesign gives for them stands. Some fittings ask
 * the Coachwork for a point on its surface, and for that the hulls have to be there first.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A coachbuilt coupe with sweeping wings, a tall grille and a boat tail.</summary>
sealed class Streamliner()
    : CarDesign(new(1.65f, -1.3f, 0.8f, 0.37f, 0.37f, 0.25f), PaintColor.Crimson, PaintColor.Crimson)
{
    /// <summary>
    /// Sixteen pairs of wires make 32 bars at close range. An opponent's wheel shows only seven
    /// marks.
    /// </summary>
    public override Wheel Wheel => new(Spoke.Wire, 16, Tyre.Road);

    public override EngineNote Engine => EngineNote.Sport;

    public override Face Driver =>
        new("lean cape suit slick goatee stern smirk aged", 0xcfc8cc, Black, Black, 0x9c1428, Violet)
        {
            Eye = 0xd02828,
        };

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (2.25f, 0.3f, 0.28f, 0.95f),
                (1.2f, 0.46f, 0.24f, 1),
                (0, 0.68f, 0.2f, 1),
                (-1.2f, 0.64f, 0.22f, 0.96f),
                (-2.45f, 0.26f, 0.34f, 0.58f)
            )
            {
                Shoulder = 0.13f,
                Crown = 0.07f,
                Waist = 0.8f,
                Haunch = (0, 0),
                Nose = (0.14f, -0.15f),
                Tail = (0.1f, -0.2f),
            }
        );
        // It returns a new Hull at each call, so the two wings share settings but not an object.
        // An edit here alters both; only the stations differ.
        Hull Wing(params (float, float, float, float)[] stations) =>
            new(stations)
            {
                Offset = 0.7f,
                Shoulder = 0.17f,
                Crown = 0.05f,
                Tuck = 0.01f,
                Tumble = 0.02f,
                Haunch = (0, 0),
                Nose = (0.08f, -0.1f),
                Tail = (0.06f, 0),
            };
        // The front wing is highest, 0.89, at z = 1.55 near the front wheel, then sweeps down to
        // 0.3 and runs on level like a running board.
        car.Body(
            Wing(
                (2.35f, 0.2f, 0.28f, 0.62f),
                (2, 0.25f, 0.24f, 0.84f),
                (1.55f, 0.26f, 0.22f, 0.89f),
                (0.7f, 0.24f, 0.2f, 0.55f),
                (-0.1f, 0.22f, 0.2f, 0.3f),
                (-0.7f, 0.22f, 0.2f, 0.3f)
            ),
            Trim.Black
        );
        // The rear wing starts at z = -0.62, while the front one ends at -0.7. The 0.08 of overlap
        // hides the joint.
        car.Body(
            Wing(
                (-0.62f, 0.2f, 0.2f, 0.55f),
                (-0.95f, 0.25f, 0.2f, 0.84f),
                (-1.4f, 0.26f, 0.22f, 0.88f),
                (-2.4f, 0.14f, 0.28f, 0.45f)
            ),
            Trim.Black
        );
        car.Greenhouse(
            new((-0.05f, -1.6f), (-0.3f, -0.95f), (1.36f, 1.32f), (0.56f, 0.47f))
            {
                Roundness = 0.65f,
                Bow = 0.16f,
                Taper = 0.72f,
                Windows = [(0.07f, 0.62f)],
                Frames = Trim.Chrome,
                Glazing = (0.2f, 0.8f),
            }
        );
        car.Arches(Trim.Chrome, 0.008f, gap: 0.035f);
        // The outline goes past the centre line to x = -1, so that no gap is left in the middle.
        // Its lean from 0.14 to 0.23 and back gives the grille its curved edge.
        car.Grille(
            Front,
            Outline.Of(-1, 0.33f, 0.14f, 0.33f, 0.23f, 0.6f, 0.2f, 0.93f, -1, 0.95f),
            Trim.Chrome,
            upright: 6
        );
        car.Stripe(0, 0.015f, Trim.Chrome);
        car.Headlamp(new(0.44f, 0.84f, 2.12f), 0.115f, Trim.WarmLamp, Trim.Chrome);
        car.RoundLamp(Rear, 0.7f, 0.52f, 0.075f, Trim.RedLamp, 0.12f);
        car.NerfBar(0.36f, 0.72f, Trim.Chrome);
        // Four exhausts on a side, at z = 0.6, 0.8, 1 and 1.2. The limit of 1.3 lies midway
        // between the last step and the next, so rounding in the float sum can't add or drop one.
        for (float z = 0.6f; z < 1.3f; z += 0.2f)
            car.Fit(
                car.Pipe(
                    0.04f,
                    car.OnSide(z, 0.88f) + Direction.Left * 0.05f,
                    new(0.7f, 0.88f, z - 0.06f),
                    new(0.74f, 0.45f, z - 0.2f)
                ),
                Trim.Chrome
            );
        // With an x of 0 the fin stands on the centre line, and ends at z = -2.35, just short of
        // the tail at -2.45.
        car.Fins(0, -1.4f, -2.35f, 0.4f, Trim.Paint, 0.04f);
        // OnTop gives the height at z = 2.05, so the ornament needs no y of its own and follows
        // the bonnet when the stations change.
        car.Spike(car.OnTop(0, 2.05f), new(0, 0.5f, 1), 0.2f, Trim.Brass);
        car.Bumper(Front, 0.35f, 0.07f, Trim.Chrome, 0.12f);
        car.TailPipes(0.3f, 0.34f);
    }
}
