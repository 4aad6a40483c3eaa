/*
 * Checks what surrounds the driving on a track: tunnels, weather, light, gates, reflections, the
 * opponent arrow and breakable props. Tests that need a moving car start one under the autopilot
 * and wait in DriveTo, while others hold the cars still or build a few nodes by hand. After each
 * change they let frames run, then compare the state of the scene. Quality, the detector switch
 * and the arrow's camera flag are static, so a test sets the value it depends on before it looks
 * at the result.
 */
namespace Darodo.Racing.Tests.Race;

public sealed class TrackFeatureTests : RaceTest
{
    static readonly Track Slums = Track.Find(8)!;

    /// <summary>
    /// Measured along the course from the point nearest to the car, so it needs a loaded race and
    /// says nothing about how far off the line the car is.
    /// </summary>
    static float PlayerDistance => Slums.Course.Nearest(Hub.PlayerCar.Position).Distance;
    static ParticleEmitter? Weather => Hub.MainCamera.weatherController!.weatherSystem;

    /// <summary>
    /// Stops as soon as the car is less than 4 m from the mark on either side, so a mark has to lie
    /// further than that from any edge the test cares about.
    /// </summary>
    void DriveTo(float distance) => RunUntil(() => MathF.Abs(PlayerDistance - distance) < 4, 90);

    static void StartAlone(bool reversed)
    {
        new RaceSetup
        {
            Track = Slums.Id,
            Mode = RaceType.TimeTravel,
            Reversed = reversed,
            Adjust = race => race.weatherFlag = 1,
        }.Start();
        Autopilot.Engage();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tunnel_has_its_own_fog_and_keeps_the_rain_out(bool reversed)
    {
        // Set before the race loads, and at 2 because the rain is missing at quality 1. StartAlone
        // supplies the weather flag, which is needed as well.
        PerformanceSettings.SetPerformanceSettigs(2);
        StartAlone(reversed);
        var tunnel = Slums.Tunnels[0];
        float open = Slums.Atmosphere.FogDensity;
        Assert.True(Weather!.IsEmitting);

        // A reversed race runs towards smaller distances and so leaves the tunnel at From instead
        // of To. Either way the car is checked about 20 m before its exit.
        DriveTo(reversed ? tunnel.From + 20 : tunnel.To - 20);
        Assert.False(Weather.IsEmitting);
        Assert.True(Lighting.Current.FogDensity > open);
        Assert.False(Weather.Node.Require<SoundSource>().IsPlaying);

        // The exact comparison of the fog below holds only once any change back to the open air
        // has finished, hence a mark 120 m past the exit.
        DriveTo(reversed ? tunnel.From - 120 : tunnel.To + 120);
        Assert.True(Weather.IsEmitting);
        Assert.Equal(open, Lighting.Current.FogDensity);
        Assert.All(
            Find.All<TurnArrowFixDirection>(),
            sign =>
                Assert.Same(
                    reversed ? sign.turnArrowReverse : sign.turnArrowDirect,
                    sign.Node.Require<Renderer>().SharedMaterial
                )
        );
    }

    [Fact]
    public void A_detector_that_is_switched_on_keeps_only_the_props_near_the_camera()
    {
        var rig = new RaceSetup().Load().MainCamera.Node;
        // Both props start in the state opposite to the one the detector should give them. The
        // first check therefore shows that a detector left off changes nothing, and the second
        // that it both wakes the near prop and puts the far one to sleep.
        Node[] props =
        [
            new("Near") { Position = rig.Position, Active = false },
            new("Far") { Position = new(9000) },
        ];
        new Node("Detector").Add(new SelfDetector { destructables = [.. props], activityDistance = 5000 });
        Run(1.1f);
        Assert.Equal([false, true], props.Select(prop => prop.Active));
        SelfDetector.IsActive = true;
        Run(1.1f);
        Assert.Equal([true, false], props.Select(prop => prop.Active));
    }

    [Theory]
    [InlineData(Layers.EffectZones, 1)]
    [InlineData(Layers.Road, 0)]
    public void A_car_tells_an_effect_zone_that_it_drives_into_it(int layer, int visits)
    {
        // The box is 4 m wide and centred 10 m ahead, so it reaches from 8 to 12 m. The car ends
        // at 9 m, inside it, and has entered only once.
        var zone = new Node("Zone") { Position = Direction.Forward * 10, Layer = layer }
            .With(new CollisionBox { IsTrigger = true, Size = new(4) })
            .Add(new VisitedZone());
        var car = new Node("Car").With(new CarEffectZone());
        RunFrames(10);
        // Steps of 1 m with frames between them let the physics notice the overlap. A single jump
        // would not show the car driving in.
        for (int metre = 0; metre < 9; metre++, RunFrames(5))
            car.Position += Direction.Forward;
        Assert.Equal((visits, visits == 0 ? null : car), (zone.visits, zone.visitor));
    }

    [Fact]
    public void The_light_is_that_of_indoors_in_tunnels_and_nowhere_else()
    {
        foreach (var track in Track.All)
        {
            new RaceSetup { Track = track.Id, Mode = RaceType.TimeTravel }.Load();
            var light = EffectZones.instance!.Node.GetBelow<ZoneLight>()!;
            foreach (float distance in track.Course.Whole.Every(3))
            {
                // Sampled 8 m to one side of the centre line, so the light zone must cover the
                // width of the tunnel and not just its middle.
                bool isOpen = light.GetLightController(track.Course.PointAt(distance, lane: 8)).openAirGlobal;
                bool inside = track.Tunnels.Any(tunnel => tunnel.Holds(distance));
                // Within 6 m outside a tunnel either light is accepted. For a tunnel from 500 to
                // 600 m, the point at 497 m may be either, but the one at 490 m must count as open
                // air.
                bool atMouth = !inside && track.Tunnels.Any(tunnel => tunnel.Grown(6).Holds(distance));
                Assert.True(atMouth || isOpen != inside, $"{track.Code} at {distance} m");
            }
        }
    }

    [Theory]
    [InlineData(1, 1, 2, "Snow(Copy)")]
    [InlineData(1, 0, 2, null)]
    [InlineData(1, 1, 1, null)]
    [InlineData(2, 1, 2, null)]
    public void Weather_needs_its_track_the_event_and_the_quality(
        int track,
        int flag,
        int quality,
        string? weather
    )
    {
        // The quality has to be in place before Load. The first row has all that the weather
        // needs, and each other row changes one input, so a failure points to the input that was
        // ignored.
        PerformanceSettings.SetPerformanceSettigs(quality);
        new RaceSetup { Track = track, Adjust = race => race.weatherFlag = flag }.Load();
        Assert.Equal(weather, Weather?.Node.Name);
    }

    [Fact]
    public void Gates_switch_a_location()
    {
        StartAlone(reversed: false);
        var location = new Node("Location");
        var system = new Node("Occlusion").Add(new OcclusionSystem { _arrLocations = [location] });
        // The first gate keeps its default and switches the location on at 100 m. The second, with
        // locationDirectStart false, switches it off at 200 m.
        system.Node.AddChild("In", Slums.Course.PointAt(100)).Add(new OcclusionZoneController());
        system
            .Node.AddChild("Out", Slums.Course.PointAt(200))
            .Add(new OcclusionZoneController { locationDirectStart = false });
        system.InitOcclusionSystem();
        // The three marks lie before, between and after the gates. At 30 m no gate has been passed
        // yet, so the location must already have been switched off at the start.
        foreach (var (distance, active) in new[] { (30, false), (150, true), (260, false) })
        {
            DriveTo(distance);
            // The distance stands on both sides only so that a failed comparison tells which mark
            // it was.
            Assert.Equal((distance, active), (distance, location.Active));
        }
    }

    [Fact]
    public void A_wet_road_mirrors_the_cars_on_it_at_any_quality_or_shows_painted_lamps()
    {
        BeginStanding(new() { Track = Slums.Id });
        var car = Hub.PlayerCar;
        var camera = Hub.MainCamera.Camera;
        // The steepest climb is chosen because a mirror plane that wrongly stays level would go
        // unnoticed on flat road.
        float steepest = Slums
            .Course.Whole.Every(5)
            .MaxBy(distance => Slums.Course.FrameAt(distance).Forward.Y);
        Slums.Course.PoseAt(steepest, height: 0.3f).Put(car);
        Slums.Course.PoseAt(steepest - 9, height: 3).Put(Hub.MainCamera.Node);
        Draw(); // which dresses the track
        Run(0.6f);
        // These lookups must follow the first drawing, since the track's meshes do not exist until
        // it has been dressed.
        var mirror = Find.Named("Camera Reflect")!.Require<Camera>();
        var painted = Find.All<DrawnMesh>()
            .Single(renderer => renderer.SharedMaterial!.Shader.Name == "Track/Reflection");
        bool showsPainted = false;
        // Reads the painted lamps at the moment the main camera draws, which may differ from their
        // state once the drawing is over.
        camera.BeforeDrawing += () => showsPainted = painted.Enabled;

        foreach (int quality in (int[])[2, 1])
        {
            PerformanceSettings.SetPerformanceSettigs(quality);
            Draw();
            Assert.Equal((true, false), (mirror.Enabled, showsPainted));
        }
        Draw(polished: false); // which a graphics card ignores
        // Whichever way the unpolished picture is drawn, exactly one of the two effects may be on:
        // both would show the lamps twice, and neither would leave the road dry.
        Assert.NotEqual(mirror.Enabled, showsPainted);
        Assert.Equal((288, camera.FieldOfView), (mirror.Target!.Height, mirror.FieldOfView));

        var image = Find.All<MirrorImage>().Single(image => image.Subject == car);
        var road = Slums.Course.FrameAt(PlayerDistance);
        // The image has to lie in the plane of the road under the car: its up direction within
        // half a degree of the road's, and its height within 0.1 m measured along that direction,
        // not along the vertical.
        Assert.InRange(Vectors.Angle(image.Node.Up, road.Up), 0, 0.5f);
        Assert.InRange(Vector3.Dot(image.Node.Position - road.Position, road.Up), -0.1f, 0.1f);

        static void Draw(bool polished = true) => Snapshot.OfWorld(64, 36, polished);
    }

    [Theory]
    [InlineData(0, -40, true, 0)]
    [InlineData(3, -7, true, 4)]
    [InlineData(0, -60, true, -1)]
    [InlineData(9, -7, true, -1)]
    [InlineData(0, -7, false, -1)]
    public void An_arrow_shows_an_opponent_close_behind(float x, float z, bool lookingAhead, int stage)
    {
        // The player stands at the origin, so a negative z is behind it and x is the offset to the
        // side. The enemy's node is inactive, but its position still counts.
        var enemy = new Node("Enemy") { Position = new(x, 0, z), Active = false }.Add<CarInfo>();
        var arrow = EnemyArrow.Template.Instantiate(new Node("Player")).Require<ArrowController>();
        arrow.enemy = enemy;
        RunFrames();
        ArrowController.IsCamLooking = lookingAhead;
        Run(0.6f);
        // The index of the lit renderer is the stage, and -1 means that none is lit. An enemy 40 m
        // behind gives 0, one at (3, -7) gives 4, and one 60 m behind is too far away.
        Assert.Equal(stage, Array.FindIndex(arrow.arrowRenders, renderer => renderer.Enabled));

        // The angle is taken from straight behind and has no sign. For (3, -7) it is about 23
        // degrees, and for (9, -7) about 52, which is too far aside for the arrow.
        Assert.Equal(float.RadiansToDegrees(MathF.Atan2(MathF.Abs(x), -z)), arrow.GetAngle(enemy.Node), 0.1f);

        // Checked in every row, though it only tells something new in those where the arrow was
        // lit just before.
        enemy.ImmortalFilter = true;
        RunFrames();
        Assert.DoesNotContain(arrow.arrowRenders, renderer => renderer.Enabled);
    }

    [Theory]
    [MemberData(nameof(Tracks.TrackGeometryTests.Ids), MemberType = typeof(Tracks.TrackGeometryTests))]
    public void All_round_a_lap_the_props_near_the_camera_stand_in_their_places(int track)
    {
        BeginStanding(new() { Track = track, Mode = RaceType.Duel });
        var rig = Hub.MainCamera.Node;
        var holders = Find.Named("Destructs")!.Children;
        // With its components off, nothing moves the camera away from the group on which the loop
        // places it.
        rig.Components.ToList().ForEach(component => component.Enabled = false);
        // Groups and holders are paired by position, so the children of "Destructs" must be in the
        // order of the groups.
        foreach (
            var (group, holder) in Find.First<DestructObjectsPool>()!
                .sceneDestructObjData.destructGroups.Zip(holders)
        )
        {
            rig.Position = group.position;
            Run(1.1f);
            // Equal counts together with a prop within 0.3 m of each planned place rule out both
            // missing props and leftovers from the group before.
            var props = holder.Children.Where(prop => prop.ActiveInTree).ToList();
            Assert.Equal(group.destructObjs.Length, props.Count);
            Assert.All(
                group.destructObjs,
                planned =>
                    Assert.Contains(props, prop => Vector3.Distance(prop.Position, planned.position) < 0.3f)
            );
        }
        // Without this, a pool that simply kept every group standing would pass.
        Assert.Contains(holders, holder => !holder.Active);
    }

    [Fact]
    public void Groups_share_a_short_pool_in_their_order_and_a_type_without_a_template_is_left_out()
    {
        const DestructObjType Barrel = DestructObjType.BarrelBurn_1,
            Unlisted = DestructObjType.BarrelBurn_2;
        // Both props of a group share its x. Were the unlisted one placed too, Standing would
        // return that x twice.
        static DestructsObjectsData.DestructGroup Group(float x) =>
            new(
                "Group",
                new(x, 0, 0),
                Quaternion.Identity,
                [
                    new(new(x, 0, 0), Quaternion.Identity, Barrel),
                    new(new(x, 0, 5), Quaternion.Identity, Unlisted),
                ]
            );
        // A count of 2 with perfCoef 2 leaves one barrel for two groups that each want one.
        var pool = new Node("Pool").Add(
            new DestructObjectsPool
            {
                perfCoef = 2,
                destructsObjResource = [new(Props.PathOf(Barrel), Barrel)],
                sceneDestructObjData = new()
                {
                    destructTypeCount = [new(Barrel, 2), new(Unlisted, 2)],
                    destructGroups = [Group(10), Group(20)],
                },
            }
        );
        RunFrames();
        static IEnumerable<float> Standing() =>
            Find.Named("Destructs")!
                .Children.SelectMany(holder => holder.Children)
                .Where(prop => prop.ActiveInTree)
                .Select(prop => prop.Position.X);

        // The first group takes the only barrel, so the second gets nothing. Only after
        // RemoveGroup has given it back can a repeated SetGroup(1) place it at x = 20.
        pool.SetGroup(0);
        pool.SetGroup(1);
        Assert.Equal([10], Standing());
        pool.RemoveGroup(0);
        pool.SetGroup(1);
        Assert.Equal([20], Standing());
    }

    [Fact]
    public void A_car_ploughs_through_a_crate_which_is_whole_when_it_is_next_used()
    {
        var car = new RaceSetup { Mode = RaceType.TimeTravel }
            .Start()
            .PlayerCar;
        Autopilot.Engage();
        Run(3);
        // Taken before the crate appears, as the measure for the speed that must be left after the
        // impact.
        float speed = car.Require<RigidBody>().Velocity.Length();
        var crate = Assets
            .Load<Template>(Props.PathOf(DestructObjType.Box_1))!
            .Instantiate(car.Position + car.Forward * 8, Quaternion.Identity);
        Run(0.7f);
        Assert.True(car.Require<RigidBody>().Velocity.Length() > speed * 0.9f);
        Assert.Contains(crate.Children, piece => piece.LocalPosition.Length() > 3);

        crate.Active = false;
        RunFrames();
        // No frame runs between this and the check, so the pieces must be back in place by the
        // time the crate has been switched on.
        crate.Active = true;
        Assert.All(crate.Children, piece => Assert.Equal(Vector3.Zero, piece.LocalPosition));
    }

    sealed class VisitedZone : EffectClass
    {
        public int visits;
        public Node? visitor;

        /// <summary>
        /// Counts each call, so a zone that was told twice of one entry would show up as two
        /// visits.
        /// </summary>
        public override void setTriggerEnter(Node car)
        {
            visits++;
            visitor = car;
        }
    }
}
