/*
 * Picks a quality level for the machine on start and passes it to PerformanceSettings.
 * CalcPerformanceIndex first asks the QualityPresets table by model; only an unlisted machine goes
 * on to PresetByParts and then to the caps for resolution and memory.
 */
namespace Darodo.Racing;

/// <summary>Chooses and applies the quality preset when the game starts.</summary>
public sealed class PerformanceAnalyzer : Component
{
    public List<Shader?> shaderList = [];

    /// <summary>By the machine's model if that is listed; else by graphics card or memory, capped by the screen.</summary>
    public static int CalcPerformanceIndex()
    {
        var table = QualityPresets.Instance;
        var machine = Hardware.Current;
        int preset = table.GetPresetByDeviceName(machine.Model);
        // SetPerformanceSettigs reads this setting back when it raises performanceEvent, so it is
        // stored first.
        LocalSettings.Set(PerformanceSettings.ChosenByKey, preset < 0 ? "qs_other" : "qs_device_model");
        Report("ReportedDeviceName", machine.Model);
        Report("PresetByDeviceName", preset);
        // A listed model skips the caps below.
        if (preset != QualityPresets.NoPreset)
            return preset;

        preset = PresetByParts(table, machine);
        int cap = table.GetMaxPresetByResolution(machine.Megapixels);
        // The cap only lowers: preset 3 with cap 1 becomes 1, while preset 1 with cap 3 stays 1.
        if (cap < preset)
            Report("CappedByResolution", preset = cap);
        if (table.DeviceHas512Ram(machine.Model))
            Report("CappedBy512Ram", preset = 0);
        return preset;
    }

    protected override void OnStart()
    {
        // Must precede SetPerformanceSettigs, which sets the detail level of the shaders in this
        // list.
        PerformanceSettings.shaderList = shaderList;
        // Max turns NoPreset into level 0.
        PerformanceSettings.SetPerformanceSettigs(Math.Max(CalcPerformanceIndex(), 0));
        PerformanceSettings.SetTextureQuality();
        PerformanceSettings.SetRenderTextureUse(false, 2);
    }

    static int PresetByParts(QualityPresets table, Hardware machine)
    {
        int preset = table.GetPresetByGpuRes(machine.GraphicsName, machine.Megapixels);
        Report("ReportedGraphicsDeviceName", machine.GraphicsName);
        Report("ReportedResolution", machine.Megapixels);
        Report("PresetByGpu", preset);
        if (preset != QualityPresets.NoPreset)
            return preset;

        // Memory is the last resort and yields at least 0, never NoPreset.
        preset = table.GetPresetByRam(machine.MemoryMegabytes);
        Report("ReportedRam", machine.MemoryMegabytes);
        Report("PresetByRam", preset);
        return preset;
    }

    static void Report(string what, object value) => TqDebug.Log($">>>>>>>>> {what}:{value}");
}
