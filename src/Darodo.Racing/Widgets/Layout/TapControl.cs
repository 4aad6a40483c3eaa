namespace Darodo.Racing;

/// <summary>Runs an action when its node is clicked.</summary>
public sealed class TapControl : Component
{
    public Action? clickDelegate;

    protected override void OnClicked() => clickDelegate?.Invoke();
}
