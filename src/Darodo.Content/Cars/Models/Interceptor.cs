/*
 * Sets up a four-door patrol saloon, with its markings layered on the body sides and tail. Build
 * lays hull and cabin, then lamps and markings, whose level numbers decide what covers what, then
 * doors, bumpers and roof gear. FitProKit adds a plough, bars, armour, a blower and blue
 * spotlights; it addresses panes of the cabin, so it has to follow Build on the same Coachwork.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A four-door patrol saloon with beacons and a push bar.</summary>
sealed class Interceptor()
    : CarDesign(new(1.45f, -1.35f, 0.82f, 0.35f, 0.35f), PaintColor.Midnight, PaintColor.Graphite)
{
    public override Wheel Wheel => new(Spoke.Dish, 6, Tyre.Road);

    public override Wheel ProWheel => new(Spoke.Forked, 6, Tyre.Road, Spiked: true);

    public override EngineNote Engine => EngineNote.Muscle;

    public override Face Driver =>
        new("lean suit crop fedora moustache stern grim aged", Pale, Grey, Sand, Navy, Blue) { Hat = Slate };

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (2.38f, 0.88f, 0.26f, 0.76f),
                (1.45f, 0.93f, 0.2f, 0.87f),
                (0, 0.93f, 0.19f, 0.92f),
                (-1.35f, 0.93f, 0.21f, 0.95f),
                (-2.42f, 0.87f, 0.32f, 0.93f)
            )
            {
                Nose = (0.18f, -0.08f),
                Tail = (0.1f, -0.08f),
                Haunch = (0.025f, 0),
            }
        );
        car.Greenhouse(
            new((0.8f, -1.48f), (0.22f, -1), (1.4f, 1.39f), (0.82f, 0.64f))
            {
                Windows = [(0.04f, 0.47f), (0.51f, 0.88f)],
                Shell = Trim.White,
            }
        );
        car.Arches(Trim.Paint);
        car.Grille(Front, car.Oblong(-1, 0.55f, 0.4f, 0.72f, 0.03f), Trim.Chrome, level: 3);
        car.Lamp(Front, Outline.Of(0.46f, 0.57f, 0.8f, 0.58f, 0.8f, 0.71f, 0.46f, 0.7f), Trim.ColdLamp, 2);
        // Level 3 keeps the lamps over the black panel added next at level 2. The panel reaches
        // slightly beyond them, 0.83 against 0.81 across and 0.75 to 0.885 against 0.76 to 0.87 in
        // height, and so frames them.
        car.Lamp(
            Rear,
            Outline.Of(0.3f, 0.8f, 0.56f, 0.76f, 0.81f, 0.76f, 0.81f, 0.87f, 0.3f, 0.87f),
            Trim.RedLamp,
            3
        );
        car.Mark(Rear, car.Oblong(-1, 0.75f, 0.83f, 0.885f), Trim.Black, 2);
        car.Chevrons(0.6f, 0.735f, 4, 0.2f, Trim.Yellow, Trim.Red);
        // Covers the span of the two doors below, from the first one's front edge at 0.9 to the
        // second one's rear edge at -0.88.
        car.Mark(Side, car.Oblong(-0.88f, 0.3f, 0.9f, 1), Trim.White);
        // The badge is a disc and two triangles, one the other upside down about the disc's centre
        // height of 0.58: tips at 0.72 and 0.44 are both 0.14 away, inside the radius of 0.16.
        // Levels 2, 3 and 4 keep the overlapping shapes apart.
        car.Mark(Side, car.Spot(0.35f, 0.58f, 0.16f), Trim.Black, 2);
        car.Mark(Side, Outline.Of(0.35f, 0.72f, 0.23f, 0.51f, 0.47f, 0.51f), Trim.Brass, 3);
        car.Mark(Side, Outline.Of(0.35f, 0.44f, 0.23f, 0.65f, 0.47f, 0.65f), Trim.Brass, 4);
        car.Slashes(Side, -0.72f, 0.48f, 0.66f, 5, 0.16f, Trim.Black);
        car.Stripe(0, 0.3f, Trim.White);
        car.Door(0.9f, -0.2f, 0.29f, 0.91f);
        // Begins 0.02 behind the front door's edge at -0.2, which leaves a pillar between the two
        // shut lines.
        car.Door(-0.22f, -0.88f, 0.29f, 0.93f);
        car.Bonnet(0.68f, 2.25f, 1);
        car.Bumper(Front, 0.42f, 0.15f, Trim.Plastic);
        car.Bumper(Rear, 0.52f, 0.13f, Trim.Steel);
        car.MarkerLights(3, Trim.AmberLamp);
        car.BullBar(0.3f, 0.82f, 0.5f, Trim.Black);
        car.Beacons(0.05f);
        car.Aerial(0.5f, -2, 0.9f);
        car.Mirrors(Trim.Black);
        car.TailPipes(0.55f, 0.36f);
        car.NumberPlate(0.81f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Plough(0.12f, 0.52f, 0.95f, Trim.Black, Trim.White);
        car.WindowBars(0, 3, Trim.Gunmetal, cover: 0.2f);
        // Windows lists two spans, which would be 0 and 1, so the pane number 2 is not an index
        // into that list.
        car.WindowBars(2, 4, Trim.Gunmetal, upright: true, cover: 0.22f);
        car.DoorArmour(0.86f, -0.86f, 0.26f, 0.46f, Trim.Gunmetal);
        car.Blower(1.5f);
        car.Wing(-2.2f, 0.24f, 0.88f, Trim.Black);
        car.Spotlights(-0.9f, 2, Trim.Lamp(0x1c5cff));
    }
}
