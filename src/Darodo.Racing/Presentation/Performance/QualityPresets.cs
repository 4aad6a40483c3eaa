/*
 * Holds the rows that match machines to presets and answers lookups by model, graphics card,
 * memory and screen. Init fills the arrays from one JSON file, and the lookups scan them in file
 * order. A model in the hardcoded rows takes precedence for both its preset and texture
 * compression. Lookups by model or graphics card return NoPreset on a miss, while those by memory
 * and resolution fall back to 0.
 */
namespace Darodo.Racing;

/// <summary>The table that says which quality preset suits which machine.</summary>
public sealed partial class QualityPresets : BalanceTable<QualityPresets>
{
    public readonly record struct DeviceModel(string key, int preset);

    /// <summary>
    /// Being a class, unlike the other rows, it lets Array.Find return null on a miss, which the
    /// callers' null checks rely on.
    /// </summary>
    public sealed record DeviceModelEx(string key, int preset, bool compressTextures, bool useRenderTexture);

    /// <param name="minres">In megapixels; a larger screen gets one preset less.</param>
    public readonly record struct GPUPreset(string key, float minres, int preset);

    /// <param name="key">In megabytes.</param>
    public readonly record struct RamPreset(int key, int preset);

    /// <param name="key">In megapixels.</param>
    public readonly record struct ResolutionCapPreset(float key, int preset);

    /// <summary>
    /// Distinct from 0, which is a real preset.
    /// </summary>
    public const int NoPreset = -1;

    public int minScreenPixelsToTriggerHalfRes = 153601;
    public DeviceModelEx[] devicePresetsHardcoded = [];
    public DeviceModel[] devicePresets = [];
    public DeviceModel[] devicePresets512 = [];
    public GPUPreset[] gpuPresets = [];
    public RamPreset[] ramPresets = [];
    public ResolutionCapPreset[] resolutionCapPresets = [];

    /// <summary>For steps that must go on without the table: false when it cannot be read.</summary>
    public static bool CompressTexturesIfKnown()
    {
        // Only file errors are turned into false; other exceptions reach the caller.
        try
        {
            return Instance.CompressTextures();
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            TqDebug.LogError($"The quality presets cannot be read: {error.Message}");
            return false;
        }
    }

    public override void Init()
    {
        var file = TableFile.Read("quality_preset2.json");
        devicePresetsHardcoded = Rows(
            "device_model_hardcoded_ANDROID",
            row => new DeviceModelEx(row["key"].Text, row["qp"].Int, row["ct"].IsOne, row["ur"].IsOne)
        );
        devicePresets = Rows("device_model", row => new DeviceModel(row["key"].Text, row["preset"].Int));
        // Only membership of this list counts, so the preset is fixed at 0.
        devicePresets512 = Rows("device_model_512", row => new DeviceModel(row["key"].Text, 0));
        gpuPresets = Rows(
            "graphics_device_name",
            row => new GPUPreset(row["key"].Text, row["minres"].Float, row["preset"].Int)
        );
        // These two tables have numeric keys and are compared by size, so they bypass the filter
        // for missing names.
        ramPresets = file["ram"].Rows(row => new RamPreset(row["key"].Int, row["preset"].Int));
        resolutionCapPresets = file["resolution_cap"]
            .Rows(row => new ResolutionCapPreset(row["key"].Float, row["preset"].Int));

        // A row without a name would match every machine.
        T[] Rows<T>(string name, Func<Json, T> read) =>
            [.. file[name].Where(row => row.Has("key")).Select(read)];
    }

    /// <summary>
    /// The first matching row wins, so a more specific key must stand before a shorter one that it
    /// contains.
    /// </summary>
    public DeviceModelEx? GetHardcodedDeviceInfo(string deviceModel) =>
        Array.Find(devicePresetsHardcoded, row => Matches(row.key, deviceModel));

    public int GetPresetByDeviceName(string deviceModel)
    {
        if (GetHardcodedDeviceInfo(deviceModel) is { } known)
            return known.preset;
        // An index is sought because a miss with Array.Find would give a default struct, whose
        // preset 0 looks like a real answer.
        int index = Array.FindIndex(devicePresets, row => Matches(row.key, deviceModel));
        if (index < 0)
            return NoPreset;
        TqDebug.Log($"Device name found: {deviceModel}");
        TqDebug.Log($"Preset set: {devicePresets[index].preset}");
        return devicePresets[index].preset;
    }

    /// <summary>The last row of that name decides.</summary>
    public int GetPresetByGpuRes(string gpu, float res)
    {
        int preset = NoPreset;
        var (width, height) = Hardware.Current.PixelSize;
        // The whole name must match, apart from case; unlike Matches, a part is not enough.
        foreach (var row in gpuPresets.Where(row => row.key.Equals(gpu, StringComparison.OrdinalIgnoreCase)))
        {
            // With minres 2 and preset 3, a screen of 2.5 megapixels gets 2 and one of exactly 2
            // keeps 3. Clamp stops preset 0 from becoming -1, which would read as NoPreset.
            preset = res > row.minres ? Maths.Clamp(row.preset - 1, 0, 9999) : row.preset;
            TqDebug.Log($"Device GPU found: {gpu}");
            TqDebug.Log($"Res as argument: {res}; height {height}; width {width}");
            TqDebug.Log($"Minres: {row.minres}");
            TqDebug.Log($"Preset set: {preset}");
        }
        return preset;
    }

    /// <summary>
    /// The highest preset among rows whose memory is strictly exceeded: with rows 512 to 1 and 1024
    /// to 2, a machine with 1024 gets 1 and one with 1025 gets 2. Append supplies 0 when no row
    /// qualifies and keeps Max from throwing.
    /// </summary>
    public int GetPresetByRam(int ramAmount) =>
        ramPresets.Where(row => row.key < ramAmount).Select(row => row.preset).Append(0).Max();

    /// <summary>
    /// Works like GetPresetByRam, but the result is an upper limit: when no row lies below the
    /// screen's size, the cap is 0.
    /// </summary>
    public int GetMaxPresetByResolution(float res) =>
        resolutionCapPresets.Where(row => row.key < res).Select(row => row.preset).Append(0).Max();

    public bool DeviceHas512Ram(string deviceModel) =>
        devicePresets512.Any(row => Matches(row.key, deviceModel));

    /// <summary>
    /// A hardcoded row settles the matter even when its flag is false. Otherwise the 512 list or a
    /// small screen is enough: 480 by 320 makes 153600 pixels, just within the default limit.
    /// </summary>
    public bool CompressTextures() =>
        GetHardcodedDeviceInfo(Hardware.Current.Model)?.compressTextures
        ?? (
            DeviceHas512Ram(Hardware.Current.Model)
            || Hardware.Current.PixelSize is var (width, height)
                && width * height <= minScreenPixelsToTriggerHalfRes
        );

    /// <summary>
    /// Either text may contain the other, so a key can be a fragment of the reported model or a
    /// longer form of it. Short keys therefore catch many models.
    /// </summary>
    static bool Matches(string key, string model) =>
        key.Contains(model, StringComparison.OrdinalIgnoreCase)
        || model.Contains(key, StringComparison.OrdinalIgnoreCase);
}
