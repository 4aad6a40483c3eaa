/*
 * Builds a long-bonneted dragster whose supercharger and side pipes belong to the standard car,
 * not to the pro kit. Build sets the hull, cabin and arches before the grilles, flames, stripes
 * and running gear that sit on them. FitProKit then supplies a plough, more stacks, a wing, a cage
 * and spikes, and needs the body from Build to be there already. The property overrides hold no
 * state and make a new Wheel or Face when read.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>An endless bonnet with two superchargers, and a cabin pushed back over huge tyres.</summary>
sealed class Dragster()
    : CarDesign(new(1.62f, -1.38f, 0.86f, 0.35f, 0.44f, 0.3f), PaintColor.Graphite, PaintColor.Crimson)
{
    public override Wheel Wheel => new(Spoke.Blade, 5, Tyre.Lettered);

    public override Wheel ProWheel => new(Spoke.Swept, 6, Tyre.Lettered, Spiked: true);

    public override EngineNote Engine => EngineNote.Blown;

    public override Face Driver =>
        new("square fur long crown beard stern grim aged implant chain", Tan, Grey, 0x6e1420, 0xd9d2c4, Red);

    public override void Build(Coachwork car)
    {
        // The fourth number climbs from 0.66 at the nose to 1.04 at the tail, which gives the car
        // its raked line. The stations at 1.62 and -1.38 match the first two constructor arguments
        // and should stay in step with them.
        car.Body(
            new(
                (2.5f, 0.9f, 0.2f, 0.66f),
                (1.62f, 0.96f, 0.16f, 0.83f),
                (0, 0.93f, 0.19f, 0.92f),
                (-1.38f, 1, 0.26f, 1.02f),
                (-2.25f, 0.92f, 0.48f, 1.04f)
            )
            {
                Nose = (0.25f, -0.25f),
                Tail = (0.05f, 0.3f),
                Haunch = (0.06f, 0.05f),
                Tuck = 0.08f,
            }
        );
        car.Greenhouse(
            new((-0.1f, -1.7f), (-0.6f, -1.25f), (1.28f, 1.32f), (0.76f, 0.58f))
            {
                Windows = [(0.05f, 0.7f)],
                Bow = 0.25f,
            }
        );
        car.Arches(Trim.Black, 0.04f);
        car.Grille(Front, Outline.Of(-1, 0.27f, 0.55f, 0.27f, 0.42f, 0.6f, -1, 0.6f), Trim.Chrome, upright: 5);
        car.Lamp(Front, Outline.Of(0.53f, 0.5f, 0.8f, 0.52f, 0.83f, 0.62f, 0.5f, 0.58f), Trim.AmberLamp, 3);
        car.Grille(Front, Outline.Of(0.64f, 0.27f, 0.82f, 0.27f, 0.82f, 0.42f, 0.6f, 0.42f), Trim.Black);
        car.Lamp(Rear, car.Oblong(0.06f, 0.85f, 0.8f, 0.93f), Trim.RedLamp, 6);
        car.Flames(1.15f, 0.6f, 2, 0.52f, Trim.Enamel(0xf0560f), Trim.Yellow);
        car.Door(0.1f, -0.8f, 0.32f, 0.93f);
        // The enamel stripe goes on first and reaches 0.53, the black one 0.5, so a rim of 0.03 is
        // left showing along the edge. Keep this order, because neither call passes a level to say
        // which lies on top.
        car.Stripe(0, 0.53f, Trim.Enamel(0xf0560f));
        car.Stripe(0, 0.5f, Trim.Black);
        car.Blower(1.35f, 0.23f);
        car.SidePipes(0.25f, Trim.Chrome);
        car.Splitter(0.18f, Trim.Gunmetal);
        car.Ducktail(-2.15f, 0.82f, 0.2f, Trim.Black);
        car.Diffuser(0.6f, 0.7f);
        car.Mirrors(Trim.Black);
        car.TailPipes(0.62f, 0.62f, 0.075f);
        car.NumberPlate(0.76f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Plough(0.1f, 0.55f, 0.98f, Trim.Gunmetal, Trim.Chrome);
        // Two sets of stacks, 0.2 apart in z; the rear set is 0.12 taller, so the tips step up
        // towards the cabin.
        car.Stacks(new(0.72f, 0.9f, 0.45f), 0.4f);
        car.Stacks(new(0.72f, 0.9f, 0.25f), 0.52f);
        car.Wing(-2.05f, 0.52f, 1, Trim.Black, 0.44f);
        car.RollCage(Trim.Chrome);
        car.Spikes(Top, new(0.85f, -0.95f), new(0.85f, -1.75f), 4, 0.16f, new(0.6f, 0, -0.4f));
    }
}
