namespace Darodo.Career;

/// <summary>A car's paint and wheels.</summary>
public record struct PresetSettings
{
    public int id_case;
    public int id_window;
    public int id_wheel_color;
    public int id_wheel_model;
    public ColorPreset casePreset;

    /// <summary>How the car looks when it leaves the shop.</summary>
    public static PresetSettings GetBasePresetForCar(CarIDs car)
    {
        var row = CarRoster.Find(car);
        var (colour, finish) = (EnumHandler.IsProCar(car) ? row?.ProPaint : row?.Paint) ?? default;
        return new()
        {
            id_case = colour,
            casePreset = finish,
            id_window = 6,
            id_wheel_color = 7,
            id_wheel_model = (int)car,
        };
    }
}
