namespace Darodo.Engine;

/// <summary>One particle, in its emitter's simulation space.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Before the emitter's size and colour over life are applied.</summary>
    public float Size;
    public Color Color;
    public float Angle; // degrees
    public float Spin; // degrees a second
    public float Age; // seconds
    public float Lifetime;

    /// <summary>A random 0..1 for life, which picks its picture and its way of drifting.</summary>
    public float Variety;

    /// <summary>The ground that it melts into, if any, as seen from the origin of the space that it moves in.</summary>
    public Plane? Ground;

    public readonly float Remaining => Lifetime - Age;
}
