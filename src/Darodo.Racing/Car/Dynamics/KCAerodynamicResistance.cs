/*
 * Pushes the car's body against its velocity in each physics step, using the air density held by
 * KCCarDynamics.
 */
namespace Darodo.Racing;

/// <summary>Air drag, growing with the square of the speed.</summary>
public sealed class KCAerodynamicResistance : Component
{
    public float Cx = 0.3f;
    public float Area = 1.858f; // m²
    public float dragForce;

    KCCarDynamics dynamics = null!;

    protected override void OnCreated() => dynamics = Node.Require<KCCarDynamics>();

    protected override void OnPhysicsStep()
    {
        var velocity = dynamics.body.Velocity;
        float squaredSpeed = velocity.LengthSquared();
        // Zero below about 0.03 m/s. At 30 m/s and a density of 1.2 the defaults give about 301 N.
        dragForce = squaredSpeed > 0.001f ? 0.5f * Cx * Area * dynamics.airDensity * squaredSpeed : 0;
        dynamics.body.Push(-dragForce * velocity.Unit());
    }
}
