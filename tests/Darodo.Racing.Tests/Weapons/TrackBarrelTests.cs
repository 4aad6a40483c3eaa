/*
 * Drives a real skirmish until a barrel lies in front of the player's car, then fires one rocket
 * at it and checks that its neighbours go off too.
 */
using Darodo.Playtest;

namespace Darodo.Racing.Tests.Weapons;

public sealed class TrackBarrelTests : GameTest
{
    [Fact]
    public void A_missile_fired_at_speed_sets_off_a_whole_group_of_barrels()
    {
        var player = new Skirmish().Player;
        Skirmish.Arm(player, WeaponType.RocketLauncher);
        ObstacleBehavior? barrel = null;
        bool IsAhead(ObstacleBehavior each) =>
            player.Node.PointToLocal(each.Node.Position) is { Z: > 25 and < 35, X: > -12 and < 12 };
        RunUntil(() => (barrel = Find.All<ObstacleBehavior>().Find(IsAhead)) is not null, 60);
        // The group is taken before the shot and includes the aimed barrel itself at distance 0,
        // so the later count above 1 demands a neighbour.
        var group = Find.All<ObstacleBehavior>()
            .FindAll(each => Vector3.Distance(each.Node.Position, barrel!.Node.Position) < barrel.damageRadius);

        var launcher = player.Node.GetBelow<WeaponInitializer>()!.FrontWeapon!;
        launcher.Target = barrel!.Node;
        Assert.True(launcher.Fire(true));
        Run(1.2f);

        Assert.True(group.Count > 1);
        Assert.All(group, each => Assert.True(each.Node.Require<BaseInfo>().IsImmortal));
    }
}
