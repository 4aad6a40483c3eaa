namespace Darodo.Developer;

/// <summary>A prototype gun that fires at a steady rate.</summary>
public sealed class GreatBullet : Component
{
    public float _freqBullet = 0.5f; // seconds between shots
    public Template? projectile;

    float _timer;

    protected override void OnFrame()
    {
        if (Clock.Now - _timer <= _freqBullet)
            return;
        projectile?.Instantiate(Node.Position, Node.Rotation);
        _timer = Clock.Now;
    }
}
