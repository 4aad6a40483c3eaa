namespace Darodo.Spare;

/// <summary>The frame for a computer driver's judgement of one weapon. Drivers go by <see cref="GunInfo"/> instead.</summary>
public class WeaponProbability(Node car)
{
    public WeaponType weaponType;
    public readonly Node _car = car;
    public readonly CarWeapon? _carWeapon = car.Get<CarWeapon>();

    public static float getAngleBetweenTarget(Node car, Node other) =>
        Vectors.Angle(car.Forward, other.Position - car.Position);

    public static float getBackwardAngleBetweenTarget(Node car, Node other) =>
        Vectors.Angle(-car.Forward, other.Position - car.Position);

    public static bool IsPositionBehind(Node car, Node other) => getAngleBetweenTarget(car, other) >= 90;

    public virtual int GetWeaponIndex() => 0;

    public virtual float GetUsageProbability() => 0;

    public virtual void Initialize(List<Node> cars) { }
}
