using static Darodo.Content.Workpiece;

namespace Darodo.Content;

/// <summary>One of the machine gun's pair, standing on the bonnet.</summary>
static class GunShapes
{
    public static readonly Vector3 Spindle = new(0, 0.17f, 0);
    public static readonly Vector3 Muzzle = new(0, 0.17f, 0.82f);

    public static void Receiver(Workpiece w)
    {
        w.Add(Iron, w.Slab(0.12f, -0.22f, -0.05f, 0.18f, -0.05f, 0.1f, 0.1f, -0.16f, 0.1f));
        w.Add(
            Steel,
            w.Barrel(0, -0.36f, 0.06f, -0.36f, 0.088f, -0.31f, 0.088f, 0.12f, 0.07f, 0.16f, 0, 0.16f)
                .Moved(Spindle)
        );
        w.Add(w.Paint, w.Slab(0.15f, -0.26f, 0.2f, 0.14f, 0.2f, 0.12f, 0.255f, -0.02f, 0.285f, -0.24f, 0.285f));
        w.Light(w.Lid(0.03f, -0.362f).Moved(Spindle));
        w.Detail(
            Soot,
            Shapes.Box(0.1f, 0.008f, 0.018f).Repeated(4, new(0, 0, 0.042f)).Moved(0, 0.287f, -0.195f)
        );
        w.Detail(Soot, w.Band(0.092f, -0.29f, 0.02f).Moved(Spindle));

        // A drum on either side, so that the left gun and the right are the same model.
        var drum = w.Post(0.085f, 0, 0.085f, 0.06f, 0.07f, 0.075f, 0, 0.075f)
            .Turned(roll: -90)
            .Moved(0.07f, 0.1f, -0.15f);
        w.Add(Iron, drum.Mirrored());
        w.Detail(Chrome, Bolt(0.025f).Turned(roll: -90).Moved(0.145f, 0.1f, -0.15f).Mirrored());
        for (int i = 0; i < 6; i++)
        {
            var place = new Vector3(0.09f + 0.03f * MathF.Sin(i * 0.6f), 0.07f + 0.026f * i, 0.02f);
            w.Detail(
                Brass,
                Shapes.Rod(place with { Z = -0.04f }, place with { Z = 0.09f }, 0.013f, 6, 0.007f).Mirrored()
            );
        }
    }

    public static void Barrels(Workpiece w)
    {
        w.Add(
            Iron,
            Shapes
                .Rod(new(0, 0.046f, 0.14f), new(0, 0.046f, Muzzle.Z), 0.016f, w.FewSides)
                .Around(6, Direction.Forward)
        );
        w.Add(Chrome, w.Band(0.072f, 0.22f, 0.05f), w.Band(0.069f, 0.5f, 0.025f));
        w.Add(w.Paint, w.Band(0.072f, 0.73f, 0.06f));
        w.Detail(
            Soot,
            w.Lid(0.052f, 0.74f),
            w.Lid(0.011f, Muzzle.Z + 0.002f).Moved(0, 0.046f, 0).Around(6, Direction.Forward)
        );
    }
}
