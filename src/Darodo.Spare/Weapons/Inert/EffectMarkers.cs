namespace Darodo.Spare;

// Marks without behaviour, which a weapon's or an effect's template may carry.

public sealed class DiskProjectile : Component;

public sealed class Door : Component;

public sealed class MotorheartComplexRay : Component;

public sealed class VoodooProjectile : Component;

public sealed class MountainDSpecialShield : Component
{
    public SW_MountainD? weapon;
}

public sealed class EffectTrigger : EffectClass;

public sealed class EffectZonesScene : Component;

public sealed class EffectsControls : Component;
