/*
 * Checks small widgets, tweens, timers and text helpers, mostly one to a test. Pieces that need a
 * screen are put below a themed root, and Into hands out the component to be examined. Run lets
 * simulated time pass for what works by frames, while other tests call Update, Advance or OnUpdate
 * themselves to control the exact step.
 */
namespace Darodo.Racing.Tests.Widgets;

public class SmallWidgetTests : GameTest
{
    readonly Node root;

    public SmallWidgetTests() => root = Theme.Root("Root");

    /// <summary>
    /// Without floor, 50.5 keeps its decimal but 150.7 loses it, so larger numbers are cut anyway.
    /// Two billion must come out in full, without an exponent or overflow.
    /// </summary>
    [Theory]
    [InlineData(50.5f, false, false, "<50.5>")]
    [InlineData(50.5f, true, false, "<50>")]
    [InlineData(150.7f, false, false, "<150>")]
    [InlineData(1_500_000, true, true, "<1.5M>")]
    [InlineData(2_000_000_000, true, false, "<2000000000>")]
    public void A_counter_ends_on_its_number(float number, bool floor, bool shorten, string expected)
    {
        root.With(
            Theme
                .Value()
                .With(
                    new TweenText
                    {
                        to = number,
                        floor = floor,
                        shorten = shorten,
                        prefix = "<",
                        suffix = ">",
                    }
                )
                .Into(out Label label)
        );
        // Long enough for the tween to have ended, so the text shows the final number.
        Run(1.1f);
        Assert.Equal(expected, label.Text);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void A_timer_ticks_once_a_frame_and_keeps_the_rest(bool once, int expected)
    {
        int ticks = 0;
        // A frame lasts 2.5 counts. The update before Play adds nothing. The next ticks once and
        // keeps 1.5 counts, and the last makes that 4 and ticks once more, unless the timer plays
        // once and has stopped.
        var timer = new Timer(World.FrameTime / 2.5f, once);
        timer.timerTick += () => ticks++;
        RunFrames();
        timer.Update();
        timer.Play();
        timer.Update();
        Assert.Equal(1.5f * timer.timeToCount, timer.timePassed, 1e-5f);
        timer.Update();
        Assert.Equal(expected, ticks);
    }

    [Theory]
    [InlineData(0, 250, 1)]
    [InlineData(10, 0, 1)]
    [InlineData(10, 12500, 2)]
    public void The_prices_above_zero_are_shown_centred(int premium, int soft, int shown)
    {
        root.With(Theme.Prices().Into(out PriceView view));
        view.SetPrice(premium, soft);
        RunFrames();

        // One sprite is found for each price shown, so a price of zero must leave none active.
        Assert.Equal(shown, view.Node.GetAllBelow<Sprite>().Count);
        Assert.Equal(0, WidgetBounds.OfChildren(view.Node, view.Node)!.Value.Centre.X, 0.01f);
    }

    [Fact]
    public void Corner_colours_go_to_a_widget_and_a_light_goes_out_at_black()
    {
        // The third colour belongs to the bottom left corner, and the top right keeps its default
        // white. For a light it is the fourth that counts: black there switches it off.
        root.With(Theme.Box(10, 10).With(new TweenColorExt { to3 = Color.Red }).Into(out Widget widget));
        var light = new Node("Lamp").With(new TweenColorExt { to4 = Color.Black }).Add<Light>();
        Run(1.1f);

        Assert.Equal((Color.White, Color.Red), (widget.TopRightColor, widget.BottomLeftColor));
        Assert.False(light.Enabled);
    }

    /// <summary>
    /// The length must be a multiple of four, with at most two padding signs and those at the end.
    /// Letters outside the Latin alphabet fail, and null gives false instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("abcd", true)]
    [InlineData("ab+/ab==", true)]
    [InlineData("abc", false)]
    [InlineData("ab=d", false)]
    [InlineData("a===", false)]
    [InlineData("абвг", false)]
    [InlineData(null, false)]
    public void Base64_is_told_from_other_text(string? text, bool expected) =>
        Assert.Equal(expected, text.IsBase64String());

    [Fact]
    public void A_colour_code_rounds_down_and_pads() =>
        Assert.Equal("ff7f00", MyTools.ColorToHex(new Color(1, 0.5f, 0)));

    /// <summary>
    /// The weight runs from 2 at minH to 4 at maxH. A result of 3 for 1000 to 1160 puts the screen
    /// height at 1080: 2 + 2 * 80 / 160. Heights outside the range are clamped, and an empty range
    /// such as 900 to 900 gives 2 without dividing by zero. Two ranges for one material do not
    /// match, so its weight stays 0.
    /// </summary>
    [Theory]
    [InlineData(480, 768, 1, 4)]
    [InlineData(1000, 1160, 1, 3)]
    [InlineData(1200, 1400, 1, 2)]
    [InlineData(900, 900, 1, 2)]
    [InlineData(480, 768, 2, 0)]
    public void Font_materials_follow_the_screen_height_when_their_lists_match(
        int minH,
        int maxH,
        int ranges,
        float weight
    )
    {
        var material = new Material(WidgetShader.Shader);
        MinMaxPair[] pairs = [.. Enumerable.Repeat(new MinMaxPair { min = 2, max = 4 }, ranges)];
        root.Add(
            new FontsInitializer
            {
                materials = [material],
                softnessDatas = pairs,
                delateDatas = pairs,
                minH = minH,
                maxH = maxH,
            }
        );
        Assert.Equal(weight, material.GetFloat("_GlyphWeight"));
    }

    [Fact]
    public void Auto_sized_buttons_line_up_from_their_corner()
    {
        root.With(
            Theme
                .Shape("solid", 1, 100)
                .At(Pivot.BottomRight)
                .With(new AutoSizeButtons())
                .Into(out Sprite first),
            Theme
                .Shape("solid", 1, 100)
                .At(Pivot.BottomRight)
                .With(new AutoSizeButtons { sRelativeButton = first, minWidth = 600 })
                .Into(out Sprite second)
        );
        Run(0.2f);

        Assert.Equal((526, 600), (first.Width, second.Width));
        // The first button keeps 10 from the screen's right edge, and the second ends 20 to the
        // left of the first.
        Assert.Equal(WidgetRoot.VirtualWidth / 2 - 10, first.AreaIn(root).Right, 1f);
        Assert.Equal(first.AreaIn(root).Left - 20, second.AreaIn(root).Right, 1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_themes_sheets_are_translated_and_fit(int language)
    {
        LocalSettings.Set("language", language);
        // Set together with the language, before the sheets are built, so that their texts come
        // out in the language under test.
        Strings.needsUpdate = true;
        foreach (var (_, build) in ThemeSheets.All)
            new Template(build).Instantiate(root);
        Run(0.1f);
        Assert.Empty(WidgetProbe.Problems(root, includeInactive: true));
    }

    [Fact]
    public void A_bar_eases_up_from_empty_and_a_progress_sprite_stays_within_its_ends()
    {
        var bar = Theme.Bar(Color.White).Require<FillBar>();
        bar.Value = 1;
        bar.Node.Add<SetValueToSlider>().SetValue(0.5f);
        Run(0.1f);
        // The bar stood at 1, so easing down to 0.5 would still be above 0.5 here. A value this
        // low shows that it started from empty.
        Assert.InRange(bar.Value, 0.2f, 0.35f);
        Run(1);
        Assert.Equal(0.5f, bar.Value);

        var sprite = new Node("Progress").Add(new Sprite { FillAmount = 0 });
        var progress = sprite.Node.Add<ProgressBar>();
        progress.progress = 1.5f;
        // 1.5 is clamped to 1 both in the property and in the sprite's fill.
        Assert.Equal((1, 1), (progress.progress, sprite.FillAmount));
    }

    [Fact]
    public void Showing_a_piece_again_replays_its_tweens_and_a_follower_fades_with_it()
    {
        var piece = new Node("Piece").With(new Widget());
        var follower = new Node("Follower").Add<Widget>();
        var fade = piece.Add(new AlphaTween { From = 0, To = 1 });
        var growth = piece.Add(new ScaleTween { From = Vector3.One, To = new(3) });
        piece.Add(new TweensResetter { ta_tweener = fade, ts_tweener = growth });
        follower.Node.Add(new SyncAlpha { source = fade, target = follower });
        // Lets both tweens finish first, so that the values read later can only come from a
        // replay.
        Run(2);

        piece.Active = false;
        piece.Active = true;
        Run(0.5f);

        // Halfway through, the scale is between 1 and 3 and the alpha between 0 and 1. The
        // follower is no child of the piece, so its alpha has to be copied.
        Assert.Equal(2, piece.LocalScale.X, 0.05f);
        Assert.Equal(0.5f, follower.Alpha, 0.05f);
    }

    [Fact]
    public void A_tween_can_take_its_ends_from_its_target()
    {
        var sprite = new Node("Piece").Add(new Sprite { Size = new(10, 20), FillAmount = 0.2f });
        var size = sprite.Node.Add(new TweenSize { to = new(15, 41) });
        var fill = sprite.Node.Add(new TweenSpriteFill { from = 1 });
        // The size now starts at 10 by 20 and the fill ends at 0.2. Halfway the size is 12.5 by
        // 30.5, which comes out as 12 by 30, and the fill is (1 + 0.2) / 2 = 0.6.
        size.SetStartToCurrentValue();
        fill.SetEndToCurrentValue();
        size.OnUpdate(0.5f, false);
        fill.OnUpdate(0.5f, false);
        Assert.Equal(new(12, 30), sprite.Size);
        Assert.Equal(0.6f, sprite.FillAmount, 1e-5f);
    }

    [Fact]
    public void A_corner_tween_remembers_all_four_corners_and_reads_black_without_a_target()
    {
        var widget = new Node("Piece").Add<Widget>();
        // Disabled so that it does not run by itself and the calls below alone change the colours.
        var tween = widget.Node.Add(new TweenColorExt { Enabled = false });
        (tween.color, tween.value2, tween.value3, tween.value4) = (
            Color.Red,
            Color.Green,
            Color.Blue,
            Color.Cyan
        );
        tween.SetStartToCurrentValue();
        // Overwrites the widget with the white ends, so the colours read back afterwards must come
        // from the remembered start.
        tween.SetCurrentValueToEnd();
        Assert.Equal(Color.White, widget.BottomLeftColor);
        tween.SetCurrentValueToStart();
        tween.SetEndToCurrentValue();
        Assert.Equal(
            [Color.Red, Color.Green, Color.Blue, Color.Cyan],
            [tween.to, tween.to2, tween.to3, tween.to4]
        );
        Assert.Equal(Color.Black, new Node("Empty").Add<TweenColorExt>().color);
    }

    /// <summary>
    /// With no duration the widget is blue at once and the tween is off. With one second, half of
    /// the red is left after 0.5.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0.5f)]
    public void A_begun_colour_tween_starts_from_the_present_colour_or_jumps_to_its_end(
        float duration,
        float red
    )
    {
        var widget = new Node("Piece").Add(new Widget { Color = Color.Red });
        var tween = TweenColorExt.Begin(widget.Node, duration, Color.Blue);
        Assert.Equal(duration > 0, tween.Enabled);
        Run(0.5f);
        Assert.Equal(red, widget.Color.R, 0.03f);
        Assert.Equal(0, widget.Color.G);
    }

    [Fact]
    public void A_stopped_timer_keeps_its_time_until_it_is_reset()
    {
        var timer = new Timer(1, tPlayOnce: true);
        timer.Play();
        timer.Advance(0.75f);
        timer.Stop();
        timer.Advance(5);
        Assert.Equal(0.75f, timer.timePassed);
        // Without the reset the next 0.75 would make 1.5 and end the timer. From zero it is still
        // running, and the last 0.25 reaches exactly one second and stops it.
        timer.Reset();
        timer.Play();
        timer.Advance(0.75f);
        Assert.True(timer.IsRunning());
        timer.Advance(0.25f);
        Assert.False(timer.IsRunning());
    }
}
