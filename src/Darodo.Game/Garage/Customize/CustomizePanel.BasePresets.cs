/*
 * Gives a new car its factory look by using the numeric car id as an index into BasePaints, so the
 * order of the rows must match the ids.
 */
using static Darodo.Game.ColorPreset;

namespace Darodo.Game;

public sealed partial class CustomizePanel
{
    // By car id: the sixteen models, their Pro versions, and the three that have none.
    static readonly (int Colour, ColorPreset Finish)[] BasePaints =
    [
        (3, Metallic),
        (2, Glossy),
        (3, Matte),
        (7, Metallic),
        (7, Metallic),
        (7, Metallic),
        (1, Glossy),
        (7, Glossy),
        (0, Glossy),
        (4, Metallic),
        (6, Metallic),
        (1, Metallic),
        (7, Metallic),
        (3, Glossy),
        (7, Chameleon),
        (7, Metallic),
        (4, Metallic),
        (0, Chameleon),
        (2, Matte),
        (7, Matte),
        (1, Metallic),
        (2, Metallic),
        (4, Chameleon),
        (4, Metallic),
        (3, Metallic),
        (0, Chameleon),
        (2, Glossy),
        (1, Chameleon),
        (5, Metallic),
        (6, Matte),
        (6, Metallic),
        (5, Metallic),
        (2, Metallic),
        (2, Metallic),
        (2, Metallic),
    ];

    /// <summary>How the car looks when it leaves the shop.</summary>
    public static PresetSettings GetBasePresetForCar(CarIDs car)
    {
        // The 35 rows serve ids 0 to 34, so id 2 gives (3, Matte). Any other id gives colour 0 and
        // the finish whose value is 0, instead of throwing.
        var (colour, finish) = BasePaints.ElementAtOrDefault((int)car);
        // Only the case paint differs by table row; the wheel model takes the car's own id.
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
