namespace Darodo.Menus;

public sealed partial class CamMouseOrbit
{
    /// <summary>The wanted yaw may not run further ahead of the camera, which would then ease round the other way.</summary>
    const float LongestLead = 45;
    const float SwipeRate = 500;
    const float DegreesPerPixel = 0.5f;

    public float xSpeed = 0.5f;
    public float ySpeed = 0.25f;

    /// <summary>Where on the screen a drag turns the camera, in pixels.</summary>
    public Rect activityRectangle;

    bool isMouseDown;

    /// <summary>Input is ignored, but the camera still moves.</summary>
    public bool ControllerIsOff { get; set; }

    bool TakesSwipes => camFreeAxes is MotionTypes.FullSwipe or MotionTypes.PartialSwipe;

    /// <summary>A drag that began on a button, a list or a popup belongs to that.</summary>
    static bool PointerIsFree =>
        Pointer.Pressed is not { } pressed || pressed.Get<DoubleTapControl>() is not null;

    static bool IsCovered =>
        Pointer.Pick(new(Screen.Width / 2f, Screen.Height / 2f)) is { } top
        && top.Get<DoubleTapControl>() is null;

    public void SetActivityDomain(float x, float y, float width, float height) =>
        activityRectangle = new(x, y, width, height);

    void ReadInput()
    {
        if (camFreeAxes == MotionTypes.None || ControllerIsOff)
            return;
        if (camFreeAxes != MotionTypes.Fixed && Keyboard.Pressed(Key.Z) && !IsCovered)
            CamZoomSpeculation.ZoonIN();
        if (Mouse.Held || Mouse.Released)
            PCController();
        else
            DeviceController();
        FollowTilt();
    }

    void PCController()
    {
        isMouseDown =
            (isMouseDown || Mouse.Pressed) && Mouse.Held && activityRectangle.Contains(Mouse.Position);
        if (isMouseDown && !Mouse.Pressed)
            Swipe(Mouse.Delta * DegreesPerPixel);
    }

    void Swipe(Vector2 step)
    {
        if (!TakesSwipes || !PointerIsFree)
            return;
        float wanted = hAngle + step.X * xSpeed;
        if (MathF.Abs(Maths.TurnBetween(Node.Euler.Y, wanted)) < LongestLead)
            hAngle = wanted;
        vAngle = ClampAngle(vAngle - step.Y * ySpeed, yMinLimit, yMaxLimit);
    }
}
