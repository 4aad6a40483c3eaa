namespace Darodo.Game;

/// <summary>The paint shop.</summary>
public sealed partial class CustomizePanel : MenuPanel<CustomizePanel>
{
    // TODO(garage)
}
