namespace Darodo.Racing;

/// <summary>Fits the driver's aim to the car's upgrades: too near, a fast car runs wide; too far, a slow one clips the apex.</summary>
public sealed class DriverSight : Component
{
    /// <summary>How far ahead the driver aims at top speed.</summary>
    public float seconds = 0.94f;

    protected override void OnStart() =>
        Node.Get<AIDriverController>()?.maxRDistance = seconds * Node.Require<CarHandler>().MaxSpeed;
}
