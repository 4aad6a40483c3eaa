/*
 * Puts points on an arc round the node, in the plane of its Right and Forward, and casts a line
 * between neighbours. CheckOnes makes one pass, CheckingMoreTimes has OnFrame repeat it for a
 * while, and getRespond gives the last result without casting.
 */
namespace Darodo.Developer;

/// <summary>Walks a ring round its node and finds the last stretch of it that nothing blocks.</summary>
public sealed class SphericalRayCast : Component
{
    public float radius = 5;
    public int segments = 12;
    public float curveAmount = 360; // degrees
    public List<Vector3> nodes = [];
    public bool isUpdate;
    /// <summary>
    /// The start of the free stretch, kept from earlier passes when a pass finds none.
    /// </summary>
    public Vector3 _clearWindow;

    public static float parseFloat(int i) => i;

    public Vector3 getRespond() => _clearWindow;

    public Vector3 CheckOnes()
    {
        nodes.Clear();
        // One point more than segments closes the ring: 12 segments give points 30 degrees apart,
        // the last at 360.
        for (int k = 0; k <= segments; k++)
        {
            // Max avoids 0 / 0 when segments is 0, which leaves one point and no stretch.
            float calcAngle = curveAmount * (k / parseFloat(Math.Max(segments, 1)));
            var (sin, cos) = MathF.SinCos(calcAngle * Maths.DegreesToRadians);
            nodes.Add(Node.Position + radius * (cos * Node.Right + sin * Node.Forward));
        }
        for (int k = 1; k < nodes.Count; k++)
        {
            Guides.Line(nodes[k - 1], nodes[k], Color.Red, seconds: 1.5f);
            if (Physics.CastLine(nodes[k - 1], nodes[k], out var hit))
                TqDebug.Log("Hit " + hit.Node.Name);
            else
                _clearWindow = nodes[k - 1];
        }
        return _clearWindow;
    }

    public void CheckingMoreTimes(float delay)
    {
        isUpdate = true;
        CallAfter(delay, () => isUpdate = false);
    }

    protected override void OnFrame()
    {
        if (isUpdate)
            CheckOnes();
    }
}
