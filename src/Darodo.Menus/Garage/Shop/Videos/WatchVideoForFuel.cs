namespace Darodo.Menus;

/// <summary>Asks for the video that earns fuel.</summary>
public sealed class WatchVideoForFuel : Component
{
    public static event Action? videoForFuel;

    protected override void OnClicked() => videoForFuel?.Invoke();
}
