namespace Darodo.Developer;

/// <summary>A rule, or a camera's verdict, for one area.</summary>
public sealed class CullingAreaSettings_Auto
{
    public required CullingArea_Auto script;
    public CullingOptions_Auto cullingOptions;
}
