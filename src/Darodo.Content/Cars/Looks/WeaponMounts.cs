namespace Darodo.Content;

/// <summary>Where weapons sit on a car. Every pivot rests on the bodywork or its luggage, upright and facing forwards.</summary>
static class WeaponMounts
{
    public static Node Add(Node car, CarModel model)
    {
        var weapons = car.AddChild("Weapons");
        var shell = model.Shell;
        Node Pivot(WeaponType type, Vector3 place) =>
            weapons.AddChild($"{type} pivot", place).With(new WeaponTypeDetector { weaponType = type });

        var guns = Pivot(WeaponType.Machinegun, shell.GunMount with { X = 0 });
        guns.AddChild("Left", Direction.Left * shell.GunMount.X);
        guns.AddChild("Right", Direction.Right * shell.GunMount.X);
        foreach (var type in WeaponPickUp.FrontWeapons.Except([WeaponType.Machinegun]))
            Pivot(type, model.Seats.Roof);
        foreach (var type in WeaponPickUp.BackWeapons)
            Pivot(type, model.Seats.Tail);
        return weapons.With(new WeaponInitializer());
    }
}
