/*
 * Packs the camera, air, sun and lamps of one view into the values that shaders read. The
 * constructor copies what is ready as it stands, then TakeSun settles on a single sun and
 * TakeLamps goes once through the lights to fill up to four lamp slots, which SetLamp writes. A
 * slot can be overwritten when a closer lamp turns up later in the list, so the lamps end up in no
 * order of distance.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>What every shader knows of the camera and the lights: the "Frame" block of prelude.glsl, byte for byte.</summary>
[StructLayout(LayoutKind.Sequential)]
struct FrameValues
{
    const int MaxLamps = 4;

    /// <summary>
    /// The order and size of the fields are the layout, so a change here needs the same change in
    /// the shader block. A float follows each Vector3 to fill up its 16 bytes.
    /// </summary>
    public Matrix4x4 ViewProjection;
    public Matrix4x4 WorldToView;
    public Vector3 CameraPosition;
    public float GameTime;
    public Vector3 TowardsSun;
    public float RealTime;
    public Vector3 SunColor;
    public float LampCount;
    public Color AmbientSky;
    public Color AmbientGround;
    public Color Zenith;
    public Color FogColor;
    public Vector4 FogTerms;
    public Rect Viewport;
    public InlineArray4<Vector4> LampPlace;
    public InlineArray4<Color> LampColor;
    public InlineArray4<Vector4> LampAim;

    public FrameValues(in CameraView view, Lighting lighting, List<Light> lights)
    {
        ViewProjection = view.ViewProjection;
        WorldToView = view.WorldToView;
        CameraPosition = view.Position;
        GameTime = Clock.Now;
        RealTime = Clock.RealNow;
        AmbientSky = lighting.AmbientSky;
        AmbientGround = lighting.AmbientGround;
        Zenith = lighting.Zenith;
        FogColor = lighting.FogColor;
        FogTerms = lighting.FogTerms;
        TakeSun(lighting, lights);
        TakeLamps(view, lights);
    }

    void TakeSun(Lighting lighting, List<Light> lights)
    {
        // On equal intensity the earlier light stays. The scene's own sun counts only if the list
        // holds no sun at all, not when the sun found has zero intensity.
        Light? sun = null;
        foreach (var light in lights)
            if (light.Kind == LightKind.Sun && (sun == null || light.Intensity > sun.Intensity))
                sun = light;
        TowardsSun = -(sun?.Node.Forward ?? lighting.SunDirection.Unit());
        SunColor = (sun?.Color * sun?.Intensity ?? lighting.SunColor).ToVector().AsVector3();
    }

    void TakeLamps(in CameraView view, List<Light> lights)
    {
        Span<float> distances = stackalloc float[MaxLamps];
        distances.Fill(float.MaxValue);
        foreach (var light in lights)
        {
            if (light.Kind == LightKind.Sun || light.Intensity <= 0 || light.Range <= 0)
                continue;
            var position = light.Node.DrawPosition;
            // Measured to the rim of the light, and negative inside it: a lamp 30 m away with
            // range 25 gives 5 and beats one 10 m away with range 2, which gives 8.
            float distance = Vector3.Distance(position, view.Position) - light.Range;
            // Empty slots hold the largest float, so they are taken in order from 0 before any
            // lamp is replaced.
            int slot = Farthest(distances);
            if (
                distance >= distances[slot]
                || !view.Sees(Bounds.Around(position, new(2 * light.Range)), light.Node.Layer)
            )
                continue;
            distances[slot] = distance;
            SetLamp(slot, light, position);
        }
    }

    static int Farthest(Span<float> distances)
    {
        int farthest = 0;
        for (int i = 1; i < distances.Length; i++)
            if (distances[i] > distances[farthest])
                farthest = i;
        return farthest;
    }

    void SetLamp(int slot, Light light, Vector3 position)
    {
        float edge = MathF.Cos(light.SpotAngle * Maths.DegreesToRadians / 2);
        // For a direction whose cosine to the axis is c, (c - edge) * sharpness is 0 at the rim
        // and 1 midway in cosine. A 60 degree cone has edge 0.866 and sharpness 14.9, so it
        // reaches 1 at c = 0.933.
        float sharpness = 2 / MathF.Max(1 - edge, 1e-4f); // full strength over the inner half of the cone
        LampCount = MathF.Max(LampCount, slot + 1);
        LampPlace[slot] = new(position, 1 / (light.Range * light.Range));
        LampColor[slot] = light.Color * light.Intensity;
        LampAim[slot] =
            light.Kind == LightKind.Spot ? new Vector4(light.Node.Forward, -edge) * sharpness : Vector4.UnitW;
    }
}
