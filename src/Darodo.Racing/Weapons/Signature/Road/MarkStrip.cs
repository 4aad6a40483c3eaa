/*
 * AddSkidMark stores sections in a ring of maxMarks places and links each to the one before it by
 * number. Numbers keep counting up, and a section's place is its number modulo maxMarks, so new
 * sections overwrite the oldest. Quads walks the surviving links, and BuildSkidmarkSystem turns
 * each into four vertices and two triangles. Adding only sets IsStale; a derived class has to call
 * the build.
 */
namespace Darodo.Racing;

/// <summary>A strip on the road, kept as a ring of sections. The older half of the ring fades out.</summary>
public abstract class MarkStrip : Component
{
    protected record struct markSection(Vector3 Centre, Vector3 Normal, float Intensity, int LastIndex)
    {
        public Vector3 Side;
        public Vector3 Left;
        public Vector3 Right;
    }

    /// <summary>
    /// Two triangles over the corners 0 from-left, 1 from-right, 2 to-left and 3 to-right.
    /// </summary>
    static readonly int[] QuadCorners = [0, 2, 1, 2, 3, 1];

    public int ownerCarID = -1;
    public int maxMarks = 100;
    public float groundOffset = 0.05f;

    markSection[] skidmarks = [];
    int numMarks;

    protected bool IsStale { get; private set; }

    /// <param name="lastIndex">What the last call answered, or -1 to begin a strip.</param>
    public int AddSkidMark(Vector3 pos, Vector3 normal, float intensity, float width, int lastIndex)
    {
        // A caller that passes this -1 back as lastIndex begins a new strip, which leaves a gap in
        // the trail.
        if (intensity < 0)
            return -1;
        var section = new markSection(pos + normal * groundOffset, normal, MathF.Min(intensity, 1), lastIndex);
        if (lastIndex != -1)
        {
            // Taken by reference, so that the changes below reach the section in the ring and not
            // a copy.
            ref var previous = ref skidmarks[lastIndex % maxMarks];
            var side = section.Side = Vector3.Cross(section.Centre - previous.Centre, normal).Unit();
            section.Left = section.Centre + side * HalfWidth(width);
            section.Right = section.Centre - side * HalfWidth(width);
            // The first section of a strip has no direction of its own, so it takes its side from
            // the step to the second.
            if (previous.LastIndex == -1)
            {
                var half = side * StartHalfWidth(width);
                previous.Side = side;
                previous.Left = section.Centre + half;
                previous.Right = section.Centre - half;
            }
        }
        skidmarks[numMarks % maxMarks] = section;
        IsStale = true;
        // The running number is returned, not the place: with 100 places, section 100 lies in
        // place 0 but is still called 100.
        return numMarks++;
    }

    public void BuildSkidmarkSystem()
    {
        IsStale = false;
        int corners = 4 * Quads().Count();
        var positions = new Vector3[corners];
        var normals = new Vector3[corners];
        var tangents = new Vector4[corners];
        var uvs = new Vector2[corners];
        var colors = new Color[corners];
        int[] indices = new int[corners / 4 * QuadCorners.Length];
        foreach (var (quad, (from, to)) in Quads().Index())
        {
            for (int corner = 0; corner < 4; corner++)
            {
                int i = 4 * quad + corner;
                var end = corner < 2 ? from : to;
                positions[i] = corner % 2 == 0 ? end.Left : end.Right;
                normals[i] = end.Normal;
                tangents[i] = new(end.Side, 1);
                // Corners 0 to 3 get (0, 0), (1, 0), (0, 1) and (1, 1): across the strip first,
                // then along it.
                uvs[i] = new(corner % 2, corner / 2);
                // All four corners share one fade, taken from the number of the quad's older
                // section.
                colors[i] = Color.Black.WithAlpha(end.Intensity * Fade(to.LastIndex));
            }
            for (int k = 0; k < QuadCorners.Length; k++)
                indices[QuadCorners.Length * quad + k] = 4 * quad + QuadCorners[k];
        }

        var mesh = Node.Require<DrawnMesh>().Mesh ??= new Mesh("Strip");
        mesh.Clear();
        mesh.Positions = positions;
        mesh.Normals = normals;
        mesh.Tangents = tangents;
        mesh.Uvs = uvs;
        mesh.Colors = colors;
        mesh.Indices = indices;
    }

    /// <summary>
    /// The ring is sized once, so maxMarks must not change afterwards, or the places would no
    /// longer match.
    /// </summary>
    protected override void OnCreated() => skidmarks = new markSection[maxMarks];

    protected virtual float HalfWidth(float width) => width / 2;

    protected virtual float StartHalfWidth(float width) => width / 2;

    /// <summary>Oldest first: every section whose predecessor is still in the ring.</summary>
    protected IEnumerable<(markSection From, markSection To)> Quads()
    {
        // With 150 sections added and room for 100, numbers 50 to 149 survive. A link to number 50
        // is left out too, but its fade would be 0 anyway.
        for (int mark = Math.Max(0, numMarks - maxMarks); mark < numMarks; mark++)
            if (
                skidmarks[mark % maxMarks] is { LastIndex: not -1 } section
                && section.LastIndex > numMarks - maxMarks
            )
                yield return (skidmarks[section.LastIndex % maxMarks], section);
    }

    /// <summary>
    /// With 150 added and room for 100, number 50 gives 0, number 75 gives 0.5 and number 100 gives
    /// 1.
    /// </summary>
    float Fade(int mark) => Maths.Unlerp(numMarks - maxMarks, numMarks - maxMarks / 2, mark);
}
