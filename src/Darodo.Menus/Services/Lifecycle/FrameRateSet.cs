namespace Darodo.Menus;

/// <summary>Asks for the full frame rate.</summary>
public sealed class FrameRateSet : Component
{
    protected override void OnCreated() => App.Current.FrameRate = App.TopFrameRate;
}
