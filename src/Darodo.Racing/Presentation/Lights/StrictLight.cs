namespace Darodo.Racing;

/// <summary>A region of a zone with a light of its own: a polygon, else a circle, else a box.</summary>
public sealed class StrictLight : LightController, IDrawsGuides
{
    const float LeastRadius = 0.0001f;
    const float PolygonGuideLength = 5; // metres

    public float radius;

    /// <summary>Of the box: along the node's right axis, the world's vertical and the node's forward axis.</summary>
    public Vector3 sides;
    public bool isSircleShape = true;

    /// <summary>Replaces the zone's light instead of blending with it.</summary>
    public bool isGlobal;
    public bool isPolygon;

    /// <summary>In the node's own space.</summary>
    public List<Vector3> polygonPoints = [];
    public int selectedPoint;

    readonly Vector3[] border2D = new Vector3[4];

    public float GetRadius()
    {
        float reach =
            isPolygon ? polygonPoints.FirstOrDefault().Length()
            : isSircleShape ? radius
            : sides.Length() / 2;
        return reach == 0 ? LeastRadius : reach;
    }

    /// <param name="check2D">Height is ignored. It always is for a polygon.</param>
    public bool IsInside(Vector3 position, out float distToSource, bool check2D)
    {
        var offset = position - Node.Position;
        distToSource = (check2D ? offset.Flat() : offset).Length();
        if (isPolygon)
            return PointDetection.pt_in_polygon2(Node.PointToLocal(position), polygonPoints);
        if (isSircleShape)
            return distToSource <= radius;
        return PointDetection.pt_in_polygon2(position, BoxCorners())
            && (check2D || MathF.Abs(offset.Y) < sides.Y / 2);
    }

    public void DrawGuides()
    {
        float reach =
            isPolygon ? PolygonGuideLength
            : isSircleShape ? radius
            : sides.Y / 2;
        Guides.Ray(Node.Position, lightDir.Unit() * reach, Color.Red);
        if (isPolygon)
            DrawPolygon();
        else if (isSircleShape)
            Guides.Ball(Node.Position, radius, Color.White);
        else
        {
            DrawAxis(Node.Position, Node.Forward * sides.Z / 2);
            DrawAxis(Node.Position, Node.Right * sides.X / 2);
            DrawAxis(Node.Position, Node.Up * sides.Y / 2);
        }
    }

    protected override void OnCreated()
    {
        openAirGlobal &= isGlobal;
        ReDefine();
    }

    static void DrawAxis(Vector3 centre, Vector3 half) =>
        Guides.Line(centre - half, centre + half, Color.White);

    void DrawPolygon()
    {
        Vector3[] corners = [.. polygonPoints.Select(Node.PointToWorld)];
        if (corners.Length >= 3)
            Guides.Loop(corners, Color.White);
        if (selectedPoint < 0 || selectedPoint >= corners.Length)
            return;
        DrawAxis(corners[selectedPoint], Direction.Up * PolygonGuideLength);
        Guides.Ball(corners[selectedPoint], 0.5f, Color.Magenta);
    }

    Vector3[] BoxCorners()
    {
        var centre = Node.Position;
        var along = Node.Forward * sides.Z / 2;
        var across = Node.Right * sides.X / 2;
        border2D[0] = centre + along + across;
        border2D[1] = centre - along + across;
        border2D[2] = centre - along - across;
        border2D[3] = centre + along - across;
        return border2D;
    }
}
