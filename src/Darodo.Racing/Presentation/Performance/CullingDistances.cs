/*
 * Builds a table of draw distances indexed by layer and hands it to the race camera once, on
 * start. CameraControl.instance must exist by then. The table holds copies, so changing the fields
 * afterwards does not alter it.
 */
namespace Darodo.Racing;

/// <summary>Tells the race camera how far to draw each layer.</summary>
public sealed class CullingDistances : Component
{
    public float kFarDistanceOptimezedMethodCLayer_hqObjs = 1200;
    public float kFarDistanceOptimezedMethodCLayer_littleObjs = 250;
    public float kFarDistanceOptimezedMethodCLayer_road = 300;
    public float kFarDistanceOptimezedMethodCLayer_enemy = 150;
    public float kFarDistanceOptimezedMethodCLayer_skybox = 5000;

    protected override void OnStart()
    {
        // Layers not assigned below stay at 0.
        float[] distances = new float[32];
        distances[Layers.Opponents] = kFarDistanceOptimezedMethodCLayer_enemy;
        distances[Layers.Road] = kFarDistanceOptimezedMethodCLayer_road;
        // Small and tiny props share one distance.
        distances[Layers.SmallProps] = distances[Layers.TinyProps] =
            kFarDistanceOptimezedMethodCLayer_littleObjs;
        distances[Layers.DamageableProps] = kFarDistanceOptimezedMethodCLayer_hqObjs;
        distances[Layers.Sky] = kFarDistanceOptimezedMethodCLayer_skybox;
        CameraControl.instance!.Camera.LayerDistances = distances;
    }
}
