namespace Darodo.Spare;

/// <summary>Fires the weapons that are its direct children and tagged "Weapon".</summary>
public sealed class Weapon_base : Component
{
    public void Fire()
    {
        foreach (var child in Node.Children.Where(child => child.Tag == "Weapon"))
        {
            child.Get<Weapon_base>()?.Fire();
            child.Get<WeaponClass>()?.Fire(true);
        }
    }
}
