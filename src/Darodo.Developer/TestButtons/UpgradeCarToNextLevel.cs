namespace Darodo.Developer;

/// <summary>A retired tester's button.</summary>
public sealed class UpgradeCarToNextLevel : Component
{
    public Label? l_level;
}
