namespace Darodo.Spare;

/// <summary>A flag that a scene sets on a node.</summary>
public sealed class EnabledStatus : Component
{
    public bool isEnabled;
}
