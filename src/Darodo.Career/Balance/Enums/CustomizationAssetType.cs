namespace Darodo.Career;

/// <summary>The kinds of paint and rims that have a price.</summary>
public enum CustomizationAssetType
{
    None,
    PaintMatte,
    PaintChameleon,
    PaintGlossy,
    PaintMetallic,
    PaintRims,
    PaintWindows,
    PartRims0,
    PartRims1,
}
