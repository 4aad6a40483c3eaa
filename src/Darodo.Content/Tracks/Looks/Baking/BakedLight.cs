using System.Runtime.CompilerServices;

namespace Darodo.Content;

/// <summary>The light at any point of a dressed track: the sun with its shadows, what is left of the sky, and the lamps.</summary>
sealed class BakedLight
{
    const float LampCell = 24;
    const float Modelling = 0.17f; // the sky is this much brighter on one side, so that faces in shade still differ
    const float DarkestCorner = 0.52f;

    static readonly Vector3[] Neighbourhood =
    [
        .. Enumerable
            .Range(0, 7)
            .Select(i =>
                Rotations.About(Direction.Up, 137.5f * i).Apply(Direction.Forward) * (1.5f + 1.3f * i)
            ),
    ];

    readonly Vector3 towardsSun,
        sun,
        sky,
        ground;
    readonly Vector3 brightSide;
    readonly ShadowMap shadows;
    readonly ShadowMap roofs;
    readonly Dictionary<(int, int), List<Lamp>> lampsByCell = [];

    /// <param name="texel">Metres; the size of the smallest shadow.</param>
    public BakedLight(
        Atmosphere air,
        Bounds area,
        float texel,
        IReadOnlyList<(Shape, Texture?)> casters,
        IEnumerable<Lamp> lamps
    )
    {
        towardsSun = air.TowardsSun;
        sun = Rgb(air.Sun);
        sky = Rgb(air.AmbientSky);
        ground = Rgb(air.AmbientGround);
        brightSide = Rotations.About(Direction.Up, air.SunBearing + 100).Apply(Direction.Forward);
        shadows = new(area, towardsSun, texel, casters);
        roofs = new(area, Direction.Up, texel * 3, casters);
        foreach (var lamp in lamps.Where(lamp => lamp.Range > 0))
        {
            var (first, last) = (
                CellOf(lamp.Position - new Vector3(lamp.Range)),
                CellOf(lamp.Position + new Vector3(lamp.Range))
            );
            for (int z = first.Z; z <= last.Z; z++)
            for (int x = first.X; x <= last.X; x++)
                if (!lampsByCell.TryAdd((x, z), [lamp]))
                    lampsByCell[(x, z)].Add(lamp);
        }
    }

    /// <param name="lift">Metres off the surface at which shadows are looked up, lest it shade itself.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Vector3 At(Vector3 point, Vector3 normal, float lift)
    {
        var lifted = point + normal * lift;
        var light =
            Vector3.Lerp(ground, sky, normal.Y * 0.5f + 0.5f)
                * (1 + Modelling * Vector3.Dot(normal, brightSide))
                * Openness(lifted)
            + Lamplight(point, normal);
        float facing = Vector3.Dot(normal, towardsSun);
        // The root flatters surfaces that a low sun only grazes, so that shadows still show on them.
        if (facing > 0)
            light +=
                sun
                * MathF.Sqrt(facing)
                * MathF.Min(1, facing * 8)
                * shadows.LightAt(lifted + Direction.Up * lift / 2);
        return Softened(light);
    }

    /// <summary>Eases off above full brightness and keeps the hue, so that fire on snow is orange and not white.</summary>
    static Vector3 Softened(Vector3 light)
    {
        float peak = MathF.Max(light.X, MathF.Max(light.Y, light.Z));
        return peak <= 1 ? light : light * (1 + (peak - 1) / (1 + (peak - 1) * 1.6f)) / peak;
    }

    static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);

    static (int X, int Z) CellOf(Vector3 point) =>
        (Maths.Floor(point.X / LampCell), Maths.Floor(point.Z / LampCell));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    float Openness(Vector3 point)
    {
        float hidden = 0;
        foreach (var offset in Neighbourhood)
            hidden += Math.Clamp((roofs.TopAt(point + offset) - point.Y) / 8, 0, 1);
        return float.Lerp(
            1,
            DarkestCorner,
            hidden * hidden / (Neighbourhood.Length * Neighbourhood.Length) * 0.6f
                + hidden / Neighbourhood.Length * 0.4f
        );
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Vector3 Lamplight(Vector3 point, Vector3 normal)
    {
        var sum = Vector3.Zero;
        if (!lampsByCell.TryGetValue(CellOf(point), out var lamps))
            return sum;
        foreach (var lamp in lamps)
        {
            var offset = lamp.Position - point;
            float share = 1 - offset.LengthSquared() / (lamp.Range * lamp.Range);
            if (share > 0)
                sum +=
                    Rgb(lamp.Color)
                    * share
                    * share
                    * MathF.Max(0, Vector3.Dot(offset.Unit(), normal) * 0.8f + 0.2f);
        }
        return sum;
    }
}
