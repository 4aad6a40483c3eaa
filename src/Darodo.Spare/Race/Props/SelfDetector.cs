namespace Darodo.Spare;

/// <summary>Keeps only those of its props active that started near the camera. Idle until it is switched on.</summary>
public sealed class SelfDetector : Component
{
    const float CheckInterval = 1;

    public static bool IsActive;

    public float activityDistance = 350;
    public List<Node> destructables = [];

    List<Vector3> positions = [];
    float timer;

    protected override void OnCreated() => IsActive = false;

    protected override void OnStart() => positions = destructables.ConvertAll(prop => prop.Position);

    protected override void OnFrame()
    {
        if (!IsActive || Clock.Now <= timer || CameraControl.instance?.Node is not { } rig)
            return;
        timer = Clock.Now + CheckInterval;
        for (int i = 0; i < positions.Count; i++)
            destructables[i]
                .IfAlive()
                ?.Active = Vector3.Distance(positions[i], rig.Position) < activityDistance;
    }
}
