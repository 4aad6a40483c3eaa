namespace Darodo.Content;

/// <summary>The size of a car body, and the places where things are fixed to it.</summary>
public sealed class CarShell
{
    public List<(Vector3 Position, float Size, Color Color)> HeadLamps { get; } = [];
    public List<(Vector3 Position, float Size, Color Color)> TailLamps { get; } = [];

    /// <summary>The mouths of the pipes that point backwards.</summary>
    public List<Vector3> Exhausts { get; } = [];

    /// <summary>The panels alone, without cabin, bumpers or kit: what a collision box should match.</summary>
    public Bounds Panels { get; internal set; } = Bounds.Empty;

    public Vector3 RoofMount { get; internal set; }
    public Vector3 TailMount { get; internal set; }
    public Vector3 Bonnet { get; internal set; }

    /// <summary>The right one of the pair of guns on the front wings.</summary>
    public Vector3 GunMount { get; internal set; }

    /// <summary>On the right side, ahead of the rear wheel.</summary>
    public Vector3 Flank { get; internal set; }
}
