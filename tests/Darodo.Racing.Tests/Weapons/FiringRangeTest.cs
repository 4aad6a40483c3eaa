using Darodo.Playtest;

namespace Darodo.Racing.Tests.Weapons;

/// <summary>A real race whose cars stand still, in a line along the starting straight, and can shoot and be hurt.</summary>
public abstract class FiringRangeTest : RaceTest
{
    Vector3 origin;
    Quaternion heading;

    protected FiringRangeTest() => Open(model: null);

    protected static CarInfo Player => Hub.carsInfo[0];
    protected static CarInfo Rival => Hub.carsInfo[1];
    protected static CarInfo Bystander => Hub.carsInfo[2];

    /// <summary>The main camera.</summary>
    protected Node Eye { get; private set; } = null!;

    protected List<(CarInfo Victim, WeaponType Weapon, float Damage)> Blows { get; } = [];

    /// <summary>Starts the race afresh, with the player in this car.</summary>
    protected void Open(CarIDs? model)
    {
        BeginStanding(
            new() { Car = model, Adjust = race => race.enemies.RemoveRange(2, race.enemies.Count - 2) }
        );
        (origin, heading) = (Player.Node.Position, Player.Node.Rotation);
        foreach (var car in Hub.cars)
        {
            car.SetGlobalActivity(CarHandler.ActionPart.AllButMotor, true);
            car.Node.Get<NewCarWeaponAI>()?.Enabled = false;
            car.carInfo.shieldRegenSpeed = 0;
            car.carInfo.CamAffected += (weapon, share) =>
                Blows.Add((car.carInfo, weapon, share * car.carInfo.maxHealth));
        }
        Put(Rival, ahead: 25);
        Put(Bystander, ahead: -45);
        Camera.Main!.Enabled = false;
        Eye = new Node("Eye") { Tag = Camera.MainTag }.With(new Camera());
        Eye.SetPose(Place(-7) + Direction.Up * 2, heading);
        Run(0.5f);
    }

    /// <summary>A point on the road, in metres from where the player starts.</summary>
    protected Vector3 Place(float ahead, float right = 0)
    {
        Assert.True(Hits.FindRoad(origin + heading.Apply(new(right, 5, ahead)), 12, out var road));
        return road.Point;
    }

    protected void Put(CarInfo car, float ahead, float right = 0) => Put(car, Place(ahead, right));

    protected void Put(CarInfo car, Vector3 place)
    {
        car.Node.SetPose(place, heading);
        car.Node.Require<RigidBody>().Velocity = Vector3.Zero;
    }

    protected float DamageTo(CarInfo car, WeaponType weapon) =>
        Blows.Where(blow => blow.Victim == car && blow.Weapon == weapon).Sum(blow => blow.Damage);

    /// <summary>Has the car pick a weapon up, and gives the weapon as it is mounted.</summary>
    protected static WeaponClass Arm(CarInfo car, WeaponType weapon)
    {
        Skirmish.Arm(car, weapon);
        return car.Node.GetAllBelow<WeaponClass>().Single(mounted => mounted.type == weapon);
    }

    protected static bool Shoot(WeaponClass weapon, CarInfo? at = null)
    {
        weapon.Target = at?.Node;
        return weapon.Fire(true);
    }
}
