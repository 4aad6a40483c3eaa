namespace Darodo.Engine;

/// <summary>A short text in the world, on a plate two units wide and one high.</summary>
public sealed class TextPlate : Component
{
    static readonly Mesh Plate = Shapes.Quad(2, 1).ToMesh("Text");

    readonly Material material = new(Shader.AlphaBlended) { Texture = Texture.Transparent };

    public Color Color { get; init; } = Color.White;

    public string Text
    {
        get;
        set
        {
            if (field != value)
                material.Texture = new Painting(64, 32, Color.WithAlpha(0))
                    .Write(value, Font.Bold, new(0, 0, MathF.Min(value.Length / 3f, 1), 1), Color)
                    .ToTexture();
            field = value;
        }
    } = "";

    protected override void OnCreated() => Node.Add(new DrawnMesh(Plate, material));
}
