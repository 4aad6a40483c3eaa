using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>Turns a draw list into OpenGL calls, leaving out those that would change nothing.</summary>
sealed unsafe class ListPainter
{
    const int ClipPlanes = 4;
    const int TrianglesPerStep = 30_000; // much smaller steps slow the frame

    // Some drivers clip whenever a shader writes clip distances, so "no clip" has to be a rectangle too.
    static readonly Rect Everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    readonly GraphicsDevice device;
    readonly GL gl;
    readonly uint frameBlock;
    GpuProgram? program;
    DrawState? state;
    bool mirrored,
        clipped;
    int spoiltFallbacks = ~0;

    public ListPainter(GraphicsDevice device)
    {
        (this.device, gl) = (device, device.Gl);
        frameBlock = gl.GenBuffer();
        Upload(default); // a look may be tried before the first frame
        gl.FrontFace(FrontFaceDirection.CW);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.PolygonOffset(-1, -2);
    }

    /// <summary>Draws into the bound framebuffer.</summary>
    public void Paint(DrawList list)
    {
        Begin(list);
        while (!Continue(list, TimeSpan.MaxValue))
            device.EndStep();
    }

    /// <summary>Draws some of the list, from where the last call stopped. True once all is drawn.</summary>
    public bool PaintSome(DrawList list, TimeSpan patience)
    {
        if (list.Drawn == 0)
            Begin(list);
        else
        {
            Upload(list.Values);
            Clear(list.Viewport, CameraClear.Nothing, default);
        }
        return Continue(list, patience);
    }

    void Begin(DrawList list)
    {
        Upload(list.Values);
        Clear(list.Viewport, list.Clear, list.Background);
        list.Sort();
        list.Drawn = 0;
    }

    /// <summary>Stops after some triangles or some time, whichever comes first.</summary>
    bool Continue(DrawList list, TimeSpan patience)
    {
        ref readonly var values = ref list.Values;
        long begun = Stopwatch.GetTimestamp();
        (Material?, bool) inUse = default;
        for (int stepBegunAt = device.Triangles; list.Drawn < list.Count; list.Drawn++)
        {
            if (
                device.Triangles > stepBegunAt + TrianglesPerStep
                || (patience != TimeSpan.MaxValue && Stopwatch.GetElapsedTime(begun) > patience)
            )
                return false;
            ref var item = ref list[list.Drawn];
            bool nearLamps = NeedsLamps(item, values);
            if ((item.Material, nearLamps) != inUse)
                Use(item.Material, nearLamps);
            inUse = (item.Material, nearLamps);
            Draw(item);
        }
        return true;
    }

    /// <summary>Draws one mesh whose shader needs no camera.</summary>
    public void Paint(Mesh mesh, Material material, Rect viewport)
    {
        Clear(viewport, CameraClear.Nothing, default);
        Use(material, nearLamps: false);
        Draw(new DrawList.Entry(mesh, material, Matrix4x4.Identity, (0, mesh.IndexCount), null));
    }

    public void Send(Material material) => Use(material, nearLamps: !device.IsSoftware);

    /// <summary>Draws a mesh's first triangle with every program that the material may need.</summary>
    public void Rehearse(Mesh mesh, Material material, bool hasLamps)
    {
        Clear(new Rect(0, 0, 1, 1), CameraClear.Nothing, default);
        var scrap = new DrawList.Entry(
            mesh,
            material,
            Matrix4x4.Identity,
            (0, Math.Min(3, mesh.IndexCount)),
            null
        );
        Send(material);
        Draw(scrap);
        if (!device.IsSoftware || !hasLamps || !material.Shader.Source.UsesLamps)
            return;
        Use(material, nearLamps: true);
        Draw(scrap);
    }

    /// <summary>Makes the rectangle the viewport, and wipes it.</summary>
    public void Clear(Rect viewport, CameraClear clear, Color color)
    {
        var (x, y, width, height) = (
            (int)viewport.X,
            (int)viewport.Y,
            (uint)viewport.Width,
            (uint)viewport.Height
        );
        gl.Viewport(x, y, width, height);
        if (clear == CameraClear.Nothing)
            return;
        state = null;
        gl.DepthMask(true);
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Scissor(x, y, width, height);
        gl.Enable(EnableCap.ScissorTest);
        gl.Clear(
            ClearBufferMask.DepthBufferBit | (clear == CameraClear.Depth ? 0 : ClearBufferMask.ColorBufferBit)
        );
        gl.Disable(EnableCap.ScissorTest);
    }

    void Upload(FrameValues values)
    {
        gl.BindBuffer(BufferTargetARB.UniformBuffer, frameBlock);
        gl.BufferData(
            BufferTargetARB.UniformBuffer,
            (nuint)sizeof(FrameValues),
            &values,
            BufferUsageARB.StreamDraw
        );
        // In OpenGL 3.3 a binding keeps the size that the buffer had when it was made.
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameBlock);
    }

    // A graphics card skips unlit lamps for free, and is better off without a second program to compile mid-race.
    bool NeedsLamps(in DrawList.Entry item, in FrameValues values) =>
        !device.IsSoftware
        || (
            values.LampCount > 0
            && item.Material.Shader.Source.UsesLamps
            && values.LampsReach(item.Mesh.Bounds.Transformed(item.LocalToWorld))
        );

    void Use(Material material, bool nearLamps)
    {
        var wanted = GpuProgram.Of(device, material, nearLamps);
        if (wanted != program && wanted.IsUsable)
            gl.UseProgram(wanted.Handle);
        program = wanted;
        if (!program.IsUsable)
            return;
        program.SetValues(material);
        if (material.State != state)
            Apply(material.State);
    }

    void Draw(in DrawList.Entry item)
    {
        var mesh = GpuMesh.Bind(device, item.Mesh);
        var (first, count) = item.Indices;
        if (!program!.IsUsable || first < 0 || first + count > mesh.IndexCount)
            return;

        if (program.SetPlace(item.LocalToWorld) != mirrored)
            gl.FrontFace((mirrored = !mirrored) ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        if (program.SetClip(item.Clip ?? Everywhere) != clipped)
        {
            clipped = !clipped;
            for (int plane = 0; plane < ClipPlanes; plane++)
                Switch(EnableCap.ClipDistance0 + plane, clipped);
        }
        GpuMesh.SetFallbacks(gl, spoiltFallbacks & ~mesh.Attributes);
        spoiltFallbacks = mesh.Attributes;

        gl.DrawElements(
            PrimitiveType.Triangles,
            (uint)count,
            DrawElementsType.UnsignedInt,
            (void*)(first * sizeof(int))
        );
        device.Count(count / 3);
    }

    void Apply(DrawState wanted)
    {
        state = wanted;
        Switch(EnableCap.Blend, wanted.Blend != BlendMode.Opaque);
        // The picture's alpha is its coverage, so that it can be laid over something else.
        var (source, target, sourceAlpha, targetAlpha) = wanted.Blend switch
        {
            BlendMode.Premultiplied => (
                GLEnum.One,
                GLEnum.OneMinusSrcAlpha,
                GLEnum.One,
                GLEnum.OneMinusSrcAlpha
            ),
            BlendMode.Add => (GLEnum.SrcAlpha, GLEnum.One, GLEnum.Zero, GLEnum.One),
            BlendMode.Multiply => (GLEnum.DstColor, GLEnum.Zero, GLEnum.Zero, GLEnum.One),
            _ => (GLEnum.SrcAlpha, GLEnum.OneMinusSrcAlpha, GLEnum.One, GLEnum.OneMinusSrcAlpha),
        };
        gl.BlendFuncSeparate(source, target, sourceAlpha, targetAlpha);
        Switch(EnableCap.CullFace, wanted.Cull != CullFaces.None);
        gl.CullFace(wanted.Cull == CullFaces.Front ? TriangleFace.Front : TriangleFace.Back);
        Switch(EnableCap.DepthTest, wanted.TestDepth);
        gl.DepthMask(wanted.WriteDepth);
        Switch(EnableCap.PolygonOffsetFill, wanted.OnSurface);
    }

    void Switch(EnableCap feature, bool on)
    {
        if (on)
            gl.Enable(feature);
        else
            gl.Disable(feature);
    }
}
