/*
 * Holds the curve coefficients for each tyre type and hands them out by name. A set is read by
 * position, so each a array has 15 values, each b array 11 and each c array 18, and a value's
 * place must not change. Named returns the shared arrays themselves, not copies: writing to an
 * element would change that tyre for every user of the set.
 */
namespace Darodo.Racing;

/// <summary>Pacejka coefficients (1989 layout) by tyre type: a lateral, b longitudinal, c aligning.</summary>
public static class TireParameters
{
    // csharpier-ignore-start
    public static readonly float[] aDefault =
        [1.5f, -40, 1600, 2600, 8.7f, 0.014f, -0.24f, 1, -0.03f, -0.0013f, -0.06f, -8.5f, -0.29f, 17.8f, -2.4f];
    /// <summary>
    /// In this layout the peak force is load * (second * load + third), with the load in kN. A
    /// second value of 0 therefore keeps peak grip in proportion to load: 4 kN gives 6400 N.
    /// </summary>
    public static readonly float[] aCompetitionFront =
        [1.5f, 0, 1600, 2600, 8.7f, 0.014f, -0.24f, 1, -0.03f, -0.0013f, -0.15f, -8.5f, -0.29f, 17.8f, -2.4f];
    public static readonly float[] aCompetitionRear =
        [1.5f, 0, 1800, 2600, 8.7f, 0.014f, -0.24f, 1, -0.03f, -0.0013f, -0.06f, -8.5f, -0.29f, 17.8f, -2.4f];
    /// <summary>
    /// The negative second value makes grip fade with load: at 4 kN the peak is 4 * (1600 - 80) =
    /// 6080 N.
    /// </summary>
    public static readonly float[] aSuperSportFront =
        [1.5f, -20, 1600, 2600, 8.7f, 0.014f, -0.24f, 1, -0.03f, -0.0013f, -0.15f, -8.5f, -0.29f, 17.8f, -2.4f];
    public static readonly float[] aSuperSportRear =
        [1.5f, -27, 1800, 2600, 8.7f, 0.014f, -0.24f, 1, -0.03f, -0.0013f, -0.06f, -8.5f, -0.29f, 17.8f, -2.4f];
    public static readonly float[] aSport =
        [1.4f, 0, 1800, 2600, 8.726f, 0, -0.359f, 1, 0, -0.00611f, -0.0322f, 0, 0, 0, 0];
    public static readonly float[] aTouring =
        [1.55f, -27, 1750, 1900, 7.2f, 0.014f, -0.24f, 1, -0.03f, -0.0013f, -0.15f, -8.5f, -0.29f, 17.8f, -2.4f];
    public static readonly float[] aOffRoad =
        [1.4f, 0, 1800, 2600, 8.7f, 0.014f, -0.24f, 1, -0.03f, -0.0013f, -0.06f, -8.5f, -0.29f, 17.8f, -2.4f];
    public static readonly float[] aTruck =
        [1.4f, 0, 2000, 2600, 8.7f, 0.014f, -0.24f, 1, -0.03f, -0.0013f, -0.06f, -8.5f, -0.29f, 17.8f, -2.4f];

    /// <summary>
    /// The peak follows the same rule as for the lateral sets. Here its factor would reach zero at
    /// 1950 / 80 = 24.4 kN, which lies above the 20 kN where CalcForces caps the load.
    /// </summary>
    public static readonly float[] bDefault =
        [1.5f, -80, 1950, 23.3f, 390, 0.05f, 0, 0.055f, -0.024f, 0.014f, 0.26f];
    public static readonly float[] bCompetitionFront =
        [1.5f, -10, 1950, 23.3f, 390, 0.05f, 0, 0.055f, -0.024f, 0.014f, 0.26f];
    public static readonly float[] bCompetitionRear =
        [1.5f, -12, 1700, 23.3f, 370, 0.1f, 0, 0.055f, -0.024f, 0.014f, 0.26f];
    public static readonly float[] bSuperSportFront =
        [1.5f, -40, 1950, 23.3f, 390, 0.05f, 0, 0.055f, -0.024f, 0.014f, 0.26f];
    public static readonly float[] bSuperSportRear =
        [1.5f, -55, 1700, 23.3f, 370, 0.1f, 0, 0.055f, -0.024f, 0.014f, 0.26f];
    public static readonly float[] bSport =
        [1.65f, 0, 1690, 0, 229, 0, 0, 0, -1, 0, 0];
    public static readonly float[] bTouring =
        [1.65f, -55, 1800, 23.3f, 410, 0.075f, 0, 0.055f, -0.024f, 0.014f, 0.26f];
    public static readonly float[] bOffRoad =
        [1.5f, 0, 1700, 23.3f, 370, 0.1f, 0, 0.055f, -0.024f, 0.014f, 0.26f];
    public static readonly float[] bTruck =
        [1.5f, 0, 2300, 23.3f, 370, 0.1f, 0, 0.055f, -0.024f, 0.014f, 0.26f];

    /// <summary>
    /// Tyres without a set like this get an empty array from Named, so check the length before
    /// indexing.
    /// </summary>
    public static readonly float[] cCompetitionFront =
        [2.2f, -3.9f, -3.9f, -1.26f, -8.2f, 0.025f, 0, 0.044f, -0.58f, 0.18f, 0.043f, 0.048f, -0.0035f, -0.18f, 0.14f, -1.029f, 0.27f, -1.1f];
    public static readonly float[] cCompetitionRear =
        [2.2f, -4.1f, -3.9f, -1.36f, -8.1f, 0.025f, 0, 0.044f, -0.58f, 0.18f, 0.043f, 0.048f, -0.0035f, -0.18f, 0.14f, -1.029f, 0.27f, -1.1f];
    // csharpier-ignore-end

    /// <summary>None for an unknown name. Only competition tyres have aligning coefficients of their own.</summary>
    public static (float[] A, float[] B, float[] C)? Named(string name) =>
        name switch
        {
            "competition_front" => (aCompetitionFront, bCompetitionFront, cCompetitionFront),
            "competition_rear" => (aCompetitionRear, bCompetitionRear, cCompetitionRear),
            "supersport_front" => (aSuperSportFront, bSuperSportFront, []),
            "supersport_rear" => (aSuperSportRear, bSuperSportRear, []),
            "sport_front" or "sport_rear" => (aSport, bSport, []),
            "touring_front" or "touring_rear" => (aTouring, bTouring, []),
            "offroad_front" or "offroad_rear" => (aOffRoad, bOffRoad, []),
            "truck_front" or "truck_rear" => (aTruck, bTruck, []),
            _ => null,
        };
}
