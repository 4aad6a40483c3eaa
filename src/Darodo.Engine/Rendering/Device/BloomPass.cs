/*
 * Apply copies the frame into chain[0], shrinks it step by step down to chain[5], then adds each
 * picture on to the next larger one. What has gathered in chain[1] is added to the frame last.
 * Every step but the copy is one triangle painted with the same shader.
 */
namespace Darodo.Engine;

/// <summary>Makes lights glow: blurs the bright parts of a frame down a chain of smaller pictures and adds them back.</summary>
sealed class BloomPass(GraphicsDevice device, ListPainter painter)
{
    const int Steps = 5;
    const float Threshold = 0.78f;

    static readonly Shader Blur = Shader.BuiltIn("Bloom", "bloom");
    /// <summary>
    /// One triangle that overshoots the view: the visible square, -1..1, gets exactly the texture
    /// coordinates 0..1.
    /// </summary>
    static readonly Mesh WholeView = new("Whole view")
    {
        Positions = [new(-1, -1, 0), new(-1, 3, 0), new(3, -1, 0)],
        Uvs = [new(0, 0), new(0, 2), new(2, 0)],
        Indices = [0, 1, 2],
    };

    readonly Material shrink = new(Blur);
    readonly Material add = new(Blur) { State = Blur.State with { Blend = BlendMode.Add } };
    Texture[] chain = [];

    public void Apply(uint framebuffer, (int Width, int Height) size, float strength)
    {
        if (chain.Length == 0 || (chain[0].Width, chain[0].Height) != size)
            Resize(size);
        device.Copy(framebuffer, GpuTexture.FramebufferOf(device, chain[0]), size);
        // Only the first step passes the threshold; the later ones read pictures that it has
        // already been applied to.
        for (int i = 1; i <= Steps; i++)
            Spread(chain[i - 1], chain[i], shrink.Set("_Threshold", i == 1 ? Threshold : 0));
        for (int i = Steps; i > 1; i--)
            Spread(chain[i], chain[i - 1], add.Set("_Strength", 0.9f));

        device.DrawTo(framebuffer);
        add.Texture = chain[1];
        painter.Paint(
            WholeView,
            add.Set("_Strength", strength * 0.4f),
            new Rect(0, 0, size.Width, size.Height)
        );
    }

    void Resize((int Width, int Height) size)
    {
        foreach (var texture in chain)
            texture.Gpu?.Free();
        chain = new Texture[Steps + 1];
        // Each picture halves the last, so 1920 x 1080 ends at 60 x 33. The minimum of 1 keeps a
        // tiny frame from asking for an empty texture.
        for (int i = 0; i <= Steps; i++)
            chain[i] = Texture.RenderTarget(Math.Max(1, size.Width >> i), Math.Max(1, size.Height >> i));
    }

    void Spread(Texture from, Texture to, Material material)
    {
        device.DrawTo(GpuTexture.FramebufferOf(device, to));
        material.Texture = from;
        painter.Paint(WholeView, material, new Rect(0, 0, to.Width, to.Height));
    }
}
