namespace Darodo.Racing;

/// <summary>The way from a weapon's hit to its victim.</summary>
public static partial class Hits
{
    /// <summary>The damage of a burn, a drain or a slick is dealt at this interval, in seconds.</summary>
    public const float TickSeconds = 0.1f;

    public const int RoadMask = 1 << Layers.Road;

    /// <summary>What blocks a line of sight.</summary>
    public const int SightMask = 1 << Layers.Default | RoadMask;

    /// <summary>What a shot can run into.</summary>
    public const int ShotMask =
        SightMask
        | 1 << Layers.Opponents
        | 1 << Layers.Player
        | 1 << Layers.SmallProps
        | 1 << Layers.TinyProps
        | 1 << Layers.DamageableProps;

    /// <summary>The tag of a track's road and walls.</summary>
    public const string TrackTag = "Environment";

    /// <summary>The race's own list, by car index; empty outside a race.</summary>
    public static List<CarInfo> RaceCars => SceneManager.Instance?.carsInfo ?? [];

    /// <summary>A damageable prop answers for itself; anything else is a part of its root.</summary>
    public static BaseInfo? VictimOf(Node hit) =>
        (hit.Layer == Layers.DamageableProps ? hit : hit.Root).Get<BaseInfo>();

    /// <summary>The car that the node is a part of, if it can be hurt now.</summary>
    public static CarInfo? MortalCarOf(Node part) =>
        part.Root.Get<CarInfo>() is { IsImmortal: false } car ? car : null;

    /// <summary>Deals a share of the gun's damage.</summary>
    public static void Hurt(
        BaseInfo victim,
        GunInfo gun,
        int shooter,
        Vector3 point,
        WeaponType type,
        float share = 1
    ) =>
        victim.TakeDamage(
            gun.damage * share,
            gun.damageBodyPercent,
            gun.damageShieldPercent,
            shooter,
            point,
            type
        );

    /// <summary>Hurts and then pushes. Answers false, and does neither, when the victim is absent or immortal.</summary>
    public static bool Strike(
        BaseInfo? victim,
        GunInfo gun,
        int shooter,
        Vector3 point,
        WeaponType type,
        float share = 1
    )
    {
        if (!victim.IsAlive() || victim.IsImmortal)
            return false;
        Hurt(victim, gun, shooter, point, type, share);
        victim.ApplyForce(gun.hitForce, point, gun.damageArea);
        return true;
    }

    /// <summary>The share of a dose that is dealt in each of its seconds.</summary>
    public static float SharePerSecond(float duration) => 1 / (duration + 0.01f);

    public static bool IsSightBlocked(Vector3 from, Vector3 to) => Physics.CastLine(from, to, out _, SightMask);

    public static bool FindRoad(Vector3 from, float maxDrop, out RayHit road) =>
        Physics.CastRay(from, Physics.Gravity.Unit(), out road, maxDrop, RoadMask);

    /// <summary>Sets a flying thing at a height above whatever lies within reach under it.</summary>
    public static void CheckHeightRaycas(Node flyer, float height, float reach, int mask)
    {
        if (Physics.CastRay(flyer.Position, -flyer.Up, out var ground, reach, mask) && ground.Node != flyer)
            flyer.Position = flyer.Position with { Y = ground.Point.Y + height };
    }
}
