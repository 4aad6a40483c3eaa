namespace Darodo.Spare;

/// <summary>A prop's health, which counts down to its explosion.</summary>
public sealed class DestructibleInfo : Component
{
    public float health = 100;
    public Component? destroyScriptHandler;

    /// <summary>Every further hit on a dead prop explodes it again.</summary>
    public void TakeDamage(float damageAmount)
    {
        health = MathF.Max(health - damageAmount, 0);
        if (health == 0 && destroyScriptHandler.IfAlive() is IDestructible prop)
            prop.Explode();
    }
}
