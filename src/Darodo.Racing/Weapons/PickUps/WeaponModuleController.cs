namespace Darodo.Racing;

/// <summary>Starts the track's weapon modules; a time trial has none.</summary>
public sealed class WeaponModuleController : PickUpManager<WeaponModuleController>
{
    protected override void OnStart() => StartWeaponModules<WeaponModule>();
}
