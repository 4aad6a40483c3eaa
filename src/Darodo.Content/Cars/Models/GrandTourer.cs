/*
 * Shapes a curved coupe with a long nose, using six hull stations and generous shoulder, haunch
 * and tail settings. Build works from the large forms to the small: hull, cabin and arches, then
 * openings, lamps, stripes and aerodynamic parts. FitProKit adds a tall wing, a second splitter,
 * tusks and window bars; it asks for points on the hull and for a window pane, so Build has to
 * come first on the same Coachwork.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A long-nosed coupe, all curves, crouched like a cat.</summary>
sealed class GrandTourer()
    : CarDesign(new(1.38f, -1.28f, 0.85f, 0.35f, 0.37f, 0.31f), PaintColor.Violet, PaintColor.Yellow)
{
    public override Wheel Wheel => new(Spoke.Split, 5, Tyre.LowProfile);

    public override Wheel ProWheel => new(Spoke.Woven, 10, Tyre.LowProfile);

    public override EngineNote Engine => EngineNote.Sport;

    /// <summary>
    /// The bare Violet here is a portrait colour brought in by the static using, not the
    /// PaintColor.Violet given to the constructor. Eye and Lip are set by initializer on top of the
    /// constructor's colours.
    /// </summary>
    public override Face Driver =>
        new("fine arched fur long domino sly earrings", Brown, 0x17141f, Plum, 0x2c2836, Violet)
        {
            Eye = 0xe8c22c,
            Lip = 0x7c1440,
        };

    public override void Build(Coachwork car)
    {
        // The rear station at -1.28 matches the second constructor argument, but the first, 1.38,
        // has no station of its own: the hull there is shaped by its neighbours at 1.8 and 0.7.
        car.Body(
            new(
                (2.3f, 0.78f, 0.19f, 0.56f),
                (1.8f, 0.9f, 0.16f, 0.68f),
                (0.7f, 0.91f, 0.15f, 0.8f),
                (-0.2f, 0.89f, 0.15f, 0.82f),
                (-1.28f, 0.95f, 0.18f, 0.86f),
                (-2.15f, 0.82f, 0.32f, 0.84f)
            )
            {
                Shoulder = 0.16f,
                Crown = 0.08f,
                Haunch = (0.08f, 0.12f),
                Tuck = 0.06f,
                Waist = 0.66f,
                Nose = (0.34f, -0.2f),
                Tail = (0.2f, 0.1f),
            }
        );
        car.Greenhouse(
            new((0.45f, -1.8f), (-0.15f, -0.8f), (1.17f, 1.16f), (0.7f, 0.52f))
            {
                Roundness = 0.6f,
                Bow = 0.32f,
                Taper = 0.8f,
                Windows = [(0.06f, 0.7f)],
                Frames = Trim.Chrome,
            }
        );
        car.Arches(Trim.Paint, 0.012f, gap: 0.035f);
        car.Grille(
            Front,
            Outline.Of(-1, 0.25f, 0.3f, 0.25f, 0.42f, 0.36f, 0.33f, 0.48f, -1, 0.49f),
            Trim.Chrome,
            level: 3
        );
        car.Grille(Front, Outline.Of(0.48f, 0.24f, 0.72f, 0.25f, 0.72f, 0.42f, 0.55f, 0.37f), Trim.Black);
        car.Lamp(Front, Outline.Of(0.44f, 0.53f, 0.68f, 0.55f, 0.8f, 0.68f, 0.6f, 0.63f), Trim.WarmLamp, 2);
        car.Lamp(Rear, Outline.Of(0.25f, 0.72f, 0.7f, 0.67f, 0.78f, 0.77f, 0.25f, 0.76f), Trim.RedLamp);
        car.Vents(Side, Outline.Of(0.82f, 0.4f, 0.86f, 0.4f, 0.74f, 0.68f, 0.68f, 0.68f), 3, -0.1f, 0);
        // Five slots, stepped by -0.08 along the bonnet. The first covers 1.45 to 1.49, so slots
        // of 0.04 alternate with gaps of 0.04 and the last starts at 1.13. A step below 0.04 would
        // make them overlap.
        car.Vents(Top, car.Oblong(0.26f, 1.45f, 0.42f, 1.49f), 5, 0, -0.08f);
        car.Stripe(0, 0.12f, Trim.Black);
        car.Stripe(0.14f, 0.16f, Trim.Brass);
        car.Door(0.44f, -0.68f, 0.26f, 0.8f);
        car.Splitter(0.17f, Trim.Plastic, 0.06f);
        car.Skirts(0.16f, Trim.Plastic);
        car.Diffuser(0.55f, 0.54f);
        car.Ducktail(-2.02f, 0.58f, 0.08f, Trim.Paint);
        car.Mirrors(Trim.Paint);
        car.TailPipes(0.42f, 0.46f, 0.05f, 2);
        car.NumberPlate(0.63f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Wing(-1.9f, 0.36f, 0.95f, Trim.Black, 0.4f);
        car.Tusks(
            car.OnFront(0.46f, 0.3f),
            new(0, -0.12f, 0.3f),
            new(-0.04f, 0.12f, 0.5f),
            0.055f,
            Trim.Chrome
        );
        // Lower and longer than the plastic splitter in Build: 0.12 against 0.17 in the first
        // number, 0.18 against 0.06 in the last.
        car.Splitter(0.12f, Trim.Gunmetal, 0.18f);
        car.Scoop(0, 1.55f, 0.4f, 0.1f, 0.8f, Trim.Black);
        car.SidePipes(0.22f, Trim.Brass);
        car.Slashes(Side, -0.45f, 0.35f, 0.72f, 4, 0.2f, Trim.Black);
        // The index ^1 counts from the end, so it keeps meaning the last pane if a span is added
        // to Windows.
        car.WindowBars(^1, 5, Trim.Black, cover: 0.55f);
    }
}
