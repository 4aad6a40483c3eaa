/*
 * Sets the opponents' motor power so that a chase stays close. OnStart makes the front opponent on
 * the grid the boss and gives each of the others a place behind it. OnPhysicsStep then turns race
 * distances into a power multiplier, first for the boss and from that for the followers. The roles
 * are fixed once at start, so the hub must already list its cars.
 */
namespace Darodo.Racing;

/// <summary>Paces a hunt: the boss stays within the player's reach, and the escort stays just behind the boss.</summary>
public sealed partial class AIGlobalManagerHunt : Component
{
    const float FlatOut = 2;

    static AIGlobalManagerHunt? instance;

    public float bossSkillMax = 0.9f; // at cheatDistance behind the player
    public float bossSkillMin = 0.4f; // at coolDownDistance ahead
    public float cheatDistance = 50;
    public float coolDownDistance = 200;
    public float followersRange = 50;
    public float closestDistanceToBoss = 10;

    AISkillMap boss;
    AISkillMap[] followersList = [];

    static SceneManager? carInput => SceneManager.Instance;

    protected override void OnStart()
    {
        // A missing hub compares as false too, so without an opponent the component switches
        // itself off and boss is never read.
        Enabled = carInput?.carsInfo.Count >= 2;
        if (!Enabled)
            return;
        var cars = CarInfoComparer.Opponents(carInput!);
        boss = Map(cars[0], cheatDistance, coolDownDistance);
        // With seven opponents, the six followers get places 10, 18.3 and so on up to 51.7 behind
        // the boss.
        followersList =
        [
            .. cars.Skip(1)
                .Select(
                    (car, i) =>
                        Map(
                            car,
                            followersRange / (cars.Count - 1) * i + closestDistanceToBoss,
                            closestDistanceToBoss
                        )
                ),
        ];
    }

    protected override void OnPhysicsStep()
    {
        if (carInput is not { IsActive: true } hub)
            return;
        float playerDistance = hub.GetCurrentCarDistance(0);
        float bossDistance = hub.GetCurrentCarDistance(boss.carID);
        // Gives 0 with the boss 50 behind the player and 1 with it 200 ahead; level gives 50 / 250
        // = 0.2, so a skill of 0.8. The span is no limit: a boss 300 ahead drops to 0.2.
        float eased =
            (boss.cheatDistance + bossDistance - playerDistance) / (boss.cheatDistance + boss.coolDownDistance);
        float bossSkill = Maths.Clamp(bossSkillMax + (bossSkillMin - bossSkillMax) * eased, 0, FlatOut);
        boss.carModifier?.ResetMotorPowerMultiplier(bossSkill, allowNitro: true);

        foreach (var follower in followersList)
        {
            float distance = hub.GetCurrentCarDistance(follower.carID);
            bool isLeftBehind = distance < playerDistance && distance < bossDistance - closestDistanceToBoss;
            float skill = isLeftBehind ? FlatOut : EscortSkill(follower, distance - bossDistance, bossSkill);
            follower.carModifier?.ResetMotorPowerMultiplier(skill, allowNitro: true);
        }
    }

    static AISkillMap Map(CarInfo car, float cheat, float coolDown) =>
        new(car.carInfoIndex, car.Node.Get<CarExteriorModifier>(), cheat, coolDown);

    /// <summary>The boss's skill at the follower's place behind it, more when further back, and never under half.</summary>
    static float EscortSkill(AISkillMap follower, float lead, float bossSkill)
    {
        // At its own place a follower matches the boss. With a boss skill of 0.8 and a cool-down
        // of 10, being 10 further back gives 1.2.
        float half = bossSkill / 2;
        return lead >= 0
            ? half
            : Maths.Clamp(
                bossSkill - half * (lead + follower.cheatDistance) / follower.coolDownDistance,
                half,
                FlatOut
            );
    }

    readonly record struct AISkillMap(
        int carID,
        CarExteriorModifier? carModifier,
        float cheatDistance,
        float coolDownDistance
    );
}
