namespace Darodo.Engine;

/// <summary>Where particles are born and which way they leave, in the space of the emitter's node.</summary>
public sealed class EmitterShape(Func<(Vector3 Position, Vector3 Direction)> draw)
{
    /// <summary>From anywhere inside, outwards.</summary>
    public static EmitterShape Sphere(float radius = 0) => new(() => Outwards(Rng.InSphere(), radius));

    /// <summary>The upper half of a sphere.</summary>
    public static EmitterShape Dome(float radius = 0) =>
        new(() =>
        {
            var point = Rng.InSphere();
            return Outwards(point with { Y = MathF.Abs(point.Y) }, radius);
        });

    /// <summary>From a level circle's rim, outwards.</summary>
    public static EmitterShape Ring(float radius = 0) =>
        new(() => Outwards(Rng.OnSphere().Flat().Unit(), radius));

    /// <summary>From a disc, within some degrees of an axis: forward unless given.</summary>
    public static EmitterShape Cone(float degrees, float radius = 0, Vector3? axis = null)
    {
        var turn = Rotations.Between(Direction.Forward, axis ?? Direction.Forward);
        return new(() =>
        {
            var point = Rng.InCircle();
            var (sin, cos) = MathF.SinCos(point.Length() * degrees * Maths.DegreesToRadians);
            return (
                turn.Apply(new Vector3(point * radius, 0)),
                turn.Apply(new Vector3(point.Unit() * sin, cos))
            );
        });
    }

    /// <summary>From anywhere inside, all one way: forward unless given.</summary>
    public static EmitterShape Box(Vector3 size, Vector3? direction = null) =>
        new(() =>
            (
                (new Vector3(Rng.Fraction(), Rng.Fraction(), Rng.Fraction()) - new Vector3(0.5f)) * size,
                direction ?? Direction.Forward
            )
        );

    public (Vector3 Position, Vector3 Direction) Draw() => draw();

    static (Vector3, Vector3) Outwards(Vector3 point, float radius) => (point * radius, point.Unit());
}
