namespace Darodo.Game;

/// <summary>Keeps a car's tuning in a text file.</summary>
public sealed class KCSetup : Component
{
    public bool loadingSetup; // TODO
}
