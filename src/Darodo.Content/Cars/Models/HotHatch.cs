/*
 * Makes a short hatchback with squared arches, lit stripes and skirts, and a small roof wing.
 * Build sets hull, cabin and arches, then draws lamps, panels and stripes on the sides and ends,
 * and finishes with the aerodynamic parts. FitProKit mounts a horn-shaped piece on a stalk, a
 * taller wing, a bull bar, a cage and bottles. Its coordinates are chosen against the roof and
 * bonnet that Build makes, so the two have to be changed together.
 */
using static Darodo.Content.Aspect;
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>A stubby wide-arched hatchback, wired with neon and aerials.</summary>
sealed class HotHatch()
    : CarDesign(new(1.22f, -1.22f, 0.84f, 0.35f, 0.35f, 0.3f), PaintColor.Sky, PaintColor.Lime)
{
    public override Wheel Wheel => new(Spoke.Straight, 12, Tyre.LowProfile);

    public override Wheel ProWheel => new(Spoke.Split, 7, Tyre.LowProfile);

    public override EngineNote Engine => EngineNote.Boxer;

    /// <summary>
    /// The features are words in one string, so the compiler can't catch a misspelt one.
    /// </summary>
    public override Face Driver =>
        new("fine arched jacket shaved undercut visor lips headset", Pale, 0xe83c9c, Black, Green, Green)
        {
            Lip = 0x3a2050,
        };

    public override void Build(Coachwork car)
    {
        car.Body(
            new(
                (1.98f, 0.84f, 0.17f, 0.7f),
                (1.22f, 0.89f, 0.16f, 0.87f),
                (0, 0.89f, 0.16f, 0.93f),
                (-1.22f, 0.9f, 0.17f, 1),
                (-1.85f, 0.86f, 0.26f, 1)
            )
            {
                Shoulder = 0.05f,
                Nose = (0.22f, -0.2f),
                Tail = (0.08f, -0.1f),
                Haunch = (0.04f, 0),
            }
        );
        // The roof line begins at 0.12, well behind the screen's foot at 0.8, but ends at -1.32
        // against -1.7, which gives a raked front and a steeper back.
        car.Greenhouse(
            new((0.8f, -1.7f), (0.12f, -1.32f), (1.39f, 1.41f), (0.78f, 0.62f))
            {
                Roundness = 0.2f,
                Bow = 0.26f,
                Windows = [(0.04f, 0.52f), (0.55f, 0.8f)],
                Shell = Trim.Black,
            }
        );
        car.Arches(Trim.Black, 0.07f, squared: true, gap: 0.05f);
        car.Grille(Front, Outline.Of(-1, 0.23f, 0.5f, 0.23f, 0.4f, 0.47f, -1, 0.47f), Trim.Black);
        car.Grille(
            Front,
            Outline.Of(0.6f, 0.24f, 0.77f, 0.24f, 0.77f, 0.46f, 0.54f, 0.42f),
            Trim.Black,
            level: 2
        );
        car.Lamp(Front, Outline.Of(-1, 0.57f, 0.76f, 0.57f, 0.78f, 0.66f, -1, 0.62f), Trim.Lamp(0x5cffd0), 8);
        car.Lamp(Rear, car.Oblong(0.02f, 0.82f, 0.78f, 0.9f), Trim.RedLamp, 8);
        car.Vents(Top, Outline.Of(0.2f, 1.5f, 0.5f, 1.44f, 0.5f, 1.39f, 0.2f, 1.45f), 3, 0, -0.11f);
        // Both lit stripes lie within the black side panel drawn two calls later, which spans 0.8
        // to -0.8 and rises from 0.6 to 0.8 at its top edge. Moving a stripe or shrinking the
        // panel can leave part of a stripe on the paint.
        car.Pinstripe(Side, 0.022f, Trim.Lamp(0x5cffd0), 0.7f, 0.38f, 0.2f, 0.38f, 0.02f, 0.56f, -0.68f, 0.56f);
        car.Pinstripe(Side, 0.022f, Trim.Lamp(0x5cffd0), 0.7f, 0.5f, 0.3f, 0.5f, 0.1f, 0.7f, -0.4f, 0.7f);
        car.Mark(Side, Outline.Of(0.8f, 0.2f, 0.8f, 0.6f, 0.2f, 0.8f, -0.8f, 0.8f, -0.8f, 0.2f), Trim.Black);
        car.Scoop(0, 0.15f, 0.3f, 0.06f, 0.4f, Trim.Paint);
        car.Splitter(0.14f, Trim.Black);
        car.Skirts(0.16f, Trim.Lamp(0x5cffd0));
        car.Diffuser(0.55f, 0.52f);
        car.Wing(-1.52f, 0.08f, 0.7f, Trim.Paint);
        car.Aerial(0.45f, -1.1f, 0.6f);
        car.Mirrors(Trim.Paint);
        car.TailPipes(0.55f, 0.42f, 0.07f);
        car.NumberPlate(0.66f);
    }

    public override void FitProKit(Coachwork car)
    {
        // Pitch comes before yaw, and the two can't be swapped, since rotations give a different
        // result in another order. The move comes last and carries the aimed piece to its mount.
        car.FitOne(
            car.Barrel(0, -0.06f, 0.18f, -0.02f, 0.28f, 0.07f, 0.16f, 0, 0.02f, -0.03f, 0, 0.25f)
                .Turned(pitch: -35)
                .Turned(yaw: -60)
                .Moved(-0.72f, 1.72f, -1.05f),
            Trim.White
        );
        // The stalk starts at 1.38, just under the roof's 1.39 to 1.41, so its foot is hidden, and
        // ends within 0.03 of the dish's position on each axis. Move both ends of the pair
        // together.
        car.FitOne(car.Rod(new(-0.5f, 1.38f, -1.1f), new(-0.69f, 1.7f, -1.07f), 0.03f), Trim.Gunmetal);
        car.Wing(-1.62f, 0.42f, 0.92f, Trim.Black, 0.4f);
        car.BullBar(0.2f, 0.62f, 0.7f, Trim.Gunmetal);
        car.RollCage(Trim.Steel);
        car.Bottles(car.OnTop(0.14f, 1.25f) + Direction.Up * 0.05f, 0.55f, Trim.Lamp(0x5cffd0), 0.07f);
    }
}
