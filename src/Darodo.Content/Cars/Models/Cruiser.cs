/*
 * Describes a two-tone cruiser through property overrides for wheels, engine note and driver, and
 * through two methods that issue calls on the Coachwork they are given. Neither method returns or
 * stores anything, so the finished car lives in that object. Build lays the hull and cabin first
 * and then hangs chrome, lamps and fins on them. FitProKit lays no body of its own, so it counts
 * on a Coachwork that Build has already worked on.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A long, low two-tone cruiser with tail fins and a mouthful of chrome.</summary>
sealed class Cruiser()
    : CarDesign(new(1.5f, -1.35f, 0.8f, 0.35f, 0.35f, 0.26f), PaintColor.Teal, PaintColor.Amber)
{
    public override Wheel Wheel => new(Spoke.Swept, 16, Tyre.Whitewall);

    public override Wheel ProWheel => new(Spoke.Wire, 14, Tyre.Whitewall, Spiked: true);

    public override EngineNote Engine => EngineNote.Muscle;

    public override Face Driver =>
        new("square suit quiff shades pencil calm grin", Tan, 0x3a2418, 0xd0a23a, Black, Amber);

    public override void Build(Coachwork car)
    {
        // Stations run from nose to tail, the first number falling from 2.42 to -2.55. Those at
        // 1.5 and -1.35 repeat the first two constructor arguments, so moving one means moving the
        // other.
        car.Body(
            new(
                (2.42f, 0.92f, 0.3f, 0.82f),
                (1.5f, 0.95f, 0.19f, 0.88f),
                (0, 0.96f, 0.17f, 0.87f),
                (-1.35f, 0.96f, 0.19f, 0.87f),
                (-2.55f, 0.88f, 0.32f, 0.8f)
            )
            {
                Shoulder = 0.13f,
                Crown = 0.07f,
                Waist = 0.6f,
                Nose = (0.08f, 0.15f),
                Tail = (0.06f, 0),
                Haunch = (0, 0.02f),
            }
        );
        car.Greenhouse(
            new((0.5f, -1.3f), (0.3f, -0.85f), (1.29f, 1.27f), (0.8f, 0.68f))
            {
                Bow = 0.36f,
                Roundness = 0.5f,
                Windows = [(0.06f, 0.52f), (0.54f, 0.9f)],
                Frames = Trim.Chrome,
                Shell = Trim.White,
            }
        );
        car.Arches(Trim.Chrome, 0.01f, gap: 0.035f);
        car.Grille(Front, car.Oblong(-1, 0.46f, 0.82f, 0.62f, 0.06f), Trim.Chrome, 2, 9);
        car.RoundLamp(Front, 0.75f, 0.73f, 0.075f, Trim.WarmLamp, 0.05f);
        car.RoundLamp(Front, 0.58f, 0.73f, 0.07f, Trim.WarmLamp, 0.04f);
        car.RoundLamp(Rear, 0.74f, 0.66f, 0.085f, Trim.RedLamp, 0.08f);
        car.Grille(Rear, car.Oblong(0.2f, 0.57f, 0.6f, 0.71f), Trim.Chrome, level: 3);
        // A white wedge with its point at (0.9, 0.74), opening to 0.5 and 0.8 at the tail. The two
        // pinstripes below trace its edges: at -2.5 the lower edge works out at about 0.507 and
        // the stripe ends at 0.505, so reshape them together.
        car.Mark(Side, Outline.Of(0.9f, 0.74f, -2.6f, 0.5f, -2.6f, 0.8f), Trim.White);
        car.Pinstripe(Side, 0.025f, Trim.Chrome, 2.2f, 0.78f, 0.9f, 0.745f, -2.5f, 0.8f);
        car.Pinstripe(Side, 0.025f, Trim.Chrome, 0.9f, 0.74f, -2.5f, 0.505f);
        car.Door(0.75f, -0.55f, 0.27f, 0.85f);
        car.Bonnet(0.6f, 2.35f, 0.9f);
        car.Stripe(0, 0.014f, Trim.Chrome);
        car.Fins(0.78f, -0.9f, -2.55f, 0.36f, Trim.Paint, 0.09f);
        // The red lamp and the chrome rod after it meet at z -2.5. The chrome ends at 0.078
        // against the lamp's 0.07, which leaves a thin collar around the lens.
        car.Fit(car.Rod(new(0.78f, 1, -2.5f), new(0.78f, 1, -2.76f), 0.07f, 0.025f), Trim.RedLamp);
        car.Fit(car.Rod(new(0.78f, 1, -2.1f), new(0.78f, 1, -2.5f), 0.04f, 0.078f), Trim.Chrome);
        car.Bumper(Front, 0.38f, 0.14f, Trim.Chrome, 0.08f);
        car.Bumper(Rear, 0.44f, 0.14f, Trim.Chrome, 0.07f);
        car.Fit(car.Barrel(0.09f, 0, 0.08f, 0.12f, 0, 0.24f).Moved(car.OnFront(0.4f, 0.44f)), Trim.Chrome);
        car.Mirrors(Trim.Chrome);
        car.TailPipes(0.5f, 0.33f);
        car.NumberPlate(0.63f);
    }

    public override void FitProKit(Coachwork car)
    {
        // The root is looked up on the hull and then raised by 0.05, so the tusks follow if the
        // bonnet line changes.
        car.Tusks(
            car.OnTop(0.02f, 2.25f) + Direction.Up * 0.05f,
            new(0.5f, -0.03f, -0.05f),
            new(0.7f, 0.22f, 0.25f),
            0.06f,
            Trim.Bone
        );
        car.Blower(1.45f, size: 1.1f);
        car.SidePipes(0.2f, Trim.Brass);
        car.Jet(new(0.3f, 1.06f, -2.5f), 0.2f, 0.9f, Trim.Brass, Trim.AmberLamp);
        car.DoorArmour(0.7f, -0.55f, 0.3f, 0.58f, Trim.Brass);
    }
}
