namespace Darodo.Spare;

/// <summary>A silent bullet without aim assist, which hurts only cars.</summary>
public sealed class MachineGunBullet2 : Bullet
{
    public void Init() => Launch();

    protected override void Fly()
    {
        ScatterOnce();
        FlyStraight();
    }

    protected override bool CheckCollision(in RayHit hit) =>
        hit.Node.Root.Get<CarInfo>() is not { } car
        || Hits.Strike(car, OwnerGunInfo, OwnerCar, hit.Point, weaponType);
}
