/*
 * Each frame sweeps calcAngle round viewPoint and casts rays 50 long through half of the steps.
 * Cast draws each ray, red if blocked, and adds a new cube node where the way is open. The Rotate
 * helpers take radians, whereas calcAngle and curveAmount are in degrees.
 */
namespace Darodo.Developer;

/// <summary>Casts a fan of rays and marks each open direction with a cube. The cubes pile up while it is enabled.</summary>
public sealed class AIStar : Component
{
    const float Reach = 50;

    static readonly Color[] FirstColors = [Color.Blue, Color.Green, Color.Cyan, Color.Yellow];

    public Node viewPoint = null!;
    public float radius = 3;
    public int segments = 12;
    public float curveAmount = 360; // degrees
    public float calcAngle;

    public static Vector3 Direction(Vector3 from, Vector3 to) => (to - from).Unit();

    public static Vector3 RotateX(Vector3 v, float radians) =>
        Vector3.Transform(v, Matrix4x4.CreateRotationX(radians));

    public static Vector3 RotateY(Vector3 v, float radians) =>
        Vector3.Transform(v, Matrix4x4.CreateRotationY(radians));

    public static Vector3 RotateZ(Vector3 v, float radians) =>
        Vector3.Transform(v, Matrix4x4.CreateRotationZ(radians));

    protected override void OnFrame()
    {
        // The angle advances for all segments, but only the first segments / 2 + 1 are cast: 12
        // segments over 360 degrees give 7 rays, from 0 to 180. The angle is not reset, so a full
        // circle makes each frame start in the same direction.
        for (int ray = 1; ray <= segments; ray++, calcAngle += curveAmount / segments)
            if (ray <= segments / 2 + 1)
                Cast(
                    ray == segments ? Color.White
                    : ray <= FirstColors.Length ? FirstColors[ray - 1]
                    : Color.Grey
                );
    }

    void Cast(Color color)
    {
        var (sin, cos) = MathF.SinCos(calcAngle * Maths.DegreesToRadians);
        var offset = viewPoint.DirectionToWorld(new Vector3(cos, 0, sin) * radius);
        // The offset is radius long, so a smaller radius draws the fan in closer round Forward.
        var direction = viewPoint.Forward + offset;
        // A hit on a layer from Opponents to Player still counts as open, so cars on those layers
        // do not block a ray.
        bool open =
            !Physics.CastRay(viewPoint.Position, direction, out var hit, Reach, Layers.Everything)
            || hit.Node.Layer is >= Layers.Opponents and <= Layers.Player;
        Guides.Ray(viewPoint.Position, direction * Reach, open ? color : Color.Red);
        if (open)
            Primitives.Cube(
                new Node("new Point") { Position = viewPoint.PointToWorld(viewPoint.Forward) + offset * Reach }
            );
    }
}
