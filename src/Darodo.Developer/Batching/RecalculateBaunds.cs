namespace Darodo.Developer;

/// <summary>Makes its mesh count as so large that it is never culled.</summary>
public sealed class RecalculateBaunds : Component
{
    const float Margin = 500_000;

    protected override void OnCreated()
    {
        var mesh = Node.Require<DrawnMesh>().OwnMesh;
        mesh.Bounds = mesh.Bounds.Grown(Margin);
    }
}
