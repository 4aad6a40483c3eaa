namespace Darodo.Developer;

/// <summary>An area's rule for another area. Of several rules the highest holds.</summary>
public enum CullingOptions_Auto
{
    _,
    Show,
    AlwaysHide,
}
