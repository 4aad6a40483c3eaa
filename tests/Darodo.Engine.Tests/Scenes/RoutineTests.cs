/*
 * Tests routines, which are sequences of waits run on behalf of a component. Most start a routine
 * on one owner, run frames and compare a counter that the routine's body raises. The test
 * framework builds a new instance for each test, so owner and counter start afresh.
 */
namespace Darodo.Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    readonly Witness owner;
    int steps;

    public RoutineTests() => owner = new Node("Owner").Add(new Witness("owner", []));

    [Fact]
    public void A_routine_outlives_disabling_but_not_deactivation()
    {
        // The body runs up to its first wait inside this call, so the count is 1 before any frame.
        owner.StartRoutine(Count(() => Wait.Seconds(0)));
        Assert.Equal(1, steps);

        owner.Enabled = false;
        World.RunFrame();
        Assert.Equal(2, steps);

        owner.Node.Active = false;
        // On an inactive node the routine comes back already finished and its body never runs;
        // activating the node later revives neither routine.
        Assert.True(owner.StartRoutine(Count(() => Wait.Frame)).IsDone);
        owner.Node.Active = true;
        World.RunFrame();
        Assert.Equal(2, steps);
    }

    [Fact]
    public void A_step_that_deactivates_its_own_node_still_finishes()
    {
        owner.StartRoutine(Steps());
        World.Run(1);
        Assert.Equal(1, steps);

        IEnumerable<Wait> Steps()
        {
            yield return Wait.Frame;
            // Ends the routine, but the code up to the next yield still runs, so the count reaches
            // 1 and not 2.
            owner.Node.Active = false;
            steps++;
            yield return Wait.Frame;
            steps++;
        }
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void Only_real_seconds_pass_while_paused(bool real, int expected)
    {
        Clock.Scale = 0;
        // Real waits count at 0, 0.5 and 1 s, which makes 3; scaled waits never end at scale 0,
        // which leaves the 1 from the start.
        owner.StartRoutine(Count(() => real ? Wait.RealSeconds(0.5f) : Wait.Seconds(0.5f)));
        World.Run(1);
        Assert.Equal(expected, steps);
    }

    [Fact]
    public void A_routine_goes_on_in_the_frame_in_which_the_awaited_one_ends()
    {
        owner.StartRoutine(Outer());
        World.RunFrame();
        World.RunFrame();
        Assert.Equal(1, steps);

        IEnumerable<Wait> Outer()
        {
            yield return Wait.Frame; // so that the awaited one comes after this one in each frame
            // An empty routine is over at once, so waiting for it must not cost a frame.
            yield return Wait.For(owner.StartRoutine([]));
            yield return Wait.For(owner.StartRoutine([Wait.Frame]));
            steps++;
        }
    }

    [Fact]
    public void A_delayed_call_comes_once_unless_its_node_is_deactivated_first()
    {
        owner.CallAfter(1, () => steps++);
        // The amounts 1, 10 and 100 make the sum tell which calls came. Deactivation drops the
        // second, and the third is refused because the node is inactive.
        owner.CallAfter(2, () => steps += 10);
        World.Run(0.9f);
        Assert.Equal(0, steps);

        World.Run(0.2f);
        owner.Node.Active = false;
        owner.CallAfter(0, () => steps += 100);
        owner.Node.Active = true;
        World.Run(2);
        Assert.Equal(1, steps);
    }

    IEnumerable<Wait> Count(Func<Wait> wait)
    {
        while (true)
        {
            steps++;
            yield return wait();
        }
    }
}
