namespace Darodo.Developer;

/// <summary>Removes its light when the rain setting is on.</summary>
public sealed class optimizeLight : Component
{
    protected override void OnStart()
    {
        if (GlobalClass.Instance.getRain() == 1)
            Node.Destroy();
    }
}
