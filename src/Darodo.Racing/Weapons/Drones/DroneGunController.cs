namespace Darodo.Racing;

/// <summary>Pitches a drone's gun towards its target. The gun has z up, and its barrel along -y.</summary>
public sealed class DroneGunController : Component
{
    const float TurnRate = 3;

    /// <summary>Shown while the drone flies.</summary>
    public Node? sight;

    Quaternion initialRotation;
    float gAngle2; // degrees of pitch

    public bool IsActive
    {
        get;
        set
        {
            field = value;
            Node.LocalRotation = initialRotation;
            gAngle2 = 0;
            sight?.Active = value;
        }
    }

    public void CorrectAngle(Vector3 direction)
    {
        var atRest = Rotations.About(Direction.Right, gAngle2).Apply(Node.DirectionToLocal(direction)) with
        {
            X = 0,
        };
        float goal = -MathF.Asin(Maths.Clamp(atRest.Unit().Z, -1, 1)) * Maths.RadiansToDegrees;
        gAngle2 = Maths.Lerp(gAngle2, goal, TurnRate * Clock.Delta);
        Node.LocalRotation = initialRotation * Rotations.About(Direction.Right, gAngle2);
    }

    protected override void OnCreated() => initialRotation = Node.LocalRotation;
}
