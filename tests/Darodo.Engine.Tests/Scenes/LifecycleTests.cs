/*
 * Pins down when and in which order components get their callbacks. Witnesses write each callback
 * into one diary, and the tests compare its text after changing nodes or running frames of a
 * chosen length. Reading the diary through the helper empties it, so each comparison covers only
 * what came since the last. Other tests look at scene changes, errors, paused time and
 * allocations.
 */
namespace Darodo.Engine.Tests;

public sealed class LifecycleTests : EngineTest
{
    readonly List<string> diary = [];

    [Fact]
    public void A_scene_is_created_whole_and_then_runs_in_the_order_of_adding()
    {
        Scene.Load(
            new Scene(
                0,
                "Test",
                () =>
                {
                    var (first, second) = (new Node("First"), new Node("Second"));
                    // The second node gets its witness first, which tells two orders apart:
                    // creation and enabling follow the nodes (b, a), while start, step and frame
                    // follow the adding (a, b).
                    second.Add(Witness("a"));
                    first.Add(Witness("b"));
                }
            )
        );

        // Steps are 0.02 s long, so 0.025 s holds exactly one.
        World.RunFrame(0.025f);

        Assert.Equal(
            "b created, a created, b enabled, a enabled, a start, b start, a step, b step, a frame, b frame, a late, b late",
            Told()
        );
    }

    [Fact]
    public void Creation_waits_for_the_node_but_not_for_the_component()
    {
        var node = new Node("Node") { Active = false };
        var witness = node.Add(new Witness("a", diary) { Enabled = false });
        Assert.Equal("", Told());

        // Activating the node creates the component although it is switched off; enabling and
        // start still wait for its own switch.
        node.Active = true;
        World.RunFrame();
        Assert.Equal("a created", Told());

        // No frame runs between these three lines, so the callbacks must come from the setters
        // themselves.
        witness.Enabled = true;
        node.Active = false;
        node.Active = true;
        Assert.Equal("a enabled, a disabled, a enabled", Told());

        // A frame of length zero has no physics step. Start comes once although the component was
        // enabled twice.
        World.RunFrame(0);
        Assert.Equal("a start, a frame, a late", Told());
    }

    [Fact]
    public void A_node_that_hides_itself_when_created_is_never_enabled()
    {
        new Template(() =>
        {
            var node = new Node("Shy");
            // The node is switched off from inside the created callback, before enabling has had
            // its turn.
            return node.With(new Witness("a", diary) { whenCreated = () => node.Active = false });
        }).Instantiate();

        World.RunFrame();

        Assert.Equal("a created", Told());
    }

    [Fact]
    public void A_destroyed_node_finishes_its_frame_and_takes_its_children_along()
    {
        var parent = new Node("Parent");
        var child = parent
            .AddChild("Child")
            .Add(new Witness("a", diary) { eachFrame = () => parent.Destroy() });
        // Throws away the entries for creation and enabling, which adding the witness has just
        // made.
        Told();

        World.RunFrame(0);

        // The parent is destroyed before "a frame" is written, yet the late callback still
        // follows. The last entry shows that the component's own switch stays on through
        // destruction.
        Assert.Equal("a start, a frame, a late, a disabled, a destroyed", Told());
        Assert.False(child.IsAlive());
        Assert.Empty(World.Roots);
    }

    [Fact]
    public void A_throwing_component_is_logged_and_the_others_go_on()
    {
        // The first witness throws before it can note its frame, and it comes before b, so b's
        // entry proves that the loop went on.
        new Node("Node").With(
            new Witness("a", []) { eachFrame = () => throw new InvalidOperationException("boom") },
            Witness("b")
        );

        World.RunFrame();

        Assert.Contains("b frame", diary);
        Assert.Contains("boom", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_template_sleeps_until_it_is_instantiated_and_then_wakes_in_place()
    {
        Vector3 seen = default;
        var inner = new Template(() => new Node("Inner").With(Witness("inner")));
        var outer = new Template(() =>
        {
            var root = new Node("Outer");
            inner.Instantiate(root);
            return root.With(new Witness("outer", diary) { whenCreated = () => seen = root.Position });
        });

        // Asking for the prototype runs the builder, nested template included, without waking a
        // component or adding a root.
        Assert.NotNull(outer.Prototype.GetBelow<Witness>());
        Assert.Empty(diary);
        Assert.Empty(World.Roots);

        var instance = outer.Instantiate(new(1, 2, 3), Quaternion.Identity);

        // The parent comes first although its witness was added after the inner node. The position
        // seen shows that the node is placed before the created callback runs.
        Assert.Equal("outer created, inner created, outer enabled, inner enabled", Told());
        Assert.Equal((new Vector3(1, 2, 3), "Outer(Copy)"), (seen, instance.Name));
    }

    [Fact]
    public void Only_marked_roots_survive_a_scene_change()
    {
        _ = new Node("Kept") { SurvivesSceneChange = true };
        _ = new Node("Dropped");

        Scene.Load(new Scene(3, "Next", () => _ = new Node("New")));
        World.RunFrame();

        Assert.Equal(["Kept", "New"], World.Roots.Select(root => root.Name));
    }

    [Fact]
    public void At_time_scale_zero_frames_go_on_and_steps_stop()
    {
        var witness = new Node("Node").Add(Witness("a"));
        World.Run(1.01f);
        // 1.01 s holds 50 steps of 0.02 s; 51 leaves room for rounding.
        Assert.InRange(diary.Count(line => line == "a step"), 50, 51);

        Told();
        // A frame of 0.1 s would hold five steps, but the first one stops time, so the other four
        // must be dropped.
        witness.eachStep = () => Clock.Scale = 0;
        World.RunFrame(0.1f);
        Assert.Equal("a step, a frame, a late", Told());
        World.RunFrame(1);
        Assert.Equal("a frame, a late", Told());
    }

    [Fact]
    public void An_idle_frame_allocates_nothing()
    {
        var spinner = new Node("Node") { Interpolated = true }.Add<Spinner>();
        spinner.StartRoutine(Enumerable.Repeat(Wait.Frame, int.MaxValue));
        // A first second takes the one-off allocations out of the measurement.
        World.Run(1);

        long before = GC.GetAllocatedBytesForCurrentThread();
        World.Run(1);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// Ties a witness to the shared diary; tests that need a hook call the constructor instead.
    /// </summary>
    Witness Witness(string name) => new(name, diary);

    string Told()
    {
        string told = string.Join(", ", diary);
        diary.Clear();
        return told;
    }

    sealed class Spinner : Component
    {
        /// <summary>
        /// The added 1 keeps the node turning when the axis reads zero, so interpolation has work
        /// in the measured frames.
        /// </summary>
        protected override void OnPhysicsStep() => Node.Turn(Direction.Up, NamedInput.Axis("Throttle") + 1);
    }
}
