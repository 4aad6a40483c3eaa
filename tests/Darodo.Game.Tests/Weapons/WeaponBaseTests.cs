namespace Darodo.Game.Tests;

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
        weapon.Init();

        Assert.Equal(isValid, weapon.SmartTargetCheck(new Node("Target") { Position = new(x, 0, z) }, out _));
    }

    [Fact]
    public void The_pool_never_hands_out_a_missile_that_is_in_flight_or_has_only_just_ended()
    {
        var pool = new Node("Pool").Add<InstanceResource>();
        var template = new Template(() => new Node("Missile").With(new MissilePivotClass2()));
        pool.AddObjectToHeap(template, 0, out int id);
        pool.AddObjectToHeap(template, 9, out int again);
        Node? Take(bool mayGrow) => pool.InstantiateFromResource(id, Vector3.One, Quaternion.Identity, mayGrow);
        Assert.Equal(id, again);

        var grown = Take(mayGrow: true);
        Run(1);
        Assert.Null(Take(mayGrow: false));
        pool.DestroyInstanceResource(grown);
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
}
