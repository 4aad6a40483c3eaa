namespace Darodo.Spare;

/// <summary>A projectile that goes off once, and leaves an explosion in its place.</summary>
public abstract class ExplodingProjectile : Component
{
    public Template? myExplosion;

    protected bool exploaded;

    public void Explode()
    {
        if (exploaded)
            return;
        exploaded = true;
        myExplosion?.Instantiate(Node.Position, Quaternion.Identity);
        Node.Destroy();
    }
}
