namespace Darodo.Developer;

/// <summary>What becomes of the areas' renderers while the camera is in none of them.</summary>
public enum CullingCameraOption_OutsideAllAreas_Auto
{
    PrintErrorHideAllGroups,
    PrintErrorShowAllGroups,
    HideAllGroups,
    ShowAllGroups,
}
