namespace Darodo.Menus;

/// <summary>Keeps the player from turning the orbit camera while its node shows.</summary>
public sealed class CamDeactivator : Component
{
    protected override void OnEnabled() => CamMouseOrbit.Instance?.ControllerIsOff = true;

    protected override void OnDisabled() => CamMouseOrbit.Instance?.ControllerIsOff = false;
}
