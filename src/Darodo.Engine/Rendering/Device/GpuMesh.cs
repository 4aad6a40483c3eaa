/*
 * Keeps a mesh's arrays on the graphics card and sends them again when the mesh's version changes.
 * Bind is the way in: it finds or makes the copy for this device, binds its vertex array, and
 * uploads if need be. IndexCount and Attributes then tell what the latest upload left to draw.
 * SetFallbacks supplies constants for the attributes that Attributes lacks.
 */
using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>A mesh's buffers. Each attribute has one, so that the arrays go up as they are.</summary>
sealed unsafe class GpuMesh(GraphicsDevice device) : GpuResource(device)
{
    /// <summary>
    /// Each slot is at once a shader attribute location, an index into vertexBuffers and a bit in
    /// Attributes. Slot 0 holds the positions.
    /// </summary>
    const uint NormalSlot = 1,
        UvSlot = 2,
        ColorSlot = 3,
        TangentSlot = 4,
        SecondUvSlot = 5;

    readonly uint vertexArray = device.Gl.GenVertexArray();
    readonly uint[] vertexBuffers = new uint[SecondUvSlot + 1];
    readonly uint indexBuffer = device.Gl.GenBuffer();
    int version = -1;

    /// <summary>Zero for a mesh that was refused.</summary>
    public int IndexCount { get; private set; }

    /// <summary>Bit n is set when attribute n has an array.</summary>
    public int Attributes { get; private set; }

    public static GpuMesh Bind(GraphicsDevice device, Mesh mesh)
    {
        var gpu = mesh.Gpu?.BelongsTo(device) == true ? mesh.Gpu : mesh.Gpu = new GpuMesh(device);
        // Must come before Upload, because the attribute pointers and the index buffer are
        // recorded in whichever vertex array is bound.
        device.Gl.BindVertexArray(gpu.vertexArray);
        if (gpu.version != mesh.Version)
            gpu.Upload(mesh);
        return gpu;
    }

    /// <summary>Sets what a shader reads for attributes that have no array; a draw with an array may spoil that.</summary>
    public static void SetFallbacks(GL gl, int attributes)
    {
        for (uint slot = NormalSlot; slot <= SecondUvSlot; slot++)
        {
            // A mask of 10 has bits 1 and 3, so it sets the normal to straight up and the colour
            // to white.
            if ((attributes >> (int)slot & 1) == 0)
                continue;
            var value = slot switch
            {
                NormalSlot => Vector4.UnitY,
                ColorSlot => Vector4.One,
                _ => Vector4.Zero,
            };
            gl.VertexAttrib4(slot, value.X, value.Y, value.Z, value.W);
        }
    }

    protected override void Delete()
    {
        Gl.DeleteVertexArray(vertexArray);
        Gl.DeleteBuffers(vertexBuffers);
        Gl.DeleteBuffer(indexBuffer);
    }

    void Upload(Mesh mesh)
    {
        var usage = version < 0 && !mesh.IsScratch ? BufferUsageARB.StaticDraw : BufferUsageARB.StreamDraw;
        // Joins once, on the first upload, since adding the same key twice throws. A mesh that is
        // only drawn stays out: its arrays are given up below and could not go up again.
        if (version < 0 && !mesh.IsOnlyDrawn)
            Device.Copies.Add(this, null);
        // Noted before the check for faults, so that a faulty mesh is reported once for each
        // version and not at every Bind.
        version = mesh.Version;
        IndexCount = 0;
        Attributes = 0;
        if (mesh.FindFault() is { } fault)
        {
            Log.Error($"Mesh \"{mesh.Name}\" cannot be drawn: {fault}.");
            return;
        }

        int count = mesh.VertexCount;
        Attach(0, mesh.Positions);
        Attach(NormalSlot, mesh.Normals);
        Attach(UvSlot, mesh.Uvs);
        Attach(ColorSlot, mesh.Colors);
        Attach(TangentSlot, mesh.Tangents);
        Attach(SecondUvSlot, mesh.SecondUvs);

        IndexCount = mesh.IndexCount;
        Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        Gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, mesh.Indices.AsSpan(0, IndexCount), usage);
        if (mesh.IsOnlyDrawn)
            mesh.GiveUpArrays();

        void Attach<T>(uint slot, T[] array)
            where T : unmanaged
        {
            if (array.Length == 0)
            {
                Gl.DisableVertexAttribArray(slot);
                return;
            }
            // Buffers are made on first use; a slot left at zero is ignored on deletion.
            if (vertexBuffers[slot] == 0)
                vertexBuffers[slot] = Gl.GenBuffer();
            Gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffers[slot]);
            Gl.BufferData<T>(BufferTargetARB.ArrayBuffer, array.AsSpan(0, count), usage);
            // The component count follows from the element type: a Vector3 is 12 bytes, so 3
            // floats. The pointer refers to the buffer bound just above.
            Gl.VertexAttribPointer(
                slot,
                sizeof(T) / sizeof(float),
                VertexAttribPointerType.Float,
                false,
                0,
                null
            );
            Gl.EnableVertexAttribArray(slot);
            Attributes |= 1 << (int)slot;
        }
    }
}
