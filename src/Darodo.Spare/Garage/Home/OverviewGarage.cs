namespace Darodo.Spare;

/// <summary>Hides the whole interface at one tap, and brings it back at the next.</summary>
public sealed class OverviewGarage : Component
{
    Camera? _uiCamera;
    bool isPressed;

    protected override void OnStart() => _uiCamera = Find.Tagged("uiCamera")?.Get<Camera>();

    protected override void OnClicked()
    {
        _uiCamera?.Enabled = isPressed;
        isPressed = !isPressed;
    }
}
