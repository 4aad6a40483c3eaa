namespace Darodo.Menus;

/// <summary>Hides the whole interface at one tap, and brings it back at the next.</summary>
public sealed class OverviewGarage : Component
{
    /// <summary>The tag of the camera that draws the interface.</summary>
    public const string CameraTag = "uiCamera";

    /// <summary>There only while the interface is hidden.</summary>
    public Node? wayBack;

    Camera? _uiCamera;
    bool isPressed;

    protected override void OnStart() => _uiCamera = Find.Tagged(CameraTag)?.Get<Camera>();

    protected override void OnClicked() => Hide(!isPressed);

    protected override void OnDisabled() => Hide(false);

    void Hide(bool hidden)
    {
        isPressed = hidden;
        _uiCamera?.Enabled = !hidden;
        wayBack?.Active = hidden;
    }
}
