namespace Darodo.Racing;

/// <summary>The mirror image of a turret, for a weapon that has one on either side.</summary>
public sealed class WeaponRotorCopier : Component
{
    public Node? horizontalPart;
    public Node? verticalPart;

    public void UpdateAngles(Vector3 h, Vector3 v)
    {
        horizontalPart?.LocalEuler = new(h.X, -h.Y, -h.Z);
        verticalPart?.LocalEuler = new(-v.X, -v.Y, v.Z);
    }
}
