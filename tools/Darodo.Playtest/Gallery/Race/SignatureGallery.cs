namespace Darodo.Playtest;

/// <summary>Every signature weapon, fired by its key in a race.</summary>
public sealed class SignatureGallery : IGallerySet
{
    /// <param name="First">Seconds from the key to the first pictures.</param>
    /// <param name="Second">Seconds from those to the next.</param>
    sealed record Take(CarIDs Car, int Track, float Gap, float Right, float First, float Second);

    static readonly Take[] Takes =
    [
        new(CarIDs.Armorman, Track: 2, Gap: 7, Right: 4, First: 0.17f, Second: 0.13f),
        new(CarIDs.Necrolancer, Track: 3, Gap: 22, Right: 3, First: 0.12f, Second: 0.35f),
        new(CarIDs.Prickly, Track: 4, Gap: 14, Right: 2, First: 0.07f, Second: 0.14f),
        new(CarIDs.Lightning, Track: 1, Gap: 18, Right: 4, First: 0.12f, Second: 0.12f),
        new(CarIDs.Oscar, Track: 4, Gap: 24, Right: 3, First: 0.13f, Second: 0.36f),
        new(CarIDs.Panthera, Track: 7, Gap: 3, Right: 4, First: 0.1f, Second: 0.15f),
        new(CarIDs.Phantom, Track: 3, Gap: 5, Right: 2, First: 0.2f, Second: 0.2f),
        new(CarIDs.Space, Track: 1, Gap: -12, Right: 0, First: 0.13f, Second: 0.45f),
        new(CarIDs.Stephanie, Track: 4, Gap: 16, Right: -3, First: 0.15f, Second: 1.1f),
        new(CarIDs.Hacker, Track: 2, Gap: 16, Right: 3, First: 0.2f, Second: 0.4f),
    ];

    public GalleryKind Kind => GalleryKind.Weapons;

    public void Shoot(Playtester game, Album album)
    {
        game.InstallData();
        foreach (var take in Takes)
        {
            var fight = new Skirmish(take.Track, take.Car);
            fight.Rival.health = fight.Rival.maxHealth = fight.Player.maxHealth;
            game.Wait(2.5f);
            // The drones take longer to come out than the straight lasts.
            if (take.Car == CarIDs.Hacker)
            {
                InputFeed.Tap(SignatureMount.FireKey);
                game.Wait(3.5f);
            }
            fight.LineUp(take.Gap, take.Right);
            Find.All<EnemyFollower>().ForEach(follower => follower.GetNearestEnemy());
            InputFeed.Tap(SignatureMount.FireKey);
            album.AddAfter(take.First, $"signature-{take.Car}-1-as-driven");
            AddFromAside(album, $"signature-{take.Car}-2-fired", fight);
            game.Wait(take.Second);
            AddFromAside(album, $"signature-{take.Car}-3-later", fight);
        }
    }

    /// <summary>A car that has left its rival behind is seen from ahead, with what lies between them.</summary>
    static void AddFromAside(Album album, string name, Skirmish fight)
    {
        var car = fight.Player.Node;
        if (car.PointToLocal(fight.Rival.Node.Position).Z > -10)
            WeaponGallery.AddFromAside(album, name, fight);
        else
            album.AddFrom(name, car.PointToWorld(new(4, 3.4f, 8)), car.PointToWorld(Direction.Back * 6));
    }
}
