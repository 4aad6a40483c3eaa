/*
 * Holds the listed meshes at scale 1 and gives them their own _scale just for the span between
 * their camera's culling and the end of its drawing. OnStart collects the meshes and hooks both
 * camera events to Rescale.
 */
namespace Darodo.Spare;

/// <summary>Gives meshes their own scale only while its camera draws.</summary>
public sealed class OptimizationBatchingScale : Component
{
    public Node[] _arrMeshes = [];

    List<OptimizationBatchingMeshInfo> _arrMeshesInfo = [];

    protected override void OnStart()
    {
        // Nodes without an OptimizationBatchingMeshInfo are dropped here and keep the scale they
        // have.
        _arrMeshesInfo =
        [
            .. _arrMeshes
                .Select(node => node.Get<OptimizationBatchingMeshInfo>())
                .OfType<OptimizationBatchingMeshInfo>(),
        ];
        foreach (var info in _arrMeshesInfo)
            info.Node.LocalScale = Vector3.One;
        // Poses are read when the camera culls.
        var camera = Node.Require<Camera>();
        camera.BeforeCulling += () => Rescale(forDrawing: true);
        camera.AfterDrawing += () => Rescale(forDrawing: false);
    }

    void Rescale(bool forDrawing)
    {
        if (!IsRunning)
            return;
        foreach (var info in _arrMeshesInfo)
        {
            Log.Info($"{Clock.Frame}");
            info.Node.LocalScale = new(forDrawing ? info._scale : 1);
        }
    }
}
