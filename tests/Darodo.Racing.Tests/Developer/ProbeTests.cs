/*
 * Tests small tools one at a time: grouping cars, counting props, probing for clear space,
 * chasing, sorting knocks by side and detaching parts. The tests build their own nodes, and those
 * that need contact or rays place them at Aloft, far from the ground. Drifting supplies a moving
 * body for the contact tests, and Block an obstacle. Hub.carsInScene outlives the grouping, so
 * that test empties it when done.
 */
namespace Darodo.Racing.Tests.Developer;

public sealed class ProbeTests : SquareCircuit
{
    static readonly Vector3 Aloft = new(0, 500, 0);

    /// <summary>
    /// Cars stand at 0, second and 120. At 40 the second car joins the first and leaves its own
    /// group empty, hence 2, 0, 1; at 50 the gap is too wide and each car keeps its group.
    /// </summary>
    [Theory]
    [InlineData(40, new[] { 2, 0, 1 })]
    [InlineData(50, new[] { 1, 1, 1 })]
    public void Cars_nearer_than_the_radius_are_grouped(float second, int[] sizes)
    {
        foreach (float x in (float[])[0, second, 120])
            Hub.carsInScene.Add(new Node("Car") { Position = new(x, 0, 0) });
        var grouper = new Node("Grouper").Add<CarsGrouper>();
        grouper.MakeGroups();
        Assert.Equal(sizes, grouper.groups.Select(group => group.cars.Count));
        Hub.carsInScene.Clear();
    }

    /// <summary>
    /// Two packs 150 or 200 apart count together, so the pool needs 2; at 250 they do not, and 1 is
    /// enough. The names also show that a leading zero and a space before the number are accepted.
    /// </summary>
    [Theory]
    [InlineData(150, "Box_010", DestructObjType.Box_10, 2)]
    [InlineData(250, "Wooden_SmallBoard 1", DestructObjType.Wooden_SmallBoard_1, 1)]
    [InlineData(200, "Tire (Copy)", DestructObjType.Cone_1, 2)]
    public void The_pool_is_as_large_as_the_most_props_in_view(
        float apart,
        string name,
        DestructObjType kind,
        int count
    )
    {
        var baker = new Node("Props").Add<SaveDestructPackInfo>();
        baker.Node.AddChild("First").AddChild(name);
        baker.Node.AddChild("Second", new(apart, 0, 0)).AddChild(name);
        baker.SaveDestructsInfo();
        Assert.Equal(
            new(kind, count),
            Assert.Single(baker.destructObjectData.destructTypeCount, entry => entry.count > 0)
        );
        Assert.Equal(count, baker.destructObjectData.allObjectsCount);
    }

    [Fact]
    public void The_ring_probe_gives_the_last_clear_stretch()
    {
        var probe = new Node("Probe") { Position = Aloft }.Add(new SphericalRayCast { segments = 4 });
        // A ring of radius 5 cut in four is a square, and the block stands at the middle of one
        // side.
        Block(Aloft + new Vector3(2.5f, 0, -2.5f), Vector3.One);
        probe.CheckOnes();

        Assert.True(Vector3.Distance(Aloft + Direction.Left * 5, probe.getRespond()) < 0.01f);
    }

    [Fact]
    public void Three_quarter_turns_take_a_direction_round_the_axes()
    {
        const float Quarter = MathF.PI / 2;
        // The target is 9 away, but Direction has to give a unit vector, since the rounded results
        // are compared with unit axes.
        var y = AIStar.RotateZ(AIStar.Direction(Aloft, Aloft + Vector3.UnitX * 9), Quarter);
        var z = AIStar.RotateX(y, Quarter);
        var x = AIStar.RotateY(z, Quarter);

        Assert.Equal(
            [Vector3.UnitY, Vector3.UnitZ, Vector3.UnitX],
            new[] { y, z, x }.Select(v => Vector3.Round(v))
        );
    }

    [Fact]
    public void A_crash_costs_the_chaser_its_speed_in_health()
    {
        var car = Drifting(Direction.Forward * 12);
        var chaser = car.Add(new AiChaseScript { target = car, HP = 10 });
        Block(Aloft + Direction.Forward * 3, Vector3.One);

        RunUntil(() => !car.IsAlive(), 1);

        // 10 health less a speed of 12 leaves -2; health is not held at zero.
        Assert.Equal(-2, chaser.HP, 0.1f);
    }

    [Fact]
    public void The_key_mover_is_held_on_the_axis_along_which_it_touches()
    {
        var mover = Drifting(Direction.Right).Add<player>();
        var wall = Block(Aloft + Direction.Right * 1.2f, new(1, 4, 4));

        RunUntil(() => mover.forwardSpeed == 0, 1);
        Assert.Equal(4, mover.sideSpeed);

        wall.Position += Direction.Right * 9;
        RunUntil(() => mover.forwardSpeed == 7, 1);
    }

    [Fact]
    public void The_feeler_guides_remove_themselves_and_leave_the_car()
    {
        var car = new Node("Car").With(new DrawAIGizmos());
        car.AddChild("Body").AddChild("Door");
        var counter = car.Add<CountObjectsInScene>();

        RunFrames(2);
        counter.ObjectsInParent();

        Assert.Equal((null, 1), (car.Get<DrawAIGizmos>(), counter.objectsCount));
    }

    [Fact]
    public void The_chaser_turns_from_an_obstacle_and_backs_away_from_one_too_near()
    {
        var car = new Node("Chaser") { Position = Aloft }.With(new RigidBody { UsesGravity = false });
        var chaser = car.Add(new AiChaseScript { target = car, HP = 1 });
        var post = Block(Aloft + new Vector3(0, 2, 6.5f), new(0.5f, 4, 0.5f));
        RunUntil(() => chaser.manoeuvre == AiChaseScript.Manoeuvre.LeftManeuvr30, 0.2f);

        post.Position += Direction.Back * 2;
        RunUntil(() => chaser.manoeuvre == AiChaseScript.Manoeuvre.BackManeuvr && chaser._accel == -1, 0.2f);
        Assert.Equal(1, chaser._steer);
    }

    /// <summary>
    /// Angles are measured from straight ahead, and an arc reaches half its width to each side.
    /// With the front at 240, (2, -1) lies at 116.6 degrees, inside 120; (3, -2) lies at 123.7 and
    /// falls to the rear.
    /// </summary>
    [Theory]
    [InlineData(90, 90, 1, 2, OnCarPlacement.FRONT)]
    [InlineData(90, 90, 2, 1, OnCarPlacement.RIGHT)]
    [InlineData(90, 90, -2, -1, OnCarPlacement.LEFT)]
    [InlineData(270, 150, 2, -1, OnCarPlacement.FRONT)] // cut to 240 and 120
    [InlineData(270, 150, 3, -2, OnCarPlacement.BACK)]
    public void A_knock_belongs_to_the_side_whose_arc_it_lies_in(
        float front,
        float rear,
        float x,
        float z,
        OnCarPlacement side
    ) =>
        Assert.Equal(
            side,
            new Node("Car")
                .Add(new CarCollision { frontHitFOV = front, rearHitFOV = rear })
                .SideOf(new(x, 0, z))
        );

    [Fact]
    public void A_part_wobbles_at_its_first_hit_and_is_gone_after_its_second()
    {
        var door = Primitives.Cube(new Node("Door") { Position = Aloft });
        var part = new Node("Hinge")
            .With(new ClipPlayer())
            .Add(new DetachCarPart { detachObject = door, tempMeshObject = door });
        // The countdown is off to begin with, so the door does not vanish before the second hit.
        door.With(new VanishInTime { Enabled = false }).SetParent(part.Node);
        part.TakeHit();
        Run(0.5f);
        // The angle is read on a scale up to 360, so this is a tilt of 2 to 6 degrees below zero.
        Assert.InRange(part.Node.LocalEuler.Z, 354, 358);

        part.TakeHit();
        Assert.Equal(5.5f, RunUntil(() => !door.IsAlive()), 0.1f);
    }

    static Node Drifting(Vector3 velocity)
    {
        var node = new Node("Drifter") { Position = Aloft }.With(new CollisionBox { Size = Vector3.One });
        // Without gravity the body stays at its height while it drifts towards a block.
        node.Add(new RigidBody { UsesGravity = false }).Velocity = velocity;
        return node;
    }
}
