/*
 * Forms a fastback with a full-width grille, lamps set within it and a skull in the middle. Build
 * shapes the hull and cabin, fills the nose and tail with layered panels, then adds stripes,
 * bumpers and aerodynamic parts. FitProKit brings the blower, bull bar, spikes, armour and wing,
 * and draws on the nose surface and window panes made by Build, so it can't be used on an empty
 * Coachwork.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A fastback with a shark's nose and a skull for a mascot.</summary>
sealed class MuscleCar()
    : CarDesign(new(1.4f, -1.35f, 0.83f, 0.35f, 0.38f), PaintColor.Crimson, PaintColor.Graphite)
{
    public override Wheel Wheel => new(Spoke.Straight, 5, Tyre.Lettered);

    public override Wheel ProWheel => new(Spoke.Split, 5, Tyre.Lettered, Spiked: true);

    public override EngineNote Engine => EngineNote.Muscle;

    public override Face Driver =>
        new("lean overalls crop goggles stubble wry smirk scar", Tan, Black, Slate, 0x8a5a2a, Green);

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (2.32f, 0.9f, 0.33f, 0.8f),
                (1.4f, 0.93f, 0.2f, 0.86f),
                (0, 0.92f, 0.19f, 0.88f),
                (-1.35f, 0.95f, 0.22f, 0.93f),
                (-2.3f, 0.86f, 0.38f, 0.92f)
            )
            {
                Nose = (0.14f, 0.22f),
                Tail = (0.06f, 0.2f),
                Haunch = (0.04f, 0.04f),
                Shoulder = 0.06f,
            }
        );
        car.Greenhouse(
            new((0.55f, -1.8f), (0.02f, -0.85f), (1.27f, 1.25f), (0.78f, 0.6f))
            {
                Windows = [(0.04f, 0.52f), (0.55f, 0.72f)],
                Frames = Trim.Chrome,
            }
        );
        car.Arches(Trim.Paint);
        car.Grille(Front, car.Oblong(-1, 0.53f, 0.8f, 0.745f, 0.04f), Trim.Chrome);
        // The lower opening stops at 0.43 and the grille above starts at 0.53; the front bumper at
        // 0.48 sits midway in that band.
        car.Grille(Front, car.Oblong(-1, 0.37f, 0.5f, 0.43f), Trim.Plastic);
        // Both lamps fit inside the grille: this one spans 0.57 to 0.71 in height, within 0.53 to
        // 0.745. Their edges at 0.61 and 0.572 leave a small gap between the pair.
        car.RoundLamp(Front, 0.68f, 0.64f, 0.07f, Trim.WarmLamp, 0);
        car.RoundLamp(Front, 0.51f, 0.64f, 0.062f, Trim.WarmLamp, 0);
        car.Lamp(Rear, car.Oblong(0.24f, 0.7f, 0.76f, 0.82f, 0.02f), Trim.RedLamp, 3);
        // Two slots, the second shifted by 0.1 towards the nose. A slot is 0.05 wide, so 0.05 of
        // paint remains between them.
        car.Vents(Side, Outline.Of(-0.72f, 0.45f, -0.67f, 0.45f, -0.74f, 0.66f, -0.79f, 0.66f), 2, 0.1f, 0);
        // Sits at level 2 under the lamps at level 3, and shows 0.04 above and below them.
        car.Mark(Rear, car.Oblong(-1, 0.66f, 0.82f, 0.86f), Trim.Black, 2);
        // The broad band ends at 0.27 and the thin line starts at 0.3, so body colour shows
        // between them and also inside 0.05, at the centre.
        car.Stripe(0.05f, 0.27f, Trim.Black);
        car.Stripe(0.3f, 0.325f, Trim.Black);
        car.Door(0.72f, -0.5f, 0.28f, 0.87f);
        car.Bonnet(0.66f, 2.2f, 0.75f);
        car.Bumper(Front, 0.48f, 0.07f, Trim.Chrome);
        car.Bumper(Rear, 0.58f, 0.08f, Trim.Chrome);
        car.Splitter(0.3f, Trim.Plastic);
        car.Skull(car.OnFront(0, 0.66f), 0.17f, Trim.Bone, Trim.Void);
        car.Scoop(0, 1.65f, 0.5f, 0.08f, 0.8f, Trim.Black);
        car.Ducktail(-2.2f, 0.74f, 0.11f, Trim.Paint);
        car.Diffuser(0.34f, 0.53f);
        car.Mirrors(Trim.Chrome);
        car.TailPipes(0.45f, 0.43f, 0.048f, 2);
        car.NumberPlate(0.76f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.Blower(1.3f, size: 1.15f);
        car.BullBar(0.3f, 0.84f, 0.8f, Trim.Gunmetal);
        car.Spike(car.OnFront(0.32f, 0.45f) + Direction.Forward * 0.15f, Direction.Forward, 0.4f);
        // Kept just inside the door's outline (0.72 to -0.5, 0.28 to 0.87), so the shut lines stay
        // visible around the plate.
        car.DoorArmour(0.66f, -0.48f, 0.34f, 0.76f, Trim.Steel);
        car.WindowBars(^1, 5, Trim.Black, cover: 0.6f);
        car.SidePipes(0.23f, Trim.Chrome);
        car.Wing(-2.08f, 0.3f, 0.9f, Trim.Black);
    }
}
