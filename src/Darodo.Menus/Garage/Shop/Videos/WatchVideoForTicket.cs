namespace Darodo.Menus;

/// <summary>Asks for the video that earns a cup ticket.</summary>
public sealed class WatchVideoForTicket : Component
{
    public static event Action? videoForTicket;

    protected override void OnClicked() => videoForTicket?.Invoke();
}
