namespace Darodo.Developer;

/// <summary>Removes its node, in every build.</summary>
public sealed class DestroyMeIfNotDebug : Component
{
    protected override void OnCreated() => Node.Destroy();
}
