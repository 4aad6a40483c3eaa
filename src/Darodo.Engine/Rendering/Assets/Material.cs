namespace Darodo.Engine;

/// <summary>A shader and a bag of named values for it. Values outlive a change of shader.</summary>
public sealed class Material(Shader shader, string? name = null)
{
    public const string ColorName = "_Color";
    public const string TextureName = "_MainTex";

    /// <summary>A vec4: the main texture's scale in xy and its offset in zw.</summary>
    public const string TilingName = "_Tiling";

    /// <summary>Ends the name of the copy that a renderer makes for itself.</summary>
    public const string OwnCopySuffix = " (Own copy)";

    readonly Dictionary<string, MaterialValue> slots = [];
    MaterialValue?[]? declared;
    int? queue;
    DrawState? state;

    public string Name { get; set; } = name ?? shader.Name;

    public Shader Shader
    {
        get;
        set
        {
            field = value;
            declared = null;
        }
    } = shader;

    /// <summary>The shader's <see cref="DrawQueue"/> unless set; a negative number returns to that.</summary>
    public int Queue
    {
        get => queue ?? Shader.Queue;
        set => queue = value < 0 ? null : value;
    }

    /// <summary>The shader's blending, culling and depth settings unless set.</summary>
    public DrawState State
    {
        get => state ?? Shader.State;
        set => state = value;
    }

    public Color Color
    {
        get => GetColor(ColorName);
        set => Set(ColorName, value);
    }
    public Texture? Texture
    {
        get => GetTexture(TextureName);
        set => Set(TextureName, value);
    }

    public Vector2 TextureScale
    {
        get => new(Tiling.X, Tiling.Y);
        set => Set(TilingName, Tiling with { X = value.X, Y = value.Y });
    }

    public Vector2 TextureOffset
    {
        get => new(Tiling.Z, Tiling.W);
        set => Set(TilingName, Tiling with { Z = value.X, W = value.Y });
    }

    Vector4 Tiling => slots.TryGetValue(TilingName, out var slot) ? slot.Vector : new Vector4(1, 1, 0, 0);

    /// <summary>What is set for each of the shader's values, in the shader's order.</summary>
    internal MaterialValue?[] Declared =>
        declared ??= [.. Shader.Source.Values.Select(value => slots.GetValueOrDefault(value.Name))];

    /// <summary>Whether the shader declares this value, set or not.</summary>
    public bool Has(string name) => Shader.Declares(name);

    public Material Set(string name, float value) => Set(name, new Vector4(value));

    public Material Set(string name, Vector2 value) => Set(name, new Vector4(value, 0, 0));

    public Material Set(string name, Vector3 value) => Set(name, new Vector4(value, 0));

    public Material Set(string name, Color value) => Set(name, value.ToVector());

    public Material Set(string name, Vector4 value)
    {
        SlotOf(name).Vector = value;
        return this;
    }

    /// <summary>In the shader, <c>name * v</c> is our <c>Vector4.Transform(v, value)</c>, and <c>name[i]</c> is row i.</summary>
    public Material Set(string name, Matrix4x4 value)
    {
        SlotOf(name).Matrix = value;
        return this;
    }

    public Material Set(string name, Texture? value)
    {
        SlotOf(name).Texture = value;
        return this;
    }

    public float GetFloat(string name) => GetVector(name).X;

    public Color GetColor(string name) => Color.FromVector(GetVector(name));

    /// <summary>The value set, else the shader's default, else zero.</summary>
    public Vector4 GetVector(string name) =>
        slots.TryGetValue(name, out var slot) ? slot.Vector : Shader.Source.Find(name)?.Default ?? default;

    /// <summary>A value to be changed often, without a look-up each time; none if the shader does not declare it.</summary>
    public MaterialValue? Find(string name) => Has(name) ? Set(name, GetVector(name)).slots[name] : null;

    public Matrix4x4 GetMatrix(string name) => slots.GetValueOrDefault(name)?.Matrix ?? Matrix4x4.Identity;

    public Texture? GetTexture(string name) => slots.GetValueOrDefault(name)?.Texture;

    public Material Clone(string? name = null)
    {
        var copy = new Material(Shader, name ?? Name) { queue = queue, state = state };
        copy.CopyValuesFrom(this);
        return copy;
    }

    /// <summary>Takes every value that the other material has set, and keeps its own shader.</summary>
    public void CopyValuesFrom(Material other)
    {
        foreach (var (key, from) in other.slots)
        {
            var to = SlotOf(key);
            to.Vector = from.Vector;
            to.Matrix = from.Matrix;
            to.Texture = from.Texture;
        }
    }

    MaterialValue SlotOf(string name)
    {
        if (slots.TryGetValue(name, out var slot))
            return slot;
        declared = null;
        return slots[name] = new MaterialValue();
    }
}
