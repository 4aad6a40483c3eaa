namespace Darodo.Racing;

/// <summary>Draws the newest tyre marks of all cars as one mesh. It must sit at the world's origin.</summary>
public sealed class KCSkidmarks : Component
{
    const int NoMark = -1;

    public int maxMarks = 1024;

    /// <summary>Each wheel sets its own before it adds a mark.</summary>
    public float markWidth = 0.275f;
    public float groundOffset = 0.02f;

    readonly Mesh mesh = new("Skid marks");
    MarkSection[] skidmarks = [];
    int numMarks; // never wraps: mark n is in slot n % maxMarks
    bool updated;

    /// <param name="lastIndex">What the call for the trail's previous mark answered; -1 begins a trail.</param>
    /// <returns>The mark's index, or -1 if it was too faint to add.</returns>
    public int AddSkidMark(Vector3 pos, Vector3 normal, float intensity, int lastIndex)
    {
        if (intensity <= 0)
            return NoMark;
        if (skidmarks.Length == 0)
            InitSkidmarks();
        int slot = numMarks % maxMarks;
        ref var mark = ref skidmarks[slot];
        pos += normal * groundOffset;
        mark = new MarkSection
        {
            pos = pos,
            posl = pos,
            posr = pos,
            normal = normal,
            intensity = MathF.Min(intensity, 1),
            lastIndex = lastIndex,
            nextIndex = NoMark,
        };
        ref var last = ref mark;
        if (lastIndex != NoMark)
        {
            last = ref skidmarks[lastIndex % maxMarks];
            Join(ref last, ref mark);
        }
        Draw(slot, last, mark);
        updated = true;
        numMarks++;

        // The next mark will take the oldest one's place, and whatever led on from there goes with it.
        if (numMarks >= maxMarks && skidmarks[numMarks % maxMarks].nextIndex is not NoMark and var orphan)
            Draw(orphan % maxMarks, mark, mark);
        return numMarks - 1;
    }

    public void InitSkidmarks()
    {
        skidmarks = new MarkSection[maxMarks];
        var quads = Enumerable.Range(0, maxMarks);
        mesh.Positions = new Vector3[4 * maxMarks];
        mesh.Normals = new Vector3[4 * maxMarks];
        mesh.Tangents = new Vector4[4 * maxMarks];
        mesh.Colors = new Color[4 * maxMarks];
        mesh.Uvs = [.. quads.SelectMany(_ => (Vector2[])[new(0, 0), new(1, 0), new(0, 1), new(1, 1)])];
        mesh.Indices =
        [
            .. quads.SelectMany(quad => ((int[])[0, 2, 1, 2, 3, 1]).Select(corner => 4 * quad + corner)),
        ];
        mesh.Use(0, 0);
        Node.Require<DrawnMesh>().Mesh = mesh;
    }

    protected override void OnCreated() => InitSkidmarks();

    protected override void OnLateFrame()
    {
        if (!updated)
            return;
        updated = false;
        int quads = Math.Min(numMarks, maxMarks);
        mesh.Use(4 * quads, 6 * quads);
    }

    void Join(ref MarkSection last, ref MarkSection mark)
    {
        last.nextIndex = numMarks;
        var across = Vector3.Cross(mark.pos - last.pos, mark.normal).Unit();
        mark.posl = mark.pos + across * markWidth / 2;
        mark.posr = mark.pos - across * markWidth / 2;
        mark.tangent = new Vector4(across, 1);

        // A trail's first mark had no direction to find its edges from.
        if (last.lastIndex == NoMark)
        {
            last.posl = mark.posl;
            last.posr = mark.posr;
            last.tangent = mark.tangent;
        }
    }

    /// <summary>Each mark has its own quad; between a mark and itself it is invisible.</summary>
    void Draw(int slot, in MarkSection from, in MarkSection to)
    {
        WriteEdge(4 * slot, from);
        WriteEdge(4 * slot + 2, to);
    }

    void WriteEdge(int left, in MarkSection mark)
    {
        (mesh.Positions[left], mesh.Positions[left + 1]) = (mark.posl, mark.posr);
        mesh.Normals[left] = mesh.Normals[left + 1] = mark.normal;
        mesh.Tangents[left] = mesh.Tangents[left + 1] = mark.tangent;
        mesh.Colors[left] = mesh.Colors[left + 1] = new Color(0, 0, 0, mark.intensity);
    }

    struct MarkSection
    {
        public Vector3 pos;
        public Vector3 normal;
        public Vector4 tangent;
        public Vector3 posl;
        public Vector3 posr;
        public float intensity;
        public int lastIndex;
        public int nextIndex;
    }
}
