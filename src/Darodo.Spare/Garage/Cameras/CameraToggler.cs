namespace Darodo.Spare;

/// <summary>Keeps the main camera and its orbit switched off for as long as this node is active.</summary>
public sealed class CameraToggler : Component
{
    public Camera? cameraMain;
    public CamMouseOrbit? camOrbit;

    protected override void OnEnabled()
    {
        cameraMain ??= Camera.Main;
        camOrbit ??= cameraMain?.Node.Get<CamMouseOrbit>();
        SwitchMainView(false);
    }

    protected override void OnDisabled() => SwitchMainView(true);

    void SwitchMainView(bool on)
    {
        cameraMain.IfAlive()?.Enabled = on;
        camOrbit.IfAlive()?.Enabled = on;
    }
}
