namespace Darodo.Menus;

/// <summary>The rig that sweeps the scanner's projectors along the showroom car.</summary>
public sealed class ProjectorHandler : Component
{
    static readonly Vector3 Rest = new(0.25f, 0, 0);

    /// <summary>The beam's edges, and the tint of a car that is worn out.</summary>
    public Color colorA;

    /// <summary>The tint of a car as good as new.</summary>
    public Color colorB;
    public Color stripeColor;
    public float displacement = 4.3f;
    public float speed = 3;

    float distance;

    public static event Action? MotionInProcess;
    public static event Action? MotionFinished;

    public static ProjectorHandler? Instance { get; private set; }

    public bool isMoving { get; private set; }

    public void StartMotion()
    {
        ResetPosition();
        isMoving = true;
        CamMouseOrbit.Instance?.SetCamDistance(near: true);
    }

    public void ResetPosition()
    {
        isMoving = false;
        distance = 0;
        Node.Position = Rest;
    }

    public List<ProjectorController> GetProjectors() => Node.GetAllBelow<ProjectorController>();

    protected override void OnCreated()
    {
        Instance = this;
        speed = Maths.Clamp(speed, 0.01f, 100);
    }

    protected override void OnFrame()
    {
        if (isMoving)
            Sweep(speed * Clock.Delta);
        MotionInProcess?.Invoke();
    }

    protected override void OnDestroyed() => Instance = null;

    void Sweep(float step)
    {
        Node.Position -= Node.Right * step;
        distance += step;
        if (distance <= displacement)
            return;
        ResetPosition();
        CamMouseOrbit.Instance?.SetCamDistance(near: false);
        MotionFinished?.Invoke();
    }
}
