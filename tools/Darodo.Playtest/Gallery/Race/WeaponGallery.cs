/*
 * Pictures the weapons in roster order, then the pick-ups. For a weapon, Shoot adds a picture of
 * its model and then has ShootFight stage a skirmish, with pictures shortly after the shot,
 * shortly after the hit, and once more from the game's own view. Distances and delays come from
 * the table of takes, and a weapon without a row there gets the record's defaults. ShootPickUps
 * comes last and starts a race of its own, in which the autopilot drives past the modules and
 * pads.
 */
using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>Every weapon by itself, being fired and striking home, and the pick-ups.</summary>
public sealed class WeaponGallery : IGallerySet
{
    /// <param name="Gap">Metres from the player to the rival, who fires what is dropped behind a car.</param>
    /// <param name="InFlight">Seconds from the shot to its picture.</param>
    sealed record Take(
        WeaponType Weapon,
        int Track = 1,
        float Gap = 20,
        float Right = 0,
        float InFlight = 0.15f,
        float AfterHit = 0.12f
    );

    /// <summary>
    /// The search for a weapon's row stops at the first match, so a second row for the same weapon
    /// would have no effect.
    /// </summary>
    static readonly Take[] Takes =
    [
        new(WeaponType.Machinegun, Track: 1, Gap: 20, Right: 2, InFlight: 0.03f, AfterHit: 0.32f),
        new(WeaponType.RocketLauncher, Track: 2, Gap: 20, Right: 4, InFlight: 0.27f, AfterHit: 0.2f),
        new(WeaponType.Mortar, Track: 4, Gap: 24, Right: 3, InFlight: 0.3f, AfterHit: 0.25f),
        new(WeaponType.Electrogun, Track: 3, Gap: 18, Right: 4, InFlight: 0.1f, AfterHit: 0.15f),
        new(WeaponType.DrainGun, Track: 7, Gap: 14, Right: 4, InFlight: 0.12f, AfterHit: 0.4f),
        new(WeaponType.Plasmaball, Track: 8, Gap: 7, Right: 4, InFlight: 0.27f, AfterHit: 0.02f),
        new(WeaponType.Mine, Track: 2, Gap: 30, Right: 0, InFlight: 0.25f, AfterHit: 0.14f),
        new(WeaponType.Funnybombs, Track: 4, Gap: 28, Right: 0, InFlight: 0.35f, AfterHit: 0.14f),
        new(WeaponType.Oil, Track: 3, Gap: 24, Right: 0, InFlight: 0.27f, AfterHit: 0.02f),
    ];

    /// <summary>A weapon that is not in the list is taken in the usual way.</summary>
    static IEnumerable<Take> AllTakes =>
        WeaponRoster
            .InOrder(Takes.Select(take => take.Weapon))
            .Select(weapon => Array.Find(Takes, take => take.Weapon == weapon) ?? new(weapon));

    public GalleryKind Kind => GalleryKind.Weapons;

    public void Shoot(Playtester game, Album album)
    {
        game.InstallData();
        foreach (var take in AllTakes)
        {
            album.Add($"model-{take.Weapon}", WeaponPictures.Of(take.Weapon, 1280, 720));
            ShootFight(game, album, take);
        }
        ShootPickUps(game, album);
    }

    static void ShootFight(Playtester game, Album album, Take take)
    {
        var fight = new Skirmish(take.Track);
        // A shell index of zero or more marks a weapon dropped behind the car. The rival then
        // fires and the player, who follows, is the victim; with any other weapon the player fires
        // at the rival.
        bool isDropped = WeaponHolder.GetShellIndex(take.Weapon) >= 0;
        var (shooter, victim) = isDropped ? (fight.Rival, fight.Player) : (fight.Player, fight.Rival);
        Skirmish.Arm(fight.Player, take.Weapon);
        var slot = Skirmish.Arm(shooter, take.Weapon);
        game.Wait(2.5f);
        fight.LineUp(take.Gap, take.Right);

        if (isDropped)
            fight.FollowRival();

        // The handler below is attached before the shot, so a hit during the InFlight wait still
        // counts. The flag only ever turns on: a later event from another weapon cannot clear it.
        bool isHit = false;
        victim.CamAffected += (weapon, _) => isHit |= weapon == take.Weapon;
        slot.GetTarget();
        slot.Fire(true);
        game.Wait(take.InFlight);
        AddFromAside(album, $"{take.Weapon}-1-fired", fight);
        game.Until(() => isHit, $"a hit by the {take.Weapon}", seconds: 3);
        game.Wait(take.AfterHit);
        AddFromAside(album, $"{take.Weapon}-2-hit", fight);
        album.Add($"{take.Weapon}-3-as-driven");
    }

    /// <summary>From above the roadside, where the shot is not seen end on.</summary>
    internal static void AddFromAside(Album album, string name, Skirmish fight)
    {
        var car = fight.Player.Node;
        // Both points follow the player's car: the eye stands 7 behind it and 3.4 up, and the
        // second point lies a quarter of the way to the rival, which is 5 along a gap of 20.
        album.AddFrom(
            name,
            car.PointToWorld(new(5, 3.4f, -7)),
            Maths.Lerp(car.Position, fight.Rival.Node.Position, 0.25f) + Direction.Up
        );
    }

    static void ShootPickUps(Playtester game, Album album)
    {
        var player = game.StartRace(new() { Track = 1 }).PlayerCar;
        Autopilot.Engage().Fights = false;
        void Approach<T>(string name)
            where T : Component
        {
            // The pick-ups are gathered once, before the wait; only their place relative to the
            // moving car is worked out anew.
            var row = Find.All<T>();
            // Positive Z is ahead of the car. A pick-up at Z 4 and X -2 counts; at Z 7 it is still
            // too far off, and at Z 2 already too near.
            bool IsAhead(T pickUp) =>
                player.PointToLocal(pickUp.Node.Position) is { Z: > 3 and < 6, X: > -6 and < 6 };
            game.Until(() => row.Exists(IsAhead), name, seconds: 60);
            album.Add(name);
        }
        Approach<WeaponModule>("weapon-modules");
        Approach<RechargeModule>("recharge-pads");
    }
}
