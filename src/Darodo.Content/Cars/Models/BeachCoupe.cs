using static Darodo.Content.Aspect;

namespace Darodo.Content;

/// <summary>A short round-backed coupe with bulbous wings and a surfboard.</summary>
sealed class BeachCoupe() : CarDesign(new(1.25f, -1.2f, 0.8f, 0.35f, 0.37f), PaintColor.Rose, PaintColor.Violet)
{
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
        car.Body(Wing(1.25f, 0.86f));
        car.Body(Wing(-1.2f, 0.9f));
        car.Greenhouse(
            new((0.6f, -1.42f), (0.26f, -0.6f), (1.42f, 1.38f), (0.67f, 0.55f))
            {
                Roundness = 0.8f,
                Bow = 0.15f,
                Taper = 0.84f,
                Frames = Trim.Chrome,
                Shell = Trim.White,
                Windows = [(0.08f, 0.5f), (0.54f, 0.82f)],
                Glazing = (0.16f, 0.84f),
            }
        );
        car.Arches(Trim.Paint, 0.012f, gap: 0.04f);
        car.Grille(
            Top,
            Outline.Of(-1, -1.8f, 0.24f, -1.8f, 0.34f, -1.56f, -1, -1.56f),
            Trim.Chrome,
            upright: 3
        );
        car.Headlamp(new(0.7f, 0.71f, 1.8f), 0.105f, Trim.WarmLamp, Trim.Chrome);
        car.RoundLamp(Rear, 0.72f, 0.62f, 0.09f, Trim.RedLamp, 0.08f);
        car.Stripe(0, 0.09f, Trim.White);
        car.Pinstripe(Top, 0.03f, Trim.Enamel(0x2cc5d2), 0.125f, 2.1f, 0.125f, -2.1f);
        car.Roundel(0, 0.58f, 0.2f);
        car.Door(0.52f, -0.46f, 0.3f, 0.92f);

        car.Skirts(0.25f, Trim.Plastic);
        car.Bumper(Front, 0.37f, 0.07f, Trim.Chrome, 0.1f);
        car.Bumper(Rear, 0.42f, 0.07f, Trim.Chrome, 0.1f);
        car.RoofRack(0.2f, -0.6f, 0.45f, Trim.Chrome);
        car.FitOne(
            Shapes
                .Sphere(1, 10)
                .Turned(pitch: 90)
                .Scaled(0.19f, 0.03f, 1)
                .Turned(roll: -18)
                .Moved(car.OnTop(0, -0.2f) + new Vector3(0.38f, 0.13f, 0)),
            Trim.Enamel(0x2cc5d2)
        );
        car.Mirrors(Trim.Chrome);
        car.TailPipes(0.3f, 0.54f, 0.06f);
        car.NumberPlate(0.55f);
    }

    public override void FitProKit(Coachwork car)
    {
        car.BullBar(0.3f, 0.74f, 0.55f, Trim.Chrome);
        car.Spotlights(0.28f, 2, Trim.AmberLamp);

        car.Spikes(Side, new(0.3f, 0.32f), new(-0.3f, 0.32f), 3, 0.3f);
        car.Stacks(new(0.3f, 0.7f, -1.85f), 0.55f, 0.05f);
        car.Wing(-1.75f, 0.34f, 0.8f, Trim.White);
        car.Scoop(0, 1.5f, 0.34f, 0.1f, 0.5f, Trim.Chrome);
    }
}
