namespace Darodo.Spare;

/// <summary>A tap area of a <see cref="WeaponSwitcher"/>.</summary>
public sealed class WeaponSwitchClick : Component
{
    public WeaponSwitcher wpnSwitcher = null!;

    protected override void OnClicked() => wpnSwitcher.SwitchWeapons();
}
