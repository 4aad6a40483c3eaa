namespace Darodo.Menus;

/// <summary>A slowly swaying camera that stands in for the main one. It is off until a <see cref="CameraForPanelSetter"/> calls.</summary>
public sealed class CameraForPanels : Component
{
    const float LongestHeadStart = 4; // seconds

    public float maxDelta = 0.08f; // metres

    Vector3 initialPosition;
    float startTime;

    public static CameraForPanels? instance
    {
        get => field.IfAlive();
        private set;
    }

    protected override void OnCreated()
    {
        instance = this;
        Node.Active = false;
    }

    protected override void OnStart()
    {
        startTime = Clock.Now - Rng.Fraction() * LongestHeadStart;
        initialPosition = Node.LocalPosition;
    }

    protected override void OnFrame()
    {
        float time = Clock.Now - startTime;
        Node.LocalPosition =
            initialPosition + maxDelta * new Vector3(2 * MathF.Sin(time * 0.1257f), MathF.Sin(time * 0.32f), 0);
    }
}
