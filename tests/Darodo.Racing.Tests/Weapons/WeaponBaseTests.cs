/*
 * Checks the parts that weapons are built from without a track or a race: refills, the aiming
 * cone, the object pool, sprite sheets and the arc of a shell. Each test builds bare nodes with
 * just the components it needs, calls them directly and runs frames only where time matters.
 */
namespace Darodo.Racing.Tests.Weapons;

public sealed class WeaponBaseTests : GameTest
{
    [Theory]
    [InlineData(0, 0, 3, 1)]
    [InlineData(0, 4, 5, 1)]
    [InlineData(0, 5, 5, 0)]
    [InlineData(1, 0, 5, 1)]
    public void A_half_refill_rounds_up_and_stops_at_full(int isFull, int before, int after, int answer)
    {
        var gun = new GunInfo { maxAmmo = 5, ammoQuantity = before };

        Assert.Equal(answer, new WeaponClass { WeaponGunInfo = gun }.Recharge(isFull == 1));
        Assert.Equal(after, gun.ammoQuantity);
    }

    [Theory]
    [InlineData(0, -20, true)]
    [InlineData(0, 20, false)]
    [InlineData(0, -10, false)]
    [InlineData(0, -50, false)]
    [InlineData(11, -20, true)]
    [InlineData(12, -20, false)]
    public void A_back_weapon_aims_strictly_inside_its_cone_behind_the_car(float x, float z, bool isValid)
    {
        var car = new Node("Car").With(
            new GunInfo
            {
                minAimingDistance = 10,
                maxAimingDistance = 50,
                aimingAngle = 30,
            }
        );
        var weapon = car.Add(new MineDumperScript());
        // The settings must be on the node before Init, as the weapon is not handed them in any
        // other way here.
        weapon.Init();

        Assert.Equal(isValid, weapon.SmartTargetCheck(new Node("Target") { Position = new(x, 0, z) }, out _));
    }

    [Fact]
    public void The_pool_never_hands_out_a_missile_that_is_in_flight_or_has_only_just_ended()
    {
        var pool = new Node("Pool").Add<InstanceResource>();
        var template = new Template(() => new Node("Missile").With(new MissilePivotClass2()));
        pool.AddObjectToHeap(template, 0, out int id);
        // Adding the same template again returns the first id and puts no nine spares in the pool;
        // otherwise the calls that may not grow would find one.
        pool.AddObjectToHeap(template, 9, out int again);
        Node? Take(bool mayGrow) => pool.InstantiateFromResource(id, Vector3.One, Quaternion.Identity, mayGrow);
        Assert.Equal(id, again);

        var grown = Take(mayGrow: true);
        Run(1);
        Assert.Null(Take(mayGrow: false));
        pool.DestroyInstanceResource(grown);
        // A returned missile rests for a while before it is handed out again, and is ready after
        // 0.6 seconds.
        Assert.Null(Take(mayGrow: false));
        Run(0.6f);

        Assert.Same(grown, Take(mayGrow: false));
    }

    [Theory]
    [InlineData(SpriteSheet.TypeAnimation.Once, 0.75f, 0)]
    [InlineData(SpriteSheet.TypeAnimation.Loop, 0.25f, 0.5f)]
    public void A_slow_frame_wraps_only_a_looping_sheet(SpriteSheet.TypeAnimation type, float u, float v)
    {
        var node = new Node("Flame").With(new DrawnMesh(null, new Material(Shader.Additive)));
        node.Add(
                new SpriteSheet
                {
                    uvTileX = 4,
                    uvTileY = 2,
                    framesPerSecond = 9.5f / World.FrameTime,
                    _typeAnimation = type,
                }
            )
            .PlayOnce();

        RunFrames();

        Assert.Equal(new(u, v), node.Require<DrawnMesh>().Material.TextureOffset);
    }

    [Fact]
    public void A_sheet_plays_its_segment_once_and_can_be_set_on_any_frame()
    {
        var drawn = new Node("Flame").Add(new DrawnMesh(null, new Material(Shader.Additive)));
        var sheet = drawn.Node.Add(
            new SpriteSheet
            {
                uvTileX = 4,
                uvTileY = 2,
                _typeAnimation = SpriteSheet.TypeAnimation.Once,
            }
        );
        sheet.animateSegment(4, 7);
        sheet.StopAnimation(true);
        Run(1);
        // The segment still plays out after the stop, and its end is exclusive: 4 to 7 finishes on
        // picture 6, column 2 of the lower row.
        Assert.Equal((new Vector2(0.5f, 0), false), (drawn.Material.TextureOffset, sheet.isAnimate));

        sheet.setOffset(1);
        Assert.Equal(new(0.25f, 0.5f), drawn.Material.TextureOffset);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_returned_object_is_used_again_only_while_pooling_is_on(bool pooling)
    {
        var pool = new Node("Pool").Add(new InstanceResource { isEnable = pooling });
        pool.AddObjectToHeap(new(() => new Node("Thing").With(new ActivityController())), 1, out int id);
        var first = pool.InstantiateFromResource(id, pool.Node, extendable: false);
        // The pool holds one object and may not grow, so a second request finds nothing. With
        // pooling off it still gets an object.
        Assert.Equal(pooling, pool.InstantiateFromResource(id, pool.Node, extendable: false) is null);

        pool.DestroyInstanceResource(first);
        // The frame lets a destroyed object really go before it is asked whether it is alive.
        RunFrames();
        Assert.Equal(pooling, first.IsAlive());
        Assert.Equal(pooling, first == pool.InstantiateFromResource(id, pool.Node, extendable: false));
    }

    [Theory]
    [InlineData(80, 20, 7.5f)]
    [InlineData(80, 40, 10)]
    [InlineData(80, 80, 0)]
    [InlineData(0, 1, 0)]
    public void An_arc_peaks_halfway_and_lands_at_its_length(float length, float flown, float height)
    {
        var arc = new Arc(length, apex: 10);
        // GetY gives the change in height since the call before, so the two results add up to the
        // height. A quarter of the way along, 4 x 10 x 0.25 x 0.75 = 7.5.
        Assert.Equal(height, arc.GetY(flown / 3) + arc.GetY(flown), 0.001f);
    }
}
