namespace Darodo.Racing;

/// <summary>Keeps a marker over a car, or at the screen's edge while the car is out of view. Its parent is centred on the screen.</summary>
public sealed class BossFollow : Component
{
    static readonly Vector3 vOffset = new(0, 2, 0);

    public CarInfo? carTarget;

    public void setTarget(CarInfo car) => carTarget = car;

    // A target given before the first frame holds.
    protected override void OnStart() =>
        carTarget ??=
            SceneManager.Instance?.carsInfo.FindLast(car => car.aiType == AIType.Boss)
            ?? SceneManager.Instance?.carsInfo.ElementAtOrDefault(1);

    protected override void OnLateFrame()
    {
        if (!carTarget.IsAlive() || Camera.Main is not { } camera)
            return;
        var seen = camera.WorldToScreen(carTarget.Node.DrawPosition + vOffset);
        float x = Maths.Clamp(seen.X, 0, Screen.Width);
        Vector2 point = seen.Z >= 0 ? new(x, MathF.Max(seen.Y, 0)) : new(Screen.Width - x, 0);
        var fromCentre = point - new Vector2(Screen.Width, Screen.Height) / 2;
        Node.LocalPosition = new(fromCentre * WidgetRoot.DesignHeight / Screen.Height, 0);
    }
}
