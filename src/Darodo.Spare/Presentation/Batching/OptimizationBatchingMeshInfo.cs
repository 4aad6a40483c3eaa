namespace Darodo.Spare;

/// <summary>The scale at which a mesh is drawn, while it rests at scale 1.</summary>
public sealed class OptimizationBatchingMeshInfo : Component
{
    public float _scale = 1;
}
