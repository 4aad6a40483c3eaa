/*
 * Holds what the automatic and the manual camera share: how two rules are merged, and what happens
 * outside the areas.
 */
namespace Darodo.Developer;

/// <summary>Shows and hides scenery by the rules of the areas that its node is in.</summary>
public abstract class AreaCullingCamera : Component
{
    public bool disableCullingForTest;

    /// <summary>
    /// Strength is the enum's numeric order, so reordering its members changes which rule wins.
    /// </summary>
    protected static T Stronger<T>(T first, T second)
        where T : Enum => Comparer<T>.Default.Compare(first, second) > 0 ? first : second;

    protected static bool ShowsAll(CullingCameraOption_OutsideAllAreas option) =>
        option
            is CullingCameraOption_OutsideAllAreas.PrintErrorShowAllGroups
                or CullingCameraOption_OutsideAllAreas.ShowAllGroups;

    protected void ReportOutside(CullingCameraOption_OutsideAllAreas option)
    {
        // Relies on the two PrintError options being declared first.
        if (option <= CullingCameraOption_OutsideAllAreas.PrintErrorShowAllGroups)
            TqDebug.LogError($"CullingError: OUTSIDE of all  CullingAreas at {Node.Position}");
    }
}
