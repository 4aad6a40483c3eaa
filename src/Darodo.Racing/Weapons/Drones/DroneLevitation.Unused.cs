namespace Darodo.Racing;

public sealed partial class DroneLevitation
{
    const float WidestTwitch = 2; // degrees
    float deltaAngle = 0.05f;

    /// <summary>One step of a slight rocking from wing to wing.</summary>
    public void WingTwitching()
    {
        Node.Turn(Direction.Forward, deltaAngle);
        totalAngle += deltaAngle;
        if (MathF.Abs(totalAngle) > WidestTwitch)
            deltaAngle = -deltaAngle;
    }
}
