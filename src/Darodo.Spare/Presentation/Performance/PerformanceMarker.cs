namespace Darodo.Spare;

/// <summary>Colours a piece of scenery by the quality level, so that a screenshot tells which was in use.</summary>
public sealed class PerformanceMarker : Component
{
    public Material? danceGirlMat;
    public Color HiPerformanceColor;
    public Color MidPerformanceColor;
    public Color LowPerformanceColor;

    protected override void OnStart()
    {
        if (LocalSettings.Has(PerformanceSettings.LevelKey))
            danceGirlMat?.Set("_ColorBase", ColorOf(LocalSettings.Text(PerformanceSettings.LevelKey)));
        Enabled = false;
    }

    Color ColorOf(string level) =>
        level switch
        {
            "low" => LowPerformanceColor,
            "mid" => MidPerformanceColor,
            "high" => HiPerformanceColor,
            _ => Color.Grey,
        };
}
