namespace Darodo.Engine;

/// <summary>Eases a panel's node to a local position while its clip stays put, and disables itself on arrival.</summary>
public sealed class PanelSpring : Component
{
    const float ArrivalDistance = 0.1f;

    public Vector3 Target { get; set; }

    /// <summary>The rate of approach, per second.</summary>
    public float Strength { get; set; } = 10;
    public Action? Finished { get; set; }

    public static PanelSpring Start(Panel panel, Vector3 target, float strength, Action? finished = null)
    {
        var spring = panel.Node.GetOrAdd<PanelSpring>();
        spring.Target = target;
        spring.Strength = strength;
        spring.Finished = finished;
        spring.Enabled = true;
        return spring;
    }

    protected override void OnFrame()
    {
        var way = (Target - Node.LocalPosition).AsVector2() / Node.LocalScale.AsVector2();
        bool arrives = !(way.Length() >= ArrivalDistance);
        if (float.IsFinite(way.X + way.Y))
            Node.Require<Panel>().Scroll(arrives ? way : way * (1 - MathF.Exp(-Strength * Clock.RealDelta)));
        if (!arrives)
            return;
        Enabled = false;
        Finished?.Invoke();
    }
}
