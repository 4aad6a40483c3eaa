namespace Darodo.Developer;

/// <summary>What becomes of the groups while the camera is in no area.</summary>
public enum CullingCameraOption_OutsideAllAreas
{
    PrintErrorHideAllGroups,
    PrintErrorShowAllGroups,
    HideAllGroups,
    ShowAllGroups,
}
