namespace Darodo.Game;

/// <summary>A car's two weapon slots.</summary>
public sealed class CarWeapon : Component
{
    // TODO(carstate): everything but what the race hub needs.
    public WeaponFunctionality FrontWeapon { get; set; } = new();
    public WeaponFunctionality BackWeapon { get; set; } = new();

    public void Init() { }

    public void Init(WeaponType[] weaponIDs, int frontUsageProb, int backUsageProb) { }

    public void RemoveCarFromAimStack(CarInfo car) { }

    public void SetActiveState(bool b) { }

    public void ResetCurrentWeapon() { }

    public void InstallWeapon(WeaponType[] weaponIDs, int frontUsageProb, int backUsageProb) { }
}
