/*
 * Checks the components that hide scenery to save drawing: optimisers on single props, areas that
 * show or hide whole groups, and an effect that rests out of sight. Each test places blocks along
 * the z axis and moves the eye, which looks towards rising z, from spot to spot with MoveEye. What
 * is drawn may depend on where the eye has been, so the order of the positions matters. The eye's
 * position is put into the compared tuples so that a failure tells at which stop it happened.
 */
namespace Darodo.Racing.Tests.Presentation;

public sealed class CullingTests : SceneryTest
{
    /// <summary>
    /// A box 10 long, so an area at 20 reaches from 15 to 25.
    /// </summary>
    static Node Area(float z) => new("Area") { Position = new(0, 0, z), LocalScale = new(10) };

    [Theory]
    [InlineData("A", false)]
    [InlineData("B", false)]
    [InlineData("C", true)]
    [InlineData("children", true)]
    [InlineData("camera", true)]
    public void An_optimiser_hides_a_far_prop_and_shows_it_again(string kind, bool drawnBehind)
    {
        var prop = Block(0);
        // Sets all 32 layers to the same limit of 40 that the other kinds are given directly, so
        // one list of positions fits them all.
        Eye.Require<Camera>().LayerDistances = [.. Enumerable.Repeat(40f, 32)];
        prop.Add<Component>(
            kind switch
            {
                "A" => new optimizeMethodA
                {
                    isCameraFarOptimization = true,
                    isOcclusionPresent = true,
                    cameraFar = 40,
                },
                "B" => new optimizeMethodB(),
                "C" => new OptimizeMethodC { farFake = Block(0) },
                "children" => new disablingObjects { distance = 40 },
                _ => new enableByCamera { cameraFar = 40 },
            }
        );
        // At -39 the prop is within the limit of 40 and at -50 beyond it; going back to -39 shows
        // that hiding is undone. At 10 it lies behind the eye, where A and B hide it and the
        // others leave it drawn.
        foreach (var (eye, drawn) in new[] { (-39, true), (-50, false), (-39, true), (10, drawnBehind) })
        {
            MoveEye(eye);
            Assert.Equal((eye, drawn), (eye, IsDrawn(prop)));
        }
    }

    [Fact]
    public void A_far_prop_is_a_sprite_and_comes_back_after_being_behind_the_camera()
    {
        var prop = Block(451)
            .With(
                new optimizePropsFar
                {
                    _materialForSprite = new(Shader.Unlit),
                    _meshUVFromAtlasSprite = Shapes.Quad(1, 1).ToMesh(),
                }
            );
        // The prop is 451 away, then behind the eye, then 51 away. Behind the eye neither form may
        // be drawn, and coming close must bring back the real one without its sprite.
        foreach (var (eye, real, sprite) in new[] { (0, false, true), (999, false, false), (400, true, false) })
        {
            MoveEye(eye);
            Assert.Equal((real, sprite), (IsDrawn(prop), IsDrawn(prop.Child("Sprite Far")!)));
        }
    }

    [Fact]
    public void Areas_show_what_their_rules_name_and_always_hide_wins()
    {
        var root = new Node("CullingObjects");
        // The rules reach only scenery below the node with this name.
        var (near, far) = (Block(20, root), Block(60, root));
        var first = Area(20).Add<CullingArea_Auto>();
        var overlap = Area(28).Add<CullingArea_Auto>();
        var second = Area(60).Add<CullingArea_Auto>();
        first.areaList = [new() { script = second, cullingOptions = CullingOptions_Auto.Show }];
        overlap.areaList = [new() { script = second, cullingOptions = CullingOptions_Auto.AlwaysHide }];
        Eye.Add(
            new CullingCamera_Auto
            {
                outsideAllAreas = CullingCameraOption_OutsideAllAreas_Auto.PrintErrorShowAllGroups,
            }
        );
        // At 1 and 90 the eye is outside the areas and sees everything. At 20 it is in the first
        // area, whose rule shows the far block but doesn't name its own, so the near one is
        // hidden. At 24 it is also in the overlap, which begins at 23 and whose AlwaysHide beats
        // Show.
        foreach (
            var (eye, nearDrawn, farDrawn) in new[]
            {
                (1, true, true),
                (20, false, true),
                (24, false, false),
                (90, true, true),
            }
        )
        {
            MoveEye(eye);
            Assert.Equal((eye, nearDrawn, farDrawn), (eye, IsDrawn(near), IsDrawn(far)));
        }
        // The eye was outside twice, yet the error may be reported just once.
        Assert.Contains("OUTSIDE", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void An_area_switches_only_the_renderers_that_it_overlaps_and_reports_a_scene_without_any()
    {
        var area = Area(20).Add<CullingArea_Auto>();
        RunFrames(3);
        Assert.Contains("-CullingObjects-", Assert.Single(TakeErrors()));
        // -1 means that the objects were never collected, as opposed to 0 for an area that holds
        // none.
        Assert.Equal(-1, area.GetObjectCount());

        var root = new Node("CullingObjects");
        // The block is 1 wide, so at 25.5 its near face is at 25 and just meets the area's edge,
        // which counts as overlap. At 25.6 it leaves a gap of 0.1.
        var touching = Block(25.5f, root);
        var outside = Block(25.6f, root);
        area.SetupVars(forceRecalculate: false);
        Assert.Equal(1, area.GetObjectCount());
        area.StartRoutine(area.DoHideRenderers());
        Assert.Equal((false, true), (IsDrawn(touching), IsDrawn(outside)));
        area.StartRoutine(area.DoShowRenderers());
        Assert.True(IsDrawn(touching));
    }

    [Fact]
    public void An_areas_guide_outlines_the_box_that_it_tests()
    {
        var area = Area(20).Add<CullingArea_Manual>();
        // Turned, so that a guide or a test that ignored the area's rotation would disagree with
        // the other.
        area.Node.Euler = new(0, 30, 0);
        Guides.Shown = true;
        area.DrawGuides();

        Assert.Equal(12, Guides.Strokes.Count);
        // Each corner is pulled in and pushed out by a hundredth about the centre: the first point
        // must be inside, the second outside. This ties the drawn box to the one that Contains
        // uses.
        Assert.All(
            Guides.Strokes.Select(edge => edge.From - area.Node.Position),
            corner =>
                Assert.Equal(
                    (true, false),
                    (
                        area.Contains(area.Node.Position + corner * 0.99f),
                        area.Contains(area.Node.Position + corner * 1.01f)
                    )
                )
        );
    }

    [Fact]
    public void Groups_are_drawn_only_from_the_areas_that_show_them()
    {
        var named = Block(5).Add<CullingGroup_Manual>();
        var other = Block(6).Add<CullingGroup_Manual>();
        Area(28)
            .Add(
                new CullingArea_Manual
                {
                    groupsList = [new() { script = named, cullingOptions = CullingOptions.AlwaysHide }],
                }
            );
        Area(20)
            .Add(
                new CullingArea_Manual
                {
                    groupsList = [new() { script = named, cullingOptions = CullingOptions.Show }],
                }
            );
        Eye.Add(
            new CullingCamera_Manual { outsideAllAreas = CullingCameraOption_OutsideAllAreas.ShowAllGroups }
        );
        // At 20 only the showing area holds the eye, and a group that its list doesn't name is
        // hidden. At 24 both areas hold it, and AlwaysHide wins.
        foreach (
            var (eye, namedDrawn, otherDrawn) in new[]
            {
                (20, true, false),
                (24, false, false),
                (90, true, true),
            }
        )
        {
            MoveEye(eye);
            Assert.Equal((eye, namedDrawn, otherDrawn), (eye, IsDrawn(named.Node), IsDrawn(other.Node)));
        }
    }

    [Fact]
    public void An_effect_rests_behind_the_camera_and_goes_when_its_time_is_up()
    {
        var effect = new Node("Effect").With(
            new ParticleEmitter { Rate = 50 },
            new optimizeParticleEmitter { isTimer = true }
        );
        // At 5 the effect is behind the eye and rests; at -5 it is ahead and must emit again
        // before its timer removes the whole node.
        MoveEye(5);
        Assert.False(IsDrawn(effect));
        MoveEye(-5);
        Assert.True(effect.Require<ParticleEmitter>().IsEmitting);
        Run(1);
        Assert.False(effect.IsAlive());
    }
}
