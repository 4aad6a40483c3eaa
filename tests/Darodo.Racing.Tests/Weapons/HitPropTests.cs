/*
 * Damages props on the standing range by calling TakeDamage on their BaseInfo, so no weapon is
 * fired. One test lines up barrels and reads the blows that the base class records while the chain
 * runs. The other builds a crate from a template and follows its body and planks until it is
 * hidden and restored.
 */
namespace Darodo.Racing.Tests.Weapons;

public sealed class HitPropTests : FiringRangeTest
{
    [Fact]
    public void A_shot_barrel_hurts_cars_near_it_and_sets_off_its_neighbours_in_turn_but_not_hidden_ones()
    {
        // Set through the type, so one value serves the whole chain; the blow to the rival is
        // compared with it.
        ObstacleBehavior.Damage = 100;
        ObstacleBehavior Barrel(float ahead) =>
            new Node("Barrel") { Position = Place(ahead, right: 3) }
                .With(
                    new BaseInfo(),
                    new ObstacleBehavior { damageRadius = 6, type = ObstacleBehavior.ObstacleType.ToxicBarrel }
                )
                .Require<ObstacleBehavior>();
        // Barrels 5 m apart with a radius of 6 reach just the next one. The rival, 25 m ahead, is
        // 4.2 m from the third but 8.5 m from the second, so a single blow of 100 proves that the
        // chain got through.
        var first = Barrel(12);
        var second = Barrel(17);
        var third = Barrel(22);
        var hidden = Barrel(13);
        var far = Barrel(40);
        hidden.Node.Active = false;

        first.Node.Require<BaseInfo>().TakeDamage(1000, 1, 1, 0, default, WeaponType.Machinegun);
        Run(0.6f);
        Assert.Empty(Blows);
        Run(0.4f);
        Assert.Equal(100, DamageTo(Rival, WeaponType.RocketLauncher), 0.1f);
        Run(2);

        Assert.All([first, second, third], barrel => Assert.False(barrel.Node.Active));
        Assert.True(hidden.Interactive && far.Interactive);
    }

    [Fact]
    public void A_hit_prop_breaks_then_hides_and_is_whole_again()
    {
        var prop = new Template(() =>
        {
            var node = new Node("Crate") { Layer = Layers.DamageableProps };
            Node[] pieces =
            [
                .. Enumerable
                    .Range(0, 6)
                    .Select(i =>
                        node.AddChild("Plank", new(0, 1 + i, 0)).With(new CollisionBox { Enabled = false })
                    ),
            ];
            return node.With(
                new CollisionBox(),
                new RigidBody(),
                new BaseInfo(),
                new HitDetector { destructables = pieces }
            );
        }).Instantiate(Place(12) + Direction.Up, Quaternion.Identity);
        Run(0.1f);

        prop.Require<BaseInfo>().TakeDamage(1000, 1, 1, 0, Place(10), WeaponType.Mortar);
        Run(0.1f);
        Assert.True(prop.Require<RigidBody>().Velocity.Length() > 5);
        // A maximum of one means that some plank was given a body and none was given two.
        Assert.Equal(1, prop.Children.Max(piece => piece.GetAll<RigidBody>().Count));
        Run(7);

        Assert.False(prop.Active);
        Assert.All(
            prop.Children,
            (piece, i) =>
                Assert.Equal(
                    (true, new Vector3(0, 1 + i, 0), null),
                    (piece.Active, piece.LocalPosition, piece.Get<RigidBody>())
                )
        );
    }
}
