namespace Darodo.Developer;

/// <summary>Destroys its node shortly after it starts.</summary>
public sealed class Autodestroy : Component
{
    public float _destroyDelay = 0.5f;

    protected override void OnStart() => Node.Destroy(_destroyDelay);
}
