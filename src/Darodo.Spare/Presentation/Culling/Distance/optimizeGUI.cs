namespace Darodo.Spare;

/// <summary>A marker that lasts only until its scene starts.</summary>
public sealed class optimizeGUI : Component
{
    protected override void OnStart() => Destroy();
}
