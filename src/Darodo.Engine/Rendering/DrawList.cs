using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>Everything that one camera draws in one frame.</summary>
public sealed class DrawList
{
    const int IndexBits = 20;
    const ulong LargestRank = uint.MaxValue >> 1;

    readonly List<Entry> items = [];
    readonly List<ulong> order = [];

    // By the logarithm of their room, or each would in time grow as large as the largest effect.
    readonly List<ScratchMesh>?[] scratchMeshes = new List<ScratchMesh>?[32];
    readonly int[] lent = new int[32];

    internal CameraView View;
    internal FrameValues Values;

    /// <summary>The real pixels that are drawn to, for those who make their art at that size.</summary>
    public Rect Viewport => Values.Viewport;

    internal CameraClear Clear { get; private set; }
    internal Color Background { get; private set; }
    internal int Count => items.Count;

    /// <summary>How many items have been drawn, of a list that takes several frames.</summary>
    internal int Drawn { get; set; }

    /// <summary>Whether all of such a list has been handed to the graphics card.</summary>
    internal bool IsDrawn { get; set; }

    /// <summary>What such a list is being drawn into.</summary>
    internal Texture? Target { get; set; }

    /// <summary>The items, in the order of drawing once sorted.</summary>
    internal ref Entry this[int index] =>
        ref CollectionsMarshal.AsSpan(items)[(int)(order[index] & (1 << IndexBits) - 1)];

    /// <summary>Adds a draw that comes after the renderers of its material's queue, and after those added before it.</summary>
    /// <param name="clip">In the mesh's own space. The shader must call clipToRect(), as the interface shader does.</param>
    /// <param name="indices">The part of the mesh's indices to draw; all by default.</param>
    public void Add(
        Mesh mesh,
        Material material,
        in Matrix4x4 localToWorld,
        Rect? clip = null,
        (int First, int Count)? indices = null
    ) => Append(LargestRank, new Entry(mesh, material, localToWorld, indices ?? (0, mesh.IndexCount), clip));

    /// <summary>Adds a draw that is ordered by its distance from the camera.</summary>
    internal void AddAt(
        float distance,
        Mesh mesh,
        Material material,
        in Matrix4x4 localToWorld,
        (int First, int Count) indices
    )
    {
        // The bits of a positive float rise with its value. Solid things go by shader, then near to far.
        ulong far = BitConverter.SingleToUInt32Bits(MathF.Max(distance, 0.001f)) & LargestRank;
        ulong rank =
            material.Queue < DrawQueue.Marks
                ? (ulong)(material.Shader.Id & 0xff) << 23 | far >> 8
                : LargestRank - far;
        Append(rank, new Entry(mesh, material, localToWorld, indices, null));
    }

    internal void Begin(
        in CameraView view,
        in FrameValues values,
        Rect viewport,
        CameraClear clear,
        Color background
    )
    {
        Empty();
        View = view;
        Values = values with { Viewport = viewport };
        Clear = clear;
        Background = background;
    }

    internal void Empty()
    {
        Drawn = 0;
        items.Clear();
        order.Clear();
        Array.Clear(lent);
    }

    /// <summary>A mesh to write into until the list is emptied, so that a short-lived effect needs no buffers of its own.</summary>
    internal ScratchMesh LendMesh(int quads)
    {
        int size = BitOperations.Log2(BitOperations.RoundUpToPowerOf2((uint)Math.Max(quads, 16)));
        var meshes = scratchMeshes[size] ??= [];
        if (lent[size] == meshes.Count)
            meshes.Add(new());
        var mesh = meshes[lent[size]++];
        mesh.Begin(1 << size);
        return mesh;
    }

    internal void Sort() => order.Sort();

    /// <summary>Copies what may change, so that the list can be drawn later and still show this moment.</summary>
    internal void Freeze()
    {
        foreach (ref var item in CollectionsMarshal.AsSpan(items))
            item = item with
            {
                Material = item.Material.Clone(),
                Mesh = item.Mesh.IsScratch ? item.Mesh.Clone() : item.Mesh,
            };
    }

    void Append(ulong rank, in Entry item)
    {
        if (item.Indices.Count == 0)
            return;
        ulong queue = (ulong)Math.Min(item.Material.Queue, 8191);
        order.Add(queue << (31 + IndexBits) | rank << IndexBits | (uint)items.Count);
        items.Add(item);
    }

    internal readonly record struct Entry(
        Mesh Mesh,
        Material Material,
        Matrix4x4 LocalToWorld,
        (int First, int Count) Indices,
        Rect? Clip
    );
}
