namespace Darodo.Content;

/// <summary>Where a car's wheels stand, in metres from the point on the ground under its middle.</summary>
/// <param name="HalfTrack">From the centre line to the middle of a tyre.</param>
public readonly record struct Stance(
    float FrontAxle,
    float RearAxle,
    float HalfTrack,
    float FrontRadius,
    float RearRadius,
    float TyreWidth = 0.29f
)
{
    /// <summary>Wheels count front left, front right, rear left, rear right.</summary>
    public Vector3 Hub(int wheel) =>
        new(wheel % 2 == 0 ? -HalfTrack : HalfTrack, Radius(wheel), wheel < 2 ? FrontAxle : RearAxle);

    public float Radius(int wheel) => wheel < 2 ? FrontRadius : RearRadius;

    /// <summary>Stretches a stock wheel mesh to this car's size.</summary>
    public Vector3 WheelScale(int wheel) =>
        new(
            TyreWidth / WheelShapes.Width * Radius(wheel) / FrontRadius,
            Radius(wheel) / WheelShapes.Radius,
            Radius(wheel) / WheelShapes.Radius
        );
}
