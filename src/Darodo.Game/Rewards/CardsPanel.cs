namespace Darodo.Game;

/// <summary>The pick-a-card screen after a race.</summary>
public sealed partial class CardsPanel : Component
{
    // TODO(results): everything but the weapons' sprite names.
    public static string GetWeaponSpriteName(WeaponType weapon) =>
        weapon switch
        {
            WeaponType.Machinegun => "machinegun",
            WeaponType.Mortar => "new_mortar",
            WeaponType.Electrogun => "laser",
            WeaponType.Mine => "mines",
            WeaponType.Plasmaball => "energy_exploder",
            WeaponType.DrainGun => "draingun",
            WeaponType.RocketLauncher => "missle",
            WeaponType.Funnybombs => "funny_bombs",
            WeaponType.Oil => "oil",
            _ => "",
        };
}
