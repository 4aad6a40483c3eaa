/*
 * Checks how a car looks in a race: combined bodies, burning and respawning, wheels, shadow,
 * shield, nitro and zone light. The constructor lays a road and combines the meshes before each
 * test, and Spawn then dresses a car from them, with index 0 as the player and any other index as
 * an enemy. Tests call the car's visual parts directly, run frames and read materials, layers and
 * renderers. Many of them compare materials by reference, because a car must get back the same
 * material it had and must not share it with another.
 */
namespace Darodo.Racing.Tests.Presentation.Cars;

public class RaceCarLookTests : GameTest
{
    const CarIDs Model = CarIDs.NecrolancerPro;

    /// <summary>
    /// One instance for the guns, so that a test can tell by reference whether a gun got its own
    /// material back.
    /// </summary>
    readonly Material gunMetal = new(Shader.Lit);

    public RaceCarLookTests()
    {
        // The box is 2 high and its centre lies 1 below zero, which puts the road's surface at
        // height 0. The shadow test relies on that.
        new Node("Road") { Layer = Layers.Road, LocalPosition = Direction.Down }.Add(
            new CollisionBox { Size = new(900, 2, 900) }
        );
        // The list repeats the player's model, names 7 twice and ends with 99. Just two combined
        // nodes may come of it, so repeats are merged and 99 adds none.
        CarContent
            .MeshFactoryNode()
            .Require<MeshFactory>()
            .GenerateAllCOMBs((int)Model, [(int)Model, 7, 7, 99]);
    }

    [Fact]
    public void Each_model_is_combined_once_and_its_cars_get_their_own_materials()
    {
        var (player, opponent) = (Spawn(0), Spawn(1, new(9, 0, 0)));

        Assert.Equal(
            ["necrolancer_pro_COMB", "mountain_COMB"],
            World.Roots.Select(root => root.Name).Where(name => name.EndsWith("_COMB"))
        );
        // The most detailed level belongs to the player's model; one that only opponents drive
        // goes without it.
        Assert.Null(Find.Named("mountain_COMB")!.Child("LOD 0"));
        Assert.Equal(
            ["_Base COMB(Copy)", "_Pro COMB(Copy)", "_Window COMB(Copy)"],
            Body(player).Select(part => part.Node.Name)
        );
        // Sorting by falling triangle count must change nothing, which shows that the levels are
        // stored from fine to coarse.
        Assert.Equal(Body(opponent).OrderByDescending(level => level.Mesh!.TriangleCount), Body(opponent));
        // Measured from the car's own position, so distance plays no part: an opponent starts at
        // level 1 even from right beside it.
        Assert.Equal(
            [0, 1],
            new[] { player, opponent }.Select(car =>
                car.Visual.wheels!.Require<DetailLevels>().LevelFrom(car.Visual.Node.Position)
            )
        );
        // A shared material would let a burn or a repaint on one car show on the other.
        Assert.Distinct(Body(player).Concat(Body(opponent)).Select(part => part.SharedMaterial));
    }

    [Fact]
    public void A_car_burns_respawns_and_comes_back_in_its_own_paint_with_its_weapon()
    {
        var car = Spawn(0);
        var body = Body(car)[0];
        var gun = car.Weapons.Child("Gun")!.Require<Renderer>();
        var paint = body.SharedMaterial;
        gun.Node.Active = true;

        // Out of the player's sight, who then looks back.
        car.Visual.Node.Require<optimizeMethodB_v2>().ActiveObjectOnScene(false);
        car.Visual.SetBurnedMaterial(2.2f);
        // The burn has to switch the hidden body on again, or the player would look back at
        // nothing.
        Assert.True(body.Enabled);
        Run(1.1f);
        // 1.1 s is half of the 2.2 s burn, and the mix stands at 1.25 there. The tolerance allows
        // for a frame more or less.
        Assert.Equal(1.25f, body.SharedMaterial!.GetFloat("_mixRatio"), tolerance: 0.03f);
        Assert.False(gun.Enabled);

        car.Visual.RespawnEffect(true);
        Assert.Same(car.Visual.respawnMaterial, body.SharedMaterial);
        // During the respawn other cars can pass through, but the tag stays, so that whatever
        // looks for the player still finds it.
        Assert.Equal(
            (Layers.PassThrough, "Player"),
            (car.Visual.bodyCollider!.Node.Layer, car.Visual.bodyCollider.Node.Tag)
        );

        // Ending the respawn must undo all of it: the same paint instance, a solid layer again,
        // and the wheels and the gun visible after the burn had hidden the gun.
        car.Visual.RespawnEffect(false);
        Assert.Same(paint, body.SharedMaterial);
        Assert.Equal(Layers.Opponents, car.Visual.bodyCollider.Node.Layer);
        Assert.All(
            car.Visual.wheels!.GetAllBelow<Renderer>().Append(gun),
            renderer => Assert.True(renderer.Enabled)
        );
    }

    [Fact]
    public void A_surface_effect_outlasts_a_respawn_and_then_gives_the_weapon_its_material_back()
    {
        var car = Spawn(0);
        var ghost = CarMaterials.Ghost(Color.White);
        var gun = car.Weapons.Child("Gun")!.Require<Renderer>();

        car.Visual.SetConservingMaterial(ghost, true);
        car.Visual.RespawnEffect(true);
        car.Visual.RespawnEffect(false);
        // The end of a respawn must go back to the running effect, not to the car's own paint, or
        // the effect would be cut short.
        Assert.Equal([ghost, ghost], [Body(car)[0].SharedMaterial, gun.SharedMaterial]);

        car.Visual.SetConservingMaterial(ghost, false);
        Assert.Same(gunMetal, gun.SharedMaterial);
    }

    [Fact]
    public void Wheels_are_drawn_where_they_are_in_the_same_frame()
    {
        var car = Spawn(0).Visual.Node;
        car.Require<RigidBody>().Velocity = Direction.Forward * 60;
        RunFrames(7);
        Snapshot.OfWorld(64, 36);
        var batch = car.GetBelow<WheelsBatch>()!;

        // The car moves at 60 units a second, so a matrix kept from the frame before would be off
        // by a frame's travel and fail here.
        Assert.Equal(batch.wheels[3].DrawMatrix, batch.packRenderers[0].SharedMaterial!.GetMatrix("_mx3"));
    }

    /// <summary>
    /// The fade rises from 0 near the ground to 0.5 at height 3 and 1 at height 6. The player's car
    /// gets sixteen rays, an enemy 10 away nine, and one 120 away three.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3, CarShadowController.Preset.sixteen, 0.5f)]
    [InlineData(1, 10, 6, CarShadowController.Preset.nine, 1)]
    [InlineData(1, 120, 0.5f, CarShadowController.Preset.three, 0)]
    public void A_shadow_lies_on_the_road_fades_with_height_and_is_cheaper_far_away(
        int index,
        float distance,
        float height,
        CarShadowController.Preset rays,
        float faded
    )
    {
        var car = Spawn(index, new(0, height, distance)).Visual.Node;
        // A falling car would change its height, and with it the expected fade, before the shadow
        // is read.
        car.Require<RigidBody>().IsFrozen = true;
        RunFrames(2);
        Snapshot.OfWorld(64, 36); // nobody else needs the shadow
        var shadow = car.Child("Shadow")!.Require<Renderer>().SharedMaterial!;

        Assert.Equal(rays, car.Require<CarShadowController>().currPreset);
        Assert.Equal(faded, shadow.GetFloat("_TranspDnc"), tolerance: 0.01f);
        // The road's surface is at 0, so the shadow lies just above it, however high the car
        // hangs.
        Assert.Equal(0.01f, shadow.GetMatrix("_heightArr")[1, 2], tolerance: 0.002f);
    }

    [Theory]
    [InlineData(CarShadowController.Preset.three, 0)]
    [InlineData(CarShadowController.Preset.four, 0)]
    [InlineData(CarShadowController.Preset.nine, 1)]
    [InlineData(CarShadowController.Preset.sixteen, 1)]
    public void A_shadow_follows_a_slope(CarShadowController.Preset preset, float banking)
    {
        var rays = ShadowRays.Of(preset);
        var dense = ShadowRays.Of(CarShadowController.Preset.sixteen);
        // A plane that climbs along Y and, with banking, along X as well. The presets with three
        // and four rays are tried without banking.
        float Slope(Vector2 place) => 5 + place.Y + place.X * banking / 2;

        // However few rays are cast, Grid must fill a 4 by 4 table of heights that matches the
        // sixteen-ray layout: place 6 of that layout is grid[1, 2].
        var grid = rays.Grid([.. Enumerable.Range(0, rays.rayN).Select(ray => Slope(rays.Start(ray)))]);

        Assert.All(
            Enumerable.Range(0, 16),
            i => Assert.Equal(Slope(dense.Start(i)), grid[i / 4, i % 4], tolerance: 0.07f)
        );
    }

    /// <summary>
    /// A pass takes 0.8 s. Stopped at 0.3 s, the sweep ends with the first pass; stopped at 0.79 s,
    /// too close to its end, it runs on through a second one, to 1.6 s. The fade comes on top.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0.8f)]
    [InlineData(0.79f, 1.6f)]
    public void The_respawn_sweep_finishes_its_pass_and_ignores_hits_until_then(float stoppedAt, float endsAt)
    {
        var shield = Spawn(0).Shield;
        RunFrames();
        shield.timeRespawnCycle = 0.8f;
        shield.Respawn(true);
        World.RunFrame(0.01f);
        // Half a step is taken off the limit so that rounding can't add a frame: for 0.3 s this
        // makes 29 frames, 30 with the one before.
        for (float time = 0.01f; time < stoppedAt - 0.005f; time += 0.01f)
            World.RunFrame(0.01f);
        shield.Respawn(false);
        shield.Hit(Vector3.Zero);

        Assert.Equal(endsAt + shield.timeRespawnFade, stoppedAt + RunUntil(shield.IsFree), tolerance: 0.04f);
        Assert.DoesNotContain(shield.Node.GetAllBelow<Renderer>(), layer => layer.Enabled);
    }

    [Fact]
    public void A_gear_change_puffs_briefly_and_a_stopped_nitro_never_shows_its_stream()
    {
        var nitro = Spawn(0).Nitro;
        nitro.AnimateFire();
        Assert.InRange(RunUntil(() => !nitro.Fire.Active), 0.1f, 0.25f);

        nitro.AnimateNitro();
        nitro.StopNitro();
        // The stream starts with a delay, so a stop has to cancel the start that is still pending.
        // The same wait without a stop, below, shows that 0.5 s is long enough for it to appear.
        Run(0.5f);
        Assert.False(nitro.Stream.Active);

        nitro.AnimateNitro();
        Run(0.5f);
        Assert.True(nitro.Fire.Active && nitro.Stream.Active && nitro.Glow.Active);
    }

    /// <summary>
    /// The material's own intensity is 1 and the zone's is 3. From a squared distance of 1000 to
    /// 5000 the result falls from 3 to 1, and 3000, midway, gives 2.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1000, 3)]
    [InlineData(3000, 2)]
    [InlineData(5000, 1)]
    public void Zone_light_reaches_near_cars_gradually_and_far_cars_not_at_all(
        float squaredDistance,
        float intensity
    )
    {
        var material = CarMaterials.Body().Set("_DiffuseInt", 1);

        new MaterialModifier(material).ModifyAIMaterial(
            new() { diffuseIntensity = 3 },
            squaredDistance,
            dumping: 0.5f
        );

        Assert.Equal(intensity, material.GetFloat("_DiffuseInt"), tolerance: 0.001f);
    }

    [Fact]
    public void A_shield_that_is_switched_off_shows_no_hit()
    {
        var shield = Spawn(0).Shield;
        RunFrames();
        bool ShowsHit()
        {
            shield.Hit(Direction.Right);
            RunFrames(2);
            return shield.Node.GetAllBelow<Renderer>().Exists(layer => layer.Enabled);
        }

        // The first call proves that a hit does show, without which the second check could pass
        // for the wrong reason.
        Assert.True(ShowsHit());
        shield.SetActive(false);
        Assert.False(ShowsHit());
    }

    /// <summary>
    /// The parts come in the order of the node tree, so index 0 is the base part on a player's car
    /// and the finest level on an opponent's.
    /// </summary>
    static List<DrawnMesh> Body(RaceCarLook car) => car.Visual.carCase!.GetAllBelow<DrawnMesh>();

    /// <summary>A car with its looks and an unused weapon, but nobody at the wheel.</summary>
    RaceCarLook Spawn(int index, Vector3 position = default)
    {
        // Set inside the template's delegate, which has run by the time Instantiate returns.
        RaceCarLook look = null!;
        var car = new Template(() =>
        {
            var root = new Node("Car") { Tag = index == 0 ? "Player" : "Enemy" };
            look = RaceCarLook.Dress(root, Model, RaceCarLook.FitChassis(root, Model));
            new Node("Gun", look.Weapons) { Active = false }.Add(new DrawnMesh(null, gunMetal));
            return root.With(
                new CarInfo
                {
                    carInfoIndex = index,
                    IsPlayer = index == 0,
                    Enabled = false,
                }
            );
        }).Instantiate(position, Quaternion.Identity);
        car.Require<CarRaceResourceController>().Init();
        look.Visual.Init();
        return look;
    }
}
