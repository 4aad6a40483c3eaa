namespace Darodo.Racing;

/// <summary>Starts the track's flat weapon modules; a time trial has none.</summary>
public sealed class WeaponModuleControllerFlat : PickUpManager<WeaponModuleControllerFlat>
{
    protected override void OnStart() => StartWeaponModules<WeaponModuleFlat>();
}
