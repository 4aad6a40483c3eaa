namespace Darodo.Game;

/// <summary>A mine.</summary>
public sealed class MineScript : Component
{
    // TODO(weapons): everything but what the race hub needs.
    public GunInfo? OwnerGunInfo { get; set; }
    public int OwnerCar { get; set; }

    public void Init(bool marksDanger) { }
}
