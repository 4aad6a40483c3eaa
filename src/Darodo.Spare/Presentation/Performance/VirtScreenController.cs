namespace Darodo.Spare;

/// <summary>Stretches the virtual screen over its camera's whole view, or hides it when it is not used.</summary>
public sealed class VirtScreenController : Component
{
    const float Overlap = 0.03f; // so that no seam shows at the edges

    public Node virtScreen = null!;

    protected override void OnStart()
    {
        if (!GlobalClass.useRT)
        {
            virtScreen.Active = false;
            return;
        }
        var camera = Node.Require<Camera>();
        float distanceToPlane = camera.Far - 0.5f;
        float seen = 2 * distanceToPlane * MathF.Tan(camera.FieldOfView * Maths.DegreesToRadians / 2);
        float height = (seen + Overlap) / Node.Root.LocalScale.X;
        virtScreen.Position = Node.Position + Node.Forward * distanceToPlane;
        virtScreen.LocalScale = new(height * camera.Aspect, height, 1);
    }
}
