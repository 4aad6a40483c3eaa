namespace Darodo.Developer;

/// <summary>Resamples a light map to eight bits a channel, shows it on its renderer and saves it.</summary>
public sealed class ConverterLightmapingTo8Bit : Component
{
    public Texture sourceTex = null!;

    /// <summary>Above 1, the lower left of the source gets more of the pixels.</summary>
    public float warpFactor = 1;

    /// <summary>The largest red, green and blue met.</summary>
    public Vector3 _rgb { get; private set; }

    protected override void OnStart()
    {
        var destTex = new Texture(sourceTex.Width, sourceTex.Height);
        for (int y = 0; y < destTex.Height; y++)
        for (int x = 0; x < destTex.Width; x++)
        {
            destTex.SetPixel(x, y, sourceTex.Sample(Warped(x, destTex.Width), Warped(y, destTex.Height)));
            _rgb = Vector3.Max(_rgb, destTex.GetPixel(x, y).ToVector().AsVector3());
        }
        Node.Require<Renderer>().Material.Texture = destTex;
        TqDebug.Log(_rgb);

        string path = Path.Combine(DataFolder.Path, "GeneratedTextures", "_test32.png");
        destTex.SavePng(path);
        Log.Info(path);
    }

    /// <summary>From the first pixel's centre to the last one's, so that no warp is an exact copy.</summary>
    float Warped(int pixel, int size)
    {
        int last = size - 1;
        return (MathF.Pow(pixel / (float)Math.Max(last, 1), warpFactor) * last + 0.5f) / size;
    }
}
