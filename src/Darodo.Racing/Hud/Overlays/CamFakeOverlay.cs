namespace Darodo.Racing;

/// <summary>A tinted plane just in front of the race camera, for flashes.</summary>
public sealed class CamFakeOverlay : Component
{
    /// <summary>A child of the camera with a unit square.</summary>
    public Node hitScreenPlane = null!;

    Color effectColor;
    float timing;
    float timeToStopEffect;
    bool effectIsRunning;

    Material hitScreen => field ??= hitScreenPlane.Require<DrawnMesh>().SharedMaterial!;

    /// <param name="timingIn">Seconds to fade over; 0 keeps the tint until it is stopped.</param>
    public void StartOverlayEffect(Color color, float timingIn)
    {
        effectColor = color.WithAlpha(1);
        timing = timingIn;
        timeToStopEffect = Clock.Now + timingIn;
        hitScreenPlane.Active = effectIsRunning = true;
        Cover();
    }

    public void StopOverlayEffect() => hitScreenPlane.Active = effectIsRunning = false;

    protected override void OnStart() => hitScreenPlane.Active = effectIsRunning;

    protected override void OnLateFrame()
    {
        if (effectIsRunning)
            Cover();
    }

    void Cover()
    {
        var camera = Node.GetBelow<Camera>(includeInactive: true)!;
        float distance = camera.Near + 0.051f;
        float height = 2 * distance * MathF.Tan(camera.FieldOfView / 2 * Maths.DegreesToRadians) + 0.03f;
        hitScreenPlane.LocalPosition = Direction.Forward * distance;
        hitScreenPlane.LocalScale = new(height * camera.Aspect, height, 1);
        if (timing > 0)
            effectColor.A = Maths.Saturate((timeToStopEffect - Clock.Now) / timing);
        hitScreen.Set("_TintColor", effectColor);
    }
}
