using static Darodo.Racing.CarShadowController;

namespace Darodo.Racing;

/// <summary>What the quality preset allows to be drawn.</summary>
public static class PerformanceSettings
{
    /// <summary>The setting that holds "mid" or "high" once a level has been applied.</summary>
    public const string LevelKey = "performance";

    /// <summary>The same once more, for what happens when the game quits.</summary>
    public const string QuitLevelKey = "kestleQualitySettings";

    /// <summary>What the preset was chosen by.</summary>
    public const string ChosenByKey = "devicePreset";

    const int FirstHighLevel = 2;

    public static byte aiShieldLayers = 2;
    public static byte playerShieldLayers = 6;
    public static bool snowEffect;
    public static bool rainEffect;
    public static float renderDistCoef = 1;
    public static List<Shader?> shaderList = [];

    /// <summary>The level applied, and what it was chosen by.</summary>
    public static event Action<string, string>? performanceEvent;
    public static event Action<string>? optimizationEvent;

    /// <summary>True when the scene is drawn at the screen's full size.</summary>
    public static event Action<bool>? usedRenderTexture;

    public static void SetPerformanceSettigs(int level)
    {
        bool high = level >= FirstHighLevel;
        string name = high ? "high" : "mid";
        LocalSettings.Set(LevelKey, name);
        LocalSettings.Set(QuitLevelKey, name);
        Quality.Current.Level = high ? Quality.High : Quality.Medium;
        (aiShieldLayers, playerShieldLayers) = high ? ((byte)3, (byte)6) : ((byte)1, (byte)3);
        snowEffect = rainEffect = high;
        InitClass(high ? Preset.nine : Preset.three, high ? Preset.sixteen : Preset.nine);
        renderDistCoef = 1;
        SetShaderLOD(high ? 300 : 200);
        performanceEvent?.Invoke(name, LocalSettings.Text(ChosenByKey, "none"));
    }

    public static void SetShaderLOD(int lod)
    {
        foreach (var shader in shaderList)
            shader?.MaxDetail = lod;
    }

    public static void SetTextureQuality()
    {
        bool reduced = QualityPresets.Instance.CompressTextures();
        if (reduced)
            Quality.Current.SkippedMipmaps = 1;
        optimizationEvent?.Invoke(reduced ? "512ram" : "default");
    }

    public static void SetRenderTextureUse(bool isUsed, int splitResCoef)
    {
        int divisor = isUsed ? Math.Max(splitResCoef, 1) : 1;
        GlobalClass.useRT = isUsed;
        (GlobalClass.ScreenWidth, GlobalClass.ScreenHeight) = (Screen.Width / divisor, Screen.Height / divisor);
        usedRenderTexture?.Invoke(divisor == 1);
    }
}
