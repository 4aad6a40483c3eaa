namespace Darodo.Game;

public sealed partial class DroneLevitation
{
    /// <summary>One step of a slight rocking from wing to wing.</summary>
    public void WingTwitching()
    {
        Node.Turn(Direction.Forward, deltaAngle);
        totalAngle += deltaAngle;
        if (MathF.Abs(totalAngle) > WidestTwitch)
            deltaAngle = -deltaAngle;
    }
}
