/*
 * Runs a bike event with the player's car on an autopilot that does not fight, so the bikes
 * survive long enough to be pictured. Each stage waits for the event itself to reach a state,
 * first two bikes ahead and then a dropped barrel, and only the shooting down is forced.
 */
namespace Darodo.Playtest;

/// <summary>Hover bikes overtaking, attacking and being shot down.</summary>
public sealed class HoverBikeGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Weapons;

    public void Shoot(Playtester game, Album album)
    {
        game.InstallData();
        var player = BikeEvent.Setup(track: 4).Start().PlayerCar;
        Autopilot.Engage().Fights = false;
        // A bike counts as ahead when it is more than 7 along the player's own forward axis,
        // whichever way the road runs.
        game.Until(
            () =>
                Find.All<MarauderBehavior>().Count(bike => player.PointToLocal(bike.Node.Position).Z > 7) == 2,
            "two bikes to overtake",
            seconds: 120
        );
        album.Add("bikes-1-overtaking");
        var bikes = Find.All<MarauderBehavior>();
        bikes.ForEach(bike =>
            album.AddFrom(
                $"bikes-2-{bike.Node.Source!.Name.Split(' ')[0]}",
                bike.Node.PointToWorld(new(-3, 3, -7)),
                bike.Node.Position
            )
        );
        game.Until(() => Find.First<DroneBarrel>() is not null, "barrels", seconds: 30);
        album.AddAfter(0.25f, "bikes-3-attacking");
        // The damage is far above a bike's likely health, so that one hit is enough.
        bikes[0].Node.Require<BaseInfo>().TakeDamage(1e6f, 1, 1, 0, default, WeaponType.RocketLauncher);
        album.AddAfter(0.2f, "bikes-4-shot-down");
    }
}
