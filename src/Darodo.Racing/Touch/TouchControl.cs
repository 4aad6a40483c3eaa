namespace Darodo.Racing;

/// <summary>An on-screen steering control. It lives on the HUD's root and writes <see cref="CarControlData"/>.</summary>
public abstract class TouchControl : Component
{
    const float PixelsPerUnit = (float)Screen.Height / WidgetRoot.DesignHeight;

    public Camera guiCam = null!;
    public guicontrollers? guiControl;

    /// <summary>It has been laid out, and reacts to touches.</summary>
    public bool active;

    protected abstract Node[] Graphics { get; }

    /// <summary>How quickly the car's wheels follow this control; none leaves that as it is.</summary>
    protected abstract float? SteerTime { get; }

    public void Init()
    {
        guiControl ??= Node.Get<guicontrollers>();
        Show(true);
        CarControlData.steerTime = SteerTime ?? CarControlData.steerTime;
        StartRoutine(SetUp());
    }

    public void Hide()
    {
        StopRoutines();
        Show(false);
        active = false;
    }

    /// <summary>Sets the zones and <see cref="active"/>, and returns the pixels by which the nitro control must rise.</summary>
    protected abstract float LayOut();

    protected abstract void Steer();

    protected sealed override void OnFrame()
    {
        if (active)
            Steer();
    }

    protected static Vector2 SizeInUnits(Node graphic) => WidgetBounds.Of(graphic, graphic)?.Size ?? default;

    protected static Vector2 SizeInPixels(Node graphic) => SizeInUnits(graphic) * PixelsPerUnit;

    protected static void SteerTowards(float target, float rate) =>
        CarControlData.steerValue = Maths.Lerp(CarControlData.steerValue, target, rate * Clock.Delta);

    /// <summary>Moves a graphic to a point of the screen, at the depth it has.</summary>
    protected void ResetObjPos(Vector2 screenPoint, Node graphic)
    {
        float distance = guiCam.WorldToScreen(graphic.Position).Z;
        graphic.Position = guiCam.ScreenToWorld(new Vector3(screenPoint, distance)) with
        {
            Z = graphic.Position.Z,
        };
    }

    // The widgets have their final sizes only once they have been through a frame.
    IEnumerable<Wait> SetUp()
    {
        yield return Wait.EndOfFrame;
        float rise = LayOut();
        guiControl?.SetNitroPositionOffset(new Vector3(0, rise, 0));
    }

    void Show(bool isShown)
    {
        foreach (var graphic in Graphics)
            graphic.Active = isShown;
    }
}
