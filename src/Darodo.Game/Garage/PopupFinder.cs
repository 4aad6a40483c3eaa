namespace Darodo.Game;

/// <summary>Shows where something can be found.</summary>
public sealed class PopupFinder : MenuPanel<PopupFinder>
{
    // TODO(garage)
    public void Show() => Node.Active = true;
}
