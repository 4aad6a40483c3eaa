namespace Darodo.Spare;

/// <summary>A shell that flies through a list of points, and then straight on.</summary>
public sealed class MortarProjectileScript : TriggerProjectile
{
    const float Reached = 5; // metres
    const float FuseRadius = 7;

    public Vector3[] lineRendrVrtx = [];

    int currentVrtx;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (currentVrtx >= lineRendrVrtx.Length)
            return;
        Node.Face(lineRendrVrtx[currentVrtx]);
        if (Vector3.Distance(Node.Position, lineRendrVrtx[currentVrtx]) < Reached)
            currentVrtx++;
    }

    /// <summary>It leaves its owner's car with a proximity fuse.</summary>
    protected override void OnTriggerBegan(Collider other)
    {
        Node.Get<CollisionSphere>()?.Radius = FuseRadius;
        base.OnTriggerBegan(other);
    }

    protected override void Strike(Node touched)
    {
        if (touched.Tag == "Weapon")
            return;
        Hurt(touched, WeaponType.Mortar);
        Hits.PushAround(Node.Position, damageForce, damageRadius);
    }
}
