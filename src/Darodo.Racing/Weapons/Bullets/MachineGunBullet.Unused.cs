/*
 * Spreads a lone gun's bullets over both sides of the target.
 */
namespace Darodo.Racing;

public sealed partial class MachineGunBullet
{
    public void SingleGunFire(Vector2 aimRange) => Fire(Rng.Float(-aimRange.X, aimRange.X), aimRange.Y);
}
