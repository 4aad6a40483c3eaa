using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>Turns a draw list into OpenGL calls, leaving out those that would change nothing.</summary>
sealed unsafe class ListPainter
{
    const int TrianglesAtOnce = 10_000; // much smaller batches slow the frame

    const int ClipPlanes = 4;

    // Some drivers clip whenever a shader writes clip distances, so "no clip" has to be a rectangle too.
    static readonly Rect Everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    readonly GraphicsDevice device;
    readonly GL gl;
    readonly uint frameBlock;
    GpuProgram? program;
    DrawState? state;
    bool hasLamps,
        mirrored,
        clipped;
    int spoiltFallbacks = ~0;

    public ListPainter(GraphicsDevice device)
    {
        this.device = device;
        gl = device.Gl;
        frameBlock = gl.GenBuffer();
        Upload(default); // a look may be tried before the first frame
        gl.FrontFace(FrontFaceDirection.CW);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.PolygonOffset(-1, -2);
    }

    /// <summary>Draws a list into the bound framebuffer, from where the last call stopped. False if time ran out first.</summary>
    public bool Paint(DrawList list, TimeSpan patience)
    {
        long begun = Stopwatch.GetTimestamp();
        Upload(list.Values);
        Clear(list.Viewport, list.Drawn == 0 ? list.Clear : CameraClear.Nothing, list.Background);
        if (list.Drawn == 0)
            list.Sort();
        int sent = device.Triangles;
        for (Material? inUse = null; list.Drawn < list.Count; list.Drawn++)
        {
            if (Stopwatch.GetElapsedTime(begun) > patience)
                return false;
            if (device.Triangles > sent + TrianglesAtOnce)
            {
                gl.Flush(); // so that the driver draws these while it is given the next
                sent = device.Triangles;
            }
            ref var item = ref list[list.Drawn];
            if (item.Material != inUse)
                Use(inUse = item.Material);
            Draw(item);
        }
        return true;
    }

    /// <summary>Draws one mesh whose shader needs no camera.</summary>
    public void Paint(Mesh mesh, Material material, Rect viewport)
    {
        Clear(viewport, CameraClear.Nothing, default);
        Use(material);
        Draw(new DrawList.Entry(mesh, material, Matrix4x4.Identity, (0, mesh.IndexCount), null));
    }

    /// <summary>Draws a mesh's first triangle.</summary>
    public void Rehearse(Mesh mesh, Material material)
    {
        Clear(new Rect(0, 0, 1, 1), CameraClear.Nothing, default);
        Use(material);
        Draw(new DrawList.Entry(mesh, material, Matrix4x4.Identity, (0, Math.Min(3, mesh.IndexCount)), null));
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
        hasLamps = values.LampCount > 0;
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

    /// <summary>Makes a material's shader and textures ready, and draws with them from now on.</summary>
    public void Use(Material material)
    {
        var wanted = GpuProgram.Of(device, material, hasLamps);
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
