namespace Darodo.Racing;

/// <summary>Switches something off while it is too far from the main camera, or behind it.</summary>
public abstract class DistanceOptimiser : Component
{
    public bool isActive { get; protected set; } = true;

    /// <summary>Kept once found: a race's camera is made after its scenery.</summary>
    protected Camera? _camera => field = field.IfAlive() ?? Camera.Main;

    /// <summary>Metres in front of the camera; negative behind it.</summary>
    protected float Depth => ViewportPoint.Z;
    protected float Range => RangeOf(Node.Position);

    /// <summary>On screen, give or take as many screens as the node is scaled by.</summary>
    protected bool IsAboutInView
    {
        get
        {
            var point = ViewportPoint;
            var margin = Node.LocalScale;
            return point.X > -margin.X
                && point.X <= margin.X + 1
                && point.Y > -margin.Y
                && point.Y <= margin.Y + 1;
        }
    }

    Vector3 ViewportPoint => _camera!.WorldToViewport(Node.Position);

    public void activeObjectOnScene(bool shown)
    {
        isActive = shown;
        Show(shown);
    }

    /// <summary>Shows nearer than the limit and hides beyond it.</summary>
    public void cameraFarOptimization(float limit)
    {
        if (Range is var range && range != limit)
            SwitchTo(range < limit);
    }

    /// <summary>True in every so-manieth frame, if there is a camera to measure from.</summary>
    protected bool IsDue(int everyFrames = 1) => Clock.Frame % everyFrames == 0 && _camera != null;

    protected float RangeOf(Vector3 point) => Vector3.Distance(point, _camera!.Node.Position);

    protected void SwitchTo(bool shown)
    {
        if (shown != isActive)
            activeObjectOnScene(shown);
    }

    protected virtual void Show(bool shown) => Node.Get<Renderer>()?.Enabled = shown;
}
