using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>
/// What is asked of the driver beyond a plain picture. One that draws in software gets none of it: smooth edges and glow
/// would each double the time of a frame, and smoother textures take a sixth more.
/// </summary>
sealed class Polish
{
    static readonly string[] SoftwareNames =
    [
        "llvmpipe",
        "softpipe",
        "swiftshader",
        "software",
        "basic render",
    ];

    readonly int maxSamples;

    public Polish(GL gl)
    {
        string driver = gl.GetStringS(StringName.Renderer);
        bool isSoftware = SoftwareNames.Any(name => driver.Contains(name, StringComparison.OrdinalIgnoreCase));
        IsOn = !isSoftware;
        maxSamples = gl.GetInteger((GetPName)GLEnum.MaxSamples);
        // Software takes seconds a frame with it, which is too much even for a picture that is to be polished.
        if (!isSoftware && gl.IsExtensionPresent("GL_EXT_texture_filter_anisotropic"))
            MaxAnisotropy = (int)gl.GetFloat((GetPName)GLEnum.MaxTextureMaxAnisotropy);
    }

    public bool IsOn { get; set; }
    public Quality Quality { get; set; } = new();
    public int MaxAnisotropy { get; } = 1;
    public int Anisotropy => IsOn ? Math.Min(Quality.Anisotropy, MaxAnisotropy) : 1;
    public int Samples => IsOn ? Math.Min(Quality.Samples, maxSamples) : 0;
    public bool Bloom => IsOn && Quality.Bloom;
    public GLEnum MipmapFilter => IsOn ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest;
}
