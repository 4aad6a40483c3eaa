namespace Darodo.Developer;

/// <summary>Shortens its node a little: once, or again in every frame.</summary>
public sealed class RescaleWithBatching : Component
{
    public bool isDynamic;

    protected override void OnStart() => Shorten();

    protected override void OnFrame()
    {
        if (isDynamic)
            Shorten();
    }

    void Shorten() => Node.LocalScale -= Direction.Forward * 0.01f;
}
