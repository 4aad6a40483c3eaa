namespace Darodo.Menus;

/// <summary>Swaps the panel camera in for the main one while it is enabled.</summary>
public sealed class CameraForPanelSetter : Component
{
    public Node? mainCamera;
    public Node? panelCamera;

    protected override void OnEnabled()
    {
        mainCamera ??= Camera.Main?.Node;
        panelCamera ??= CameraForPanels.instance?.Node;
        UsePanelCamera(true);
    }

    protected override void OnDisabled() => UsePanelCamera(false);

    void UsePanelCamera(bool use)
    {
        mainCamera.IfAlive()?.Active = !use;
        panelCamera.IfAlive()?.Active = use;
    }
}
