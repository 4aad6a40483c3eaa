namespace Darodo.Racing;

/// <summary>Draws a race car's four wheels as one mesh, which the shader spreads to the wheels' places.</summary>
public sealed class WheelsBatch : Component
{
    const float AheadOfCamera = 5; // metres

    static readonly string[] MatrixNames = ["_mx0", "_mx1", "_mx2", "_mx3"];

    public Renderer[] packRenderers = [];
    public Node[] wheels = [];

    Material? initialMat;
    Material? wheelMat;
    Node? camTransform;

    public void ChangeMaterial(Material? material, bool on)
    {
        wheelMat = on ? material : initialMat;
        foreach (var pack in packRenderers)
            pack.SharedMaterial = wheelMat;
        SendPoses();
    }

    protected override void OnCreated()
    {
        camTransform = Camera.Main?.Node;
        initialMat = packRenderers.FirstOrDefault()?.SharedMaterial?.Clone();
        ChangeMaterial(null, false);
    }

    protected override void OnEnabled() => RenderWorld.Current.AboutToDraw += Follow;

    protected override void OnDisabled() => RenderWorld.Current.AboutToDraw -= Follow;

    // From the poses that the frame is drawn at: a frame's lag is a metre at speed.
    void Follow()
    {
        // The mesh's own place means nothing to the shader, so it is kept where it is never culled.
        if (camTransform.IsAlive())
            foreach (var pack in packRenderers)
                pack.Node.Position = camTransform.Position + camTransform.Forward * AheadOfCamera;
        SendPoses();
    }

    void SendPoses()
    {
        for (int i = 0; i < wheels.Length; i++)
            wheelMat?.Set(MatrixNames[i], wheels[i].DrawMatrix);
    }
}
