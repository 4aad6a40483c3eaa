namespace Darodo.Spare;

/// <summary>One trigger for several machine guns.</summary>
public sealed class WeaponMachineGun : Component
{
    public MachineGun[] _mashineGuns = [];

    public void fire(bool b)
    {
        foreach (var gun in _mashineGuns)
            gun.Fire(b);
    }
}
