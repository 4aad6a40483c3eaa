namespace Darodo.Developer;

/// <summary>An area's rule for a group. Of several rules the highest holds.</summary>
public enum CullingOptions
{
    _,
    Show,
    AlwaysHide,
}
