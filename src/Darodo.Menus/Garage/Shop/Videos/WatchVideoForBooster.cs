namespace Darodo.Menus;

/// <summary>Asks for the video that earns a booster.</summary>
public sealed class WatchVideoForBooster : Component
{
    public static event Action? videoForBooster;

    public void WatchVideo() => videoForBooster?.Invoke();
}
