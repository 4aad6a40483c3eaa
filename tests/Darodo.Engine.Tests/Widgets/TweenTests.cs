/*
 * Checks the timing of tweens and of the title clips built from them. Fade puts an AlphaTween on a
 * fresh widget; by default it runs from 0 to 1 in one second, so Value can be read as elapsed
 * time. World.Run advances that time even with the game clock stopped. Finished and Completed
 * handlers record the ends, and some start the next move from within the call.
 */
namespace Darodo.Engine.Tests;

public class TweenTests : WidgetTest
{
    AlphaTween Fade(AlphaTween tween) => Place("Fading", new Widget()).Add(tween);

    [Fact]
    public void A_tween_turns_round_where_it_is_and_reports_both_ends_while_the_game_is_paused()
    {
        Clock.Scale = 0;
        List<float> ends = [];
        var tween = Fade(new());
        tween.Finished.Add(() => ends.Add(tween.Value));

        World.Run(0.5f);
        // It turns at 0.5 and does not jump to an end first, so a quarter of a second later it
        // stands at 0.25.
        tween.PlayBack();
        World.Run(0.25f);
        Assert.Equal(0.25f, tween.Value, 0.01f);

        World.Run(0.5f);
        Assert.False(tween.Enabled);
        tween.PlayForward();
        World.Run(2);
        Assert.Equal([0, 1], ends);
    }

    [Fact]
    public void A_reset_shows_at_once_and_the_delay_is_waited_again()
    {
        var tween = Fade(new() { From = 0.2f, Delay = 0.5f });
        World.Run(2);

        tween.ResetToStart();
        Assert.Equal((0.2f, false), (tween.Value, tween.Enabled));
        // The tween switched itself off when it ended, and a reset does not start it again.
        tween.Enabled = true;
        World.Run(0.45f);
        Assert.Equal(0.2f, tween.Value);
        World.Run(0.55f);
        // One second has passed since the reset, half of it delay. Half of the way from 0.2 to 1
        // is 0.6.
        Assert.Equal(0.6f, tween.Value, 0.01f);
    }

    [Theory]
    [InlineData(TweenStyle.Once, 1)]
    [InlineData(TweenStyle.Loop, 0.25f)]
    [InlineData(TweenStyle.PingPong, 0.75f)]
    public void The_style_decides_what_follows_the_end(TweenStyle style, float expected)
    {
        var tween = Fade(new() { Style = style });
        // A quarter of a second past the end, Once stays at 1, Loop has begun again at 0.25, and
        // PingPong is on its way back at 0.75.
        World.Run(1.25f);
        Assert.Equal(expected, tween.Value, 0.01f);
    }

    [Fact]
    public void A_callback_may_restart_the_tween_and_only_a_last_end_at_zero_deactivates()
    {
        int laterCalls = 0;
        var tween = Fade(new() { DeactivatesAtZero = true });
        tween.Finished.AddOnce(() =>
        {
            // A handler added during the call must wait for the next end, so laterCalls is still 0
            // after the first.
            tween.Finished.Add(() => laterCalls++);
            tween.PlayBack();
        });

        // Standing at zero at the start must not deactivate the node; only arriving there does.
        tween.ResetToStart();
        World.Run(1.5f);
        Assert.Equal((true, 0), (tween.Node.Active, laterCalls));
        World.Run(1);
        Assert.Equal((false, 1), (tween.Node.Active, laterCalls));
    }

    [Fact]
    public void A_title_animation_plays_what_its_completion_queues()
    {
        var node = Place("Title", new Widget());
        var title = node.Add<TitleAnimation>();
        title.AddClip("In", node.Add(new AlphaTween { Delay = 0.25f, Duration = 0.5f }));
        title.AddClip("Out", node.Add(new AlphaTween { From = 1, To = 0 }));
        int completions = 0;
        title.Completed += () =>
        {
            // Both clips raise Completed, so only the first may queue, or "Out" would repeat
            // forever.
            if (completions++ == 0)
                title.Queue("Out");
        };

        title.Play("In");
        Assert.Equal((0.75f, 0), (title.LengthOf("In"), node.Require<Widget>().Alpha));
        World.Run(1.25f);
        // "In" takes 0.25 + 0.5 = 0.75 seconds, which leaves 0.5 for "Out", now halfway from 1 to
        // 0.
        Assert.Equal(0.5f, node.Require<Widget>().Alpha, 0.03f);
        World.Run(1);
        Assert.Equal((2, null), (completions, title.Playing));
    }
}
