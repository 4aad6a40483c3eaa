/*
 * Builds a single-seater from a slim centre hull and a side pod, with no call to Arches, so the
 * wheels stand bare. Build lays both hulls, then an open cockpit, and then places the wings, floor
 * and suspension by coordinates that fit the hulls. Neither ProWheel nor FitProKit is overridden,
 * so CarDesign decides what the pro version gets.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A single-seater with bare wheels, side pods and a wing at each end.</summary>
sealed class OpenWheeler()
    : CarDesign(new(1.5f, -1.4f, 0.86f, 0.35f, 0.4f, 0.34f), PaintColor.Crimson, PaintColor.Crimson)
{
    /// <summary>
    /// One trim shared by the pods, the front wing and the rear wing, so a single edit recolours
    /// them together.
    /// </summary>
    static readonly Trim Livery = Trim.Enamel(0x1b62d8);

    public override Wheel Wheel => new(Spoke.Woven, 7, Tyre.Lettered);

    public override EngineNote Engine => EngineNote.Sport;

    public override Face Driver => new("square racing helmet", Fair, Black, White, 0xe3ae3c, Amber);

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (2.45f, 0.13f, 0.22f, 0.34f),
                (1.5f, 0.26f, 0.2f, 0.58f),
                (0.4f, 0.4f, 0.13f, 0.7f),
                (-0.7f, 0.42f, 0.13f, 0.78f),
                (-2, 0.24f, 0.24f, 0.58f)
            )
            {
                Shoulder = 0.1f,
                Haunch = (0, 0),
                Nose = (0.06f, 0),
                Tail = (0.02f, 0),
            }
        );
        // Offset moves this hull 0.6 off the centre line. Its stations follow the same
        // nose-to-tail order as the main hull's.
        car.Body(
            new((0.7f, 0.26f, 0.16f, 0.54f), (0, 0.3f, 0.13f, 0.58f), (-0.92f, 0.2f, 0.13f, 0.42f))
            {
                Offset = 0.6f,
                Shoulder = 0.09f,
                Haunch = (0, 0),
                Nose = (0, 0.2f),
                Tail = (0.08f, 0),
            },
            Livery
        );
        car.Greenhouse(
            new((0.45f, -0.6f), (0.05f, -0.4f), (0.98f, 1), (0.3f, 0.2f))
            {
                Roundness = 0.8f,
                Bow = 0.35f,
                Windows = [(0.06f, 0.8f)],
                BackLight = false,
                Glazing = (0.12f, 1),
            }
        );
        car.Stripe(0, 0.09f, Trim.White);
        car.Mark(Top, car.Oblong(0.55f, -1, 0.72f, 0.8f), Trim.White);
        car.Roundel(0.1f, 0.35f, 0.13f);
        // The dark intake stands at 0.705, a hair in front of the pod's first station at 0.7. At
        // the same depth the two surfaces would compete and flicker.
        car.Fit(Shapes.Quad(0.36f, 0.17f).Turned(yaw: 180).Moved(0.63f, 0.41f, 0.705f), Trim.Void);
        car.Scoop(0, -0.5f, 0.24f, 0.16f, 1.2f, Trim.Paint);
        car.Fins(0, -0.9f, -1.85f, 0.42f, Trim.White, 0.03f);
        // After the position 0 and the width 1.9 come pairs of z and height for the wing's side
        // profile. The end plate in the next call stands at 0.95, half that width, so a wider wing
        // needs its plates moved out by half the increase.
        car.FitOne(car.Slab(0, 1.9f, 2.45f, 0.13f, 2.05f, 0.22f, 2.0f, 0.21f, 2.2f, 0.12f), Livery);
        car.Fit(car.Slab(0.95f, 0.025f, 2.5f, 0.1f, 1.98f, 0.1f, 1.98f, 0.36f, 2.3f, 0.28f), Trim.White);
        // Half the length of 1.85 is 0.925, so the floor ends level with the pods, whose last
        // station is at -0.92.
        car.FitOne(car.Block(1.7f, 0.03f, 1.85f).Moved(0, 0.12f, 0), Trim.Plastic);
        // The pair of calls uses 0 and 2, not 0 and 1, and the rear one takes a larger second
        // value, 0.28 against 0.2.
        car.Suspension(0, 0.2f, Trim.Yellow);
        car.Suspension(2, 0.28f, Trim.Yellow);
        car.Wing(-1.95f, 0.55f, 0.85f, Livery, 0.46f);
        car.Headlamp(new(0.24f, 0.42f, 1.95f), 0.05f, Trim.ColdLamp, Trim.Black);
        car.RoundLamp(Rear, 0.1f, 0.52f, 0.045f, Trim.RedLamp);
        car.TailPipes(0.12f, 0.36f, 0.06f);
    }
}
