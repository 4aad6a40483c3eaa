namespace Darodo.Game;

/// <summary>A car's paint and wheels.</summary>
public record struct PresetSettings
{
    public int id_case;
    public int id_window;
    public int id_wheel_color;
    public int id_wheel_model;
    public ColorPreset casePreset;
}
