using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>Two cars in line on a straight of a real race, for trying one weapon. Neither fires unless it is told to.</summary>
public sealed class Skirmish
{
    const float Speed = 30; // m/s

    readonly SceneManager hub;

    public Skirmish(int track = 2)
    {
        hub = new RaceSetup
        {
            Track = track,
            Laps = 3,
            Adjust = race => race.enemies.RemoveRange(1, race.enemies.Count - 1),
        }.Start();
        RechargeModuleController.Instance?.SetActive(false);
        Rival.Node.Require<NewCarWeaponAI>().Enabled = false;
        Autopilot.Engage().Fights = false;
        // Cars cannot be hurt in the first seconds.
        while (Player.IsImmortal || Rival.IsImmortal || Player.carHandler.GetSpeed() < Speed * 0.8f)
            World.Current.RunFrame();
    }

    public CarInfo Player => hub.carsInfo[0];
    public CarInfo Rival => hub.carsInfo[1];

    /// <summary>Mounts a loaded weapon beside whatever is in the other slot, as a pick-up would, and gives its slot.</summary>
    public static WeaponFunctionality Arm(CarInfo car, WeaponType weapon)
    {
        var slots = car.Node.Require<CarWeapon>();
        bool isFront = WeaponPickUp.FrontWeapons.Contains(weapon);
        slots.InstallWeapon(
            isFront ? [weapon, slots.BackWeapon.GetWeaponType()] : [slots.FrontWeapon.GetWeaponType(), weapon],
            -1,
            -1
        );
        slots.RechargeAmmo(rechargeFull: true, isFront);
        return isFront ? slots.FrontWeapon : slots.BackWeapon;
    }

    /// <summary>Puts the rival on the road so many metres ahead of the player, or behind, and to the right, at the player's speed.</summary>
    public void PlaceRival(float ahead, float right = 0)
    {
        var (car, body) = (Player.Node, Player.Node.Require<RigidBody>());
        var place = car.Position + car.Forward * ahead + car.Right * right;
        if (
            Hits.FindRoad(place + Direction.Up * 4, 10, out var road)
            && Hits.FindRoad(car.Position + Direction.Up, 5, out var ownRoad)
        )
            place.Y = road.Point.Y + car.Position.Y - ownRoad.Point.Y;
        Rival.Node.SetPose(place, car.Rotation);
        Rival.Node.Require<RigidBody>().Velocity = body.Velocity;
        Rival.Node.Require<RigidBody>().AngularVelocity = Vector3.Zero;
        World.Current.Run(0.05f);
    }
}
