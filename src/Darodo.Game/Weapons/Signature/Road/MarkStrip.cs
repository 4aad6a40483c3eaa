/*
 * Collects road marks as sections and turns them into one mesh of quads. AddSkidMark stores each
 * section in a ring of maxMarks slots and raises IsStale; BuildSkidmarkSystem lowers it and
 * rebuilds the whole mesh through Quads and Fade. Section numbers keep counting up and become
 * slots only by the remainder of maxMarks, so an overwritten section can be told from a live one.
 */
namespace Darodo.Game;

/// <summary>A strip on the road, kept as a ring of sections. The older half of the ring fades out.</summary>
public abstract class MarkStrip : Component
{
    protected record struct Section(Vector3 Centre, Vector3 Normal, float Intensity, int LastIndex)
    {
        public Vector3 Side;
        public Vector3 Left;
        public Vector3 Right;
    }

    /// <summary>
    /// Corners come as from-left 0, from-right 1, to-left 2, to-right 3; the two triangles share
    /// the edge from 1 to 2.
    /// </summary>
    static readonly int[] QuadCorners = [0, 2, 1, 2, 3, 1];

    public int ownerCarID = -1;
    public int maxMarks = 100;
    public float groundOffset = 0.05f;

    Section[] skidmarks = [];
    int numMarks;

    protected bool IsStale { get; private set; }

    /// <param name="lastIndex">What the last call answered, or -1 to begin a strip.</param>
    public int AddSkidMark(Vector3 pos, Vector3 normal, float intensity, float width, int lastIndex)
    {
        // Passed back as lastIndex on the next call, the -1 makes a gap in the marks start a new
        // strip.
        if (intensity < 0)
            return -1;
        var section = new Section(pos + normal * groundOffset, normal, MathF.Min(intensity, 1), lastIndex);
        if (lastIndex != -1)
        {
            // Taken by reference, so that the edges written below land in the ring.
            ref var previous = ref skidmarks[lastIndex % maxMarks];
            var side = section.Side = Vector3.Cross(section.Centre - previous.Centre, normal).Unit();
            section.Left = section.Centre + side * HalfWidth(width);
            section.Right = section.Centre - side * HalfWidth(width);
            // One point has no direction, so the first section of a strip gets its side and edges
            // when the second arrives.
            if (previous.LastIndex == -1)
            {
                var half = side * StartHalfWidth(width);
                (previous.Side, previous.Left, previous.Right) = (
                    side,
                    section.Centre + half,
                    section.Centre - half
                );
            }
        }
        skidmarks[numMarks % maxMarks] = section;
        IsStale = true;
        return numMarks++;
    }

    public void BuildSkidmarkSystem()
    {
        IsStale = false;
        var corners = Quads()
            .SelectMany(quad =>
                new[] { quad.From, quad.To }.SelectMany(
                    (end, along) =>
                        new[] { end.Left, end.Right }.Select(
                            (point, across) =>
                                (
                                    Point: point,
                                    end.Normal,
                                    Tangent: new Vector4(end.Side, 1),
                                    Uv: new Vector2(across, along),
                                    Color: Color.Black.WithAlpha(end.Intensity * Fade(quad.To.LastIndex))
                                )
                        )
                )
            )
            .ToArray();
        var mesh = Node.Require<DrawnMesh>().Mesh ??= new Mesh("Strip");
        mesh.Clear();
        mesh.Positions = [.. corners.Select(corner => corner.Point)];
        mesh.Normals = [.. corners.Select(corner => corner.Normal)];
        mesh.Tangents = [.. corners.Select(corner => corner.Tangent)];
        mesh.Uvs = [.. corners.Select(corner => corner.Uv)];
        mesh.Colors = [.. corners.Select(corner => corner.Color)];
        mesh.Indices =
        [
            .. Enumerable
                .Range(0, corners.Length / 4)
                .SelectMany(quad => QuadCorners.Select(corner => 4 * quad + corner)),
        ];
    }

    /// <summary>
    /// The ring is sized once; maxMarks must keep its value from here on, as it is also the divisor
    /// for the slots.
    /// </summary>
    protected override void OnCreated() => skidmarks = new Section[maxMarks];

    protected virtual float HalfWidth(float width) => width / 2;

    protected virtual float StartHalfWidth(float width) => width / 2;

    /// <summary>Oldest first: every section whose predecessor is still in the ring.</summary>
    protected IEnumerable<(Section From, Section To)> Quads()
    {
        // With 150 marks made and room for 100, this runs from 50 to 149. A section that follows
        // number 50 is skipped, but Fade would be 0 there anyway.
        for (int mark = Math.Max(0, numMarks - maxMarks); mark < numMarks; mark++)
            if (
                skidmarks[mark % maxMarks] is { LastIndex: not -1 } section
                && section.LastIndex > numMarks - maxMarks
            )
                yield return (skidmarks[section.LastIndex % maxMarks], section);
    }

    /// <summary>
    /// In that same case mark 50 gives 0, mark 75 gives 0.5 and mark 100 gives 1.
    /// </summary>
    float Fade(int mark) => Maths.Unlerp(numMarks - maxMarks, numMarks - maxMarks / 2, mark);
}
