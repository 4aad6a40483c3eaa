/*
 * Makes the reach of the AICar_Script on the same node visible as cyan rays. DrawGuides reads the
 * car's points and directions anew on each call, so the rays follow whatever the script holds
 * then, and it draws nothing when the node has no such script.
 */
namespace Darodo.Developer;

/// <summary>Shows a driver's feelers. It removes itself when it starts, so keep it disabled to see them.</summary>
public sealed class DrawAIGizmos : Component, IDrawsGuides
{
    public Node viewPoint = null!;
    public Vector3 rayStartPos;
    public Vector3 rayEndPos_Direction;

    public void DrawGuides()
    {
        static void Feeler(Vector3 from, Vector3 reach) => Guides.Ray(from, reach, Color.Cyan);

        if (Node.Get<AICar_Script>() is not { } car)
            return;
        Feeler(viewPoint.Position, car.directionFForward);
        Feeler(car.viewPointFLeft, car.directionFForward);
        Feeler(car.viewPointFRight, car.directionFForward);
        Feeler(car.viewPointFLeft, car.directionFLeft);
        Feeler(car.viewPointFRight, car.directionFRight);
        var right = viewPoint.Right * car.sideCollDist;
        // The offset is taken from the front points and added to the rear ones, while the ray's
        // sign picks the side.
        Feeler(car.viewPointFLeft - car.sidesOffset, -right);
        Feeler(car.viewPointRLeft + car.sidesOffset, -right);
        Feeler(car.viewPointFRight - car.sidesOffset, right);
        Feeler(car.viewPointRRight + car.sidesOffset, right);
    }

    protected override void OnStart() => Destroy();

    protected override void OnFrame()
    {
        Guides.Ray(Node.Position, Node.Forward, Color.Green, seconds: 1000);
        Guides.Line(rayStartPos, rayEndPos_Direction, Color.Yellow);
        Guides.Line(Node.Position, rayEndPos_Direction, Color.Magenta);
    }
}
