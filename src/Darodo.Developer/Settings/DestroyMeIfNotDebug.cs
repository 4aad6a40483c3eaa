namespace Darodo.Developer;

/// <summary>Removes its object, in every build.</summary>
public sealed class DestroyMeIfNotDebug : Component
{
    protected override void OnCreated() => Node.Destroy();
}
