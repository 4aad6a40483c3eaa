/*
 * Lays out a time trial's mines while the hub's Init runs. SetObstacles walks the waypoint ring
 * and then the shortcuts that branch off it, drawing lots at the waypoints it visits. LayMine sets
 * each mine down on the road surface. The damage comes in from MineDamage, by way of Init.
 */
namespace Darodo.Racing;

// The mines that stand in for opponents in a time trial.
public sealed partial class SceneManager
{
    const int MineChance = 3; // one waypoint in this many
    const float MineSpread = 8; // metres to either side
    const float ShortcutMineSpread = 7;
    const float MineShare = 0.2f;

    /// <summary>Scatters mines over the lap and its shortcuts, sparing the lap line and the three waypoints around the start.</summary>
    public void SetObstacles(int probarility, float damage, WaypointClass wpoint)
    {
        if (obstacle is null)
            return;
        var row = Weapons.Instance.GetGunInfoStruct(WeaponType.Mine);
        // One GunInfo object serves the whole field, so a change made through one mine shows in
        // all of them.
        var numbers = new GunInfo
        {
            damage = damage,
            damageBodyPercent = MineShare,
            damageShieldPercent = MineShare,
            damageArea = row.damgeRadius,
            hitForce = row.hitForce,
        };

        List<WaypointClass> forks = [];
        // Starts one past FirstWaypoint and ends on coming back to it, so the ring must be closed
        // and the lap line itself gets no mine.
        for (var waypoint = FirstWaypoint + 1; waypoint != FirstWaypoint; waypoint += 1)
        {
            // This skip comes before the fork test, so a shortcut that leaves from a spared
            // waypoint is not mined either.
            if (waypoint == wpoint || waypoint == wpoint.previous || waypoint == wpoint.next)
                continue;
            if (waypoint.beginWayVariation)
                forks.Add(waypoint);
            MaybeLay(waypoint, MineSpread);
        }
        foreach (var fork in forks)
            for (
                var waypoint = fork.alternativeWay;
                waypoint is { endWayVariation: false };
                waypoint = waypoint.next
            )
                MaybeLay(waypoint, ShortcutMineSpread);

        void MaybeLay(WaypointClass waypoint, float spread)
        {
            if (Rng.Int(0, probarility) == 1)
                LayMine(
                    obstacle,
                    waypoint.Node.Position + waypoint.Node.Right * Rng.Float(-spread, spread),
                    numbers
                );
        }
    }

    static void LayMine(Template template, Vector3 near, GunInfo numbers)
    {
        // The ray starts 2 above the point and is 10 long, so it finds road down to about 8 below.
        // If it hits none, no mine is laid.
        if (
            !Physics.CastRay(
                near + Direction.Up * 2,
                Physics.Gravity.Unit(),
                out var road,
                10,
                Layers.Mask(Layers.Road)
            )
        )
            return;
        var mine = template
            .Instantiate(road.Point + road.Normal * 0.03f, Rotations.Between(Direction.Up, road.Normal))
            .Require<MineScript>();
        mine.OwnerGunInfo = numbers;
        // Car indexes start at 0, so -1 matches no car.
        mine.OwnerCar = -1;
        mine.Init(false);
    }

    float MineDamage()
    {
        var totals = UpgradeClass.Instance.GetTotalWeaponPartsUpgrade(WeaponType.Mine, null);
        // The event's own mine damage has to join the totals before the quantity is read.
        totals.AddEffect(WeaponParts.Damage, EventInfo.timeTrialMineDamage, totals.GetCost(WeaponParts.Damage));
        return totals.GetQuantity(WeaponParts.Damage);
    }
}
