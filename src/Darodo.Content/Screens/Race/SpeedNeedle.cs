namespace Darodo.Content;

/// <summary>Sweeps the speedometer's needle and lights its arc.</summary>
sealed class SpeedNeedle : Component
{
    public const float Sweep = 296;

    /// <summary>Nitro takes a car past its top speed, so the dial reads further.</summary>
    const float FullScale = 1.2f;

    public GUISpeed speed = null!;
    public Sprite arc = null!;

    protected override void OnLateFrame()
    {
        float degrees = Sweep * Maths.Saturate(speed.Share / FullScale);
        arc.FillAmount = (360 - Sweep + degrees) / 360;
        Node.LocalEuler = new(0, 0, Sweep / 2 - degrees);
    }
}
