namespace Darodo.Developer;

/// <summary>A rule, or a camera's verdict, for one group.</summary>
public sealed class CullingAreaGroupSettings
{
    public required CullingGroup_Manual script;
    public CullingOptions cullingOptions;
}
