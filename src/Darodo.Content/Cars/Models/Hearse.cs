/*
 * Builds a long hearse with brass fittings, lamps in one repeated colour and a coffin in a roof
 * rack. Build forms the hull and cabin, adds lamps and trim, and then places separate shapes whose
 * coordinates have to agree with the roof and with each other. FitProKit puts a larger horned
 * skull on the nose, a blower, a rising row of stacks and roof-side spikes; it looks up a point on
 * the hull, so it relies on Build having shaped the same Coachwork.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A long hearse with an upright grille, lanterns, and a coffin on its roof.</summary>
sealed class Hearse()
    : CarDesign(new(1.6f, -1.45f, 0.81f, 0.36f, 0.38f, 0.27f), PaintColor.Midnight, PaintColor.Pearl)
{
    public override Wheel Wheel => new(Spoke.Woven, 8, Tyre.Whitewall);

    public override Wheel ProWheel => new(Spoke.Blade, 7, Tyre.Whitewall, Spiked: true);

    public override EngineNote Engine => EngineNote.Muscle;

    public override Face Driver =>
        new("lean suit dreads top-hat skull-paint grin", Dark, Black, Plum, Crimson, Green)
        {
            Hat = Black,
            Eye = 0x7cf08a,
        };

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (2.45f, 0.88f, 0.3f, 0.88f),
                (1.6f, 0.93f, 0.19f, 0.93f),
                (0, 0.94f, 0.17f, 0.95f),
                (-1.45f, 0.95f, 0.2f, 0.97f),
                (-2.5f, 0.9f, 0.32f, 0.96f)
            )
            {
                Shoulder = 0.09f,
                Nose = (0.2f, 0.1f),
                Tail = (0.08f, 0),
                Haunch = (0.02f, 0.02f),
            }
        );
        // Two window spans, as fractions of the side: the space from 0.27 to 0.33 is the pillar,
        // and what lies behind 0.68 stays blind.
        car.Greenhouse(
            new((0.75f, -2.32f), (0.4f, -2.15f), (1.46f, 1.56f), (0.82f, 0.7f))
            {
                Roundness = 0.32f,
                Taper = 0.98f,
                Windows = [(0.03f, 0.27f), (0.33f, 0.68f)],
                Frames = Trim.Brass,
                Shell = Trim.Matt(0x2c2233),
            }
        );
        car.Arches(Trim.Paint, 0.02f, gap: 0.04f);
        car.Grille(Front, car.Oblong(-1, 0.44f, 0.34f, 0.86f), Trim.Brass, upright: 6);
        // The value 0x9dff6a is written out again for the lower lamp, the marker lights, the
        // lanterns and the eyes of both skulls. Change them together or the lamps will no longer
        // match.
        car.RoundLamp(Front, 0.68f, 0.75f, 0.07f, Trim.Lamp(0x9dff6a), 0.04f);
        car.RoundLamp(Front, 0.68f, 0.58f, 0.07f, Trim.Lamp(0x9dff6a), 0.04f);
        car.Lamp(Rear, car.Oblong(0.68f, 0.58f, 0.79f, 0.9f, 0.04f), Trim.RedLamp);
        car.Grille(Rear, car.Oblong(-1, 0.78f, 0.58f, 0.88f), Trim.Brass, upright: 8);
        car.MarkerLights(2, Trim.Lamp(0x9dff6a));
        car.Flames(1.15f, 0.52f, 2.1f, 0.46f, Trim.Enamel(0x6b2fb8), Trim.Enamel(0x8be83c));
        car.Pinstripe(Side, 0.02f, Trim.Brass, 2.2f, 0.84f, -2.4f, 0.89f);
        car.Door(0.85f, -0.2f, 0.28f, 0.93f);
        car.Bonnet(0.55f, 2.35f, 1);
        car.Fit(
            car.Pipe(
                0.018f,
                new(0.73f, 1.46f, -1.5f),
                new(0.78f, 1.36f, -1.72f),
                new(0.81f, 1.18f, -1.8f),
                new(0.83f, 1.08f, -2.1f)
            ),
            Trim.Brass
        );
        // The coffin is drawn as half an outline, widest (0.28) at -1.5, and mirrored into six
        // corners. Pitching it by 90 lays it flat, so the outline's second coordinate becomes the
        // position along the car. That is why Moved lifts it to 1.7 and leaves z at 0. Its -1.2 to
        // -2.1 must stay within the rack below, which runs from -1.1 to -2.1.
        car.FitOne(
            Shapes
                .Extrude(Outline.Mirrored(Outline.Of(0.15f, -2.1f, 0.28f, -1.5f, 0.18f, -1.2f)), 0.2f, 0.03f)
                .Turned(pitch: 90)
                .Moved(0, 1.7f, 0),
            Trim.Enamel(0x5a2c18)
        );
        car.RoofRack(-1.1f, -2.1f, 0.42f, Trim.Brass);
        car.Fit(
            car.Rod(new(0.85f, 1.15f, -0.25f), new(0.85f, 1.34f, -0.25f), 0.035f, 0.065f),
            Trim.Lamp(0x9dff6a)
        );
        // Raised 0.09 from the bonnet surface, so the mascot keeps its seat if the hull's top line
        // is altered.
        car.Skull(car.OnTop(0, 2.3f) + Direction.Up * 0.09f, 0.17f, Trim.Bone, Trim.Lamp(0x9dff6a));
        car.Fins(0.86f, -1.5f, -2.5f, 0.16f, Trim.Paint);
        car.Bumper(Front, 0.37f, 0.11f, Trim.Chrome, 0.07f);
        car.Bumper(Rear, 0.44f, 0.11f, Trim.Chrome);
        car.Mirrors(Trim.Brass);
        car.TailPipes(0.5f, 0.33f);
        car.NumberPlate(0.68f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Skull(
            car.OnFront(0, 0.72f) + Direction.Forward * 0.06f,
            0.46f,
            Trim.Bone,
            Trim.Lamp(0x9dff6a),
            horned: true
        );
        car.Blower(1.5f);
        // Each pass sets the next stack 0.15 further back and 0.18 taller: z goes -0.45, -0.6,
        // -0.75, -0.9 while the height goes 0.9, 1.08, 1.26, 1.44.
        for (int i = 0; i < 4; i++)
            car.Stacks(new(0.96f, 0.3f, -0.45f - i * 0.15f), 0.9f + i * 0.18f, 0.042f);
        car.Spikes(Top, new(0.6f, 0.3f), new(0.6f, -2), 7, 0.18f, trim: Trim.Bone);
    }
}
