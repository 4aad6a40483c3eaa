namespace Darodo.Game;

/// <summary>Joins a race car's physics, driver and weapons.</summary>
public sealed class CarHandler : Component
{
    // TODO: everything but what the car's looks need.
    public float BrakeInput => Node.Get<KCCarDynamics>()?.carController?.brakeInput ?? 0;
    public float HandBrakeInput => Node.Get<KCCarDynamics>()?.carController?.handbrakeInput ?? 0;
}
