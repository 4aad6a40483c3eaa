/*
 * Compiles one variant of a shader and feeds it values. Of looks the program up by detail and
 * variant, and builds it when there is none for this device. The constructor compiles both stages,
 * links them and looks up where each uniform lives. SetValues, SetPlace and SetClip write to
 * whichever program is current, so this one must be in use before they are called.
 */
using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>A compiled shader. One that fails to compile is reported once and draws nothing.</summary>
sealed unsafe class GpuProgram : GpuResource
{
    readonly ShaderValue[] values;
    /// <summary>
    /// Stays empty when the build fails, while SetValues indexes it in step with values; check
    /// IsUsable first.
    /// </summary>
    readonly int[] locations = [];
    readonly int localToWorld,
        normalToWorld,
        clipEdges;

    public GpuProgram(GraphicsDevice device, Shader shader, int variant)
        : base(device)
    {
        values = shader.Source.Values;
        Handle = Gl.CreateProgram();
        string Text(bool ofVertices) =>
            shader.Source.Text(
                ofVertices,
                shader.Detail,
                variant,
                anisotropic: device.Polish.MaxAnisotropy > 1
            );
        // Stops at the first fault, so linking is tried only when both stages compile.
        string? fault =
            Compile(ShaderType.VertexShader, Text(ofVertices: true))
            ?? Compile(ShaderType.FragmentShader, Text(ofVertices: false))
            ?? Link();
        DetachStages();
        // A failed program never joins Copies, so FreeCopies leaves it alone, and Of returns it
        // again instead of compiling and reporting anew.
        if (fault != null)
        {
            Log.Error($"Shader \"{shader.Name}\" does not compile: {fault}");
            return;
        }

        IsUsable = true;
        device.Copies.Add(this, null); // some drivers hold over a megabyte for each, and the next scene needs others
        // A uniform that the shader does not use gets -1, which SetValues skips.
        locations = [.. values.Select(value => Gl.GetUniformLocation(Handle, value.Name))];
        localToWorld = Gl.GetUniformLocation(Handle, "localToWorld");
        normalToWorld = Gl.GetUniformLocation(Handle, "normalToWorld");
        clipEdges = Gl.GetUniformLocation(Handle, "clipEdges");
        // uint.MaxValue is OpenGL's answer for a block that the program lacks. The others read the
        // uniform buffer at binding point 0.
        if (Gl.GetUniformBlockIndex(Handle, "Frame") is var block and not uint.MaxValue)
            Gl.UniformBlockBinding(Handle, block, 0);
    }

    public uint Handle { get; }
    public bool IsUsable { get; }

    public static GpuProgram Of(GraphicsDevice device, Material material, bool hasLamps)
    {
        var shader = material.Shader;
        var key = (shader.Detail, Variant: shader.Source.VariantFor(material, hasLamps));
        // A program that was freed, or made for another device, is replaced under the same key.
        return shader.Programs.TryGetValue(key, out var known) && known.BelongsTo(device)
            ? known
            : shader.Programs[key] = new GpuProgram(device, shader, key.Variant);
    }

    public void SetValues(Material material)
    {
        var slots = material.Declared;
        // The unit advances only for samplers in use. A float, a sampler, an unused sampler and
        // another sampler take units 0 and 1.
        for (int i = 0, unit = 0; i < values.Length; i++)
        {
            if (locations[i] < 0)
                continue;
            if (values[i].Kind != ShaderValue.Kinds.Sampler2D)
            {
                SetNumbers(locations[i], values[i], slots[i]);
                continue;
            }
            // The unit must be made active first, because GpuTexture.Bind binds to whichever one
            // is.
            Gl.ActiveTexture(TextureUnit.Texture0 + unit);
            GpuTexture.Bind(Device, slots[i]?.Texture ?? values[i].DefaultTexture!);
            Gl.Uniform1(locations[i], unit++);
        }
    }

    /// <summary>Places the next draw, and tells whether the matrix mirrors it.</summary>
    public bool SetPlace(Matrix4x4 matrix)
    {
        // Worked out even when the shader reads no normals, because the result also says whether
        // the matrix mirrors.
        var normals = new NormalMatrix(matrix);
        // Sent without transposing: row-vector matrices stored by rows read as column-vector
        // matrices stored by columns, which is what GLSL multiplies with.
        Gl.UniformMatrix4(localToWorld, 1, false, (float*)&matrix);
        if (normalToWorld >= 0)
            Gl.UniformMatrix3(normalToWorld, 1, false, (float*)&normals);
        return normals.Mirrors;
    }

    /// <summary>Sets the clip rectangle, and tells whether the shader heeds it.</summary>
    public bool SetClip(Rect clip)
    {
        // Sent as edges, not as a size: a clip at (10, 20) of 100 x 50 becomes 10, 20, 110, 70.
        if (clipEdges >= 0)
            Gl.Uniform4(clipEdges, clip.X, clip.Y, clip.Max.X, clip.Max.Y);
        return clipEdges >= 0;
    }

    protected override void Delete() => Gl.DeleteProgram(Handle);

    void SetNumbers(int location, ShaderValue value, MaterialValue? slot)
    {
        var vector = slot?.Vector ?? value.Default;
        switch (value.Kind)
        {
            case ShaderValue.Kinds.Float:
                Gl.Uniform1(location, vector.X);
                break;
            case ShaderValue.Kinds.Vec2:
                Gl.Uniform2(location, vector.X, vector.Y);
                break;
            case ShaderValue.Kinds.Vec3:
                Gl.Uniform3(location, vector.X, vector.Y, vector.Z);
                break;
            case ShaderValue.Kinds.Vec4:
                Gl.Uniform4(location, vector.X, vector.Y, vector.Z, vector.W);
                break;
            case ShaderValue.Kinds.Mat4:
                // The declared default is only a vector, so an unset matrix becomes the identity.
                var matrix = slot?.Matrix ?? Matrix4x4.Identity;
                Gl.UniformMatrix4(location, 1, false, (float*)&matrix);
                break;
        }
    }

    string? Compile(ShaderType stage, string text)
    {
        uint part = Gl.CreateShader(stage);
        Gl.ShaderSource(part, text);
        Gl.CompileShader(part);
        string? fault =
            Gl.GetShader(part, ShaderParameterName.CompileStatus) == 0
                ? $"{stage}: {Gl.GetShaderInfoLog(part)}"
                : null;
        Gl.AttachShader(Handle, part);
        // Only marks the stage for deletion while it is attached; DetachStages is what lets it go.
        // The log has to be read before this.
        Gl.DeleteShader(part);
        return fault;
    }

    // While attached, each keeps its whole parse tree.
    void DetachStages()
    {
        // Only one stage is attached when the vertex shader failed, hence the slice by count.
        Span<uint> stages = stackalloc uint[2];
        Gl.GetAttachedShaders(Handle, out uint count, stages);
        foreach (uint stage in stages[..(int)count])
            Gl.DetachShader(Handle, stage);
    }

    string? Link()
    {
        Gl.LinkProgram(Handle);
        return Gl.GetProgram(Handle, ProgramPropertyARB.LinkStatus) == 0 ? Gl.GetProgramInfoLog(Handle) : null;
    }
}
