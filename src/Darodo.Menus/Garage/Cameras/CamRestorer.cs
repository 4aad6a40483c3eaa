namespace Darodo.Menus;

/// <summary>Puts the orbit camera back to its resting view when its node is hidden.</summary>
public sealed class CamRestorer : Component
{
    protected override void OnDisabled() => CamMouseOrbit.Instance?.RestoreCameraOrientation();
}
