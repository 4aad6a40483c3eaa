namespace Darodo.Developer;

/// <summary>Makes its node's scale a hair different from its neighbours'.</summary>
public sealed class batchingGGG : Component
{
    protected override void OnStart() => Node.LocalScale += new Vector3(0.001f);
}
