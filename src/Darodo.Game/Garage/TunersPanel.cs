namespace Darodo.Game;

/// <summary>The booster shop.</summary>
public sealed class TunersPanel : MenuPanel<TunersPanel>
{
    // TODO(upgrades)
}
