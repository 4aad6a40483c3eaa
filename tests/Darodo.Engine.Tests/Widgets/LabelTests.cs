/*
 * Checks how a Label measures, colours, breaks and translates its text. Most checks set properties
 * and read Width or Layout straight away, without running a frame, so they rely on the label
 * laying itself out again when it is read. Only the test that asks WidgetProbe for problems places
 * its label under the root. Words stands in as a translator whose language can be switched.
 */
namespace Darodo.Engine.Tests;

public class LabelTests : WidgetTest
{
    [Fact]
    public void The_width_follows_the_text_at_once_and_markup_takes_no_room()
    {
        var label = new Label { Text = "Топливо" };
        int plain = label.Width;
        label.Text = "Топливо 10/10";
        Assert.True(label.Width > plain);

        // Colours nest: a six-digit code opens one and [-] returns to the one before. So "в" falls
        // back from green to red, and "о" to no colour at all.
        label.Text = "[ff0000]То[00ff00]пли[-]в[-]о";
        Assert.Equal(plain, label.Width);
        Assert.Equal(
            [Color.Red, Color.Red, Color.Green, Color.Green, Color.Green, Color.Red, null],
            label.Layout.Letters.ToArray().Select(letter => letter.Color)
        );

        // Brackets that hold no valid code are ordinary text and stay visible.
        label.Text = "[x] [12345] [";
        Assert.Equal(label.Text, label.Layout.PlainText);
    }

    /// <summary>
    /// The box is 280 by 100. Without wrapping a long text shrinks, and it is reported if it still
    /// does not fit; with wrapping even a path without spaces is broken in two.
    /// </summary>
    [Theory]
    [InlineData("Go", false, 1, false, false)]
    [InlineData("Start the next race", false, 1, true, false)]
    [InlineData("Start the next race", true, 2, false, false)]
    [InlineData("/home/games/saves/first", true, 2, false, false)]
    [InlineData("Start the next race of the second season right now", false, 1, true, true)]
    public void Text_wraps_or_shrinks_into_its_box_or_is_reported(
        string text,
        bool wraps,
        int lines,
        bool shrunk,
        bool overflows
    )
    {
        var label = new Label
        {
            Text = text,
            Wraps = wraps,
            HugsWidth = false,
            HugsHeight = false,
            Size = new(280, 100),
        };
        Place("Label", label);

        Assert.Equal((lines, shrunk), (label.Layout.Lines.Length, label.Layout.FontSize < label.FontSize));
        Assert.Equal(overflows, WidgetProbe.Problems().Any());
    }

    [Theory]
    [InlineData("AV", true)]
    [InlineData(":V", true)] // a colon raised to suit the capital would not be
    [InlineData("ГА", true)]
    [InlineData("HH", false)]
    [InlineData("74", false)]
    public void Letters_that_nest_are_drawn_closer_but_digits_never(string pair, bool closer)
    {
        static int Width(string text) => new Label { Text = text, FontSize = 200 }.Width;

        // The room saved is the sum of the two single widths less the width of the pair. Widths
        // are whole numbers, so pairs that do not nest are allowed up to 2 for rounding.
        int saved = Width(pair[..1]) + Width(pair[1..]) - Width(pair);

        Assert.InRange(saved, closer ? 5 : 0, closer ? 40 : 2);
    }

    [Theory]
    [InlineData(Pivot.Centre, 3)]
    [InlineData(Pivot.Left, 1)]
    public void Centred_text_wraps_into_even_lines(Pivot alignment, int wordsOnLastLine)
    {
        var label = new Label
        {
            Text = "go go go go go go",
            Wraps = true,
            Alignment = alignment,
        };
        // Ten units less than the full line forces a second one. Filling lines greedily gives 5
        // and 1 words, evening them out gives 3 and 3.
        label.MaxWidth = label.Width - 10;

        var last = label.Layout.Lines[1];

        Assert.Equal(wordsOnLastLine, label.Text[last.Start..last.End].Split(' ').Length);
    }

    [Fact]
    public void No_line_begins_with_a_dash()
    {
        var label = new Label
        {
            Text = "Победа близко",
            Wraps = true,
            Alignment = Pivot.Left,
        };
        // The first two words fit with 5 to spare, but the dash does not. It would open the second
        // line, so "близко" moves down with it. Left alignment matters here, as centred text is
        // evened out anyway.
        label.MaxWidth = label.Width + 5;
        label.Text = "Победа близко — да";

        Assert.Equal(
            ["Победа", "близко — да"],
            label.Layout.Lines.ToArray().Select(line => label.Text[line.Start..line.End])
        );
    }

    [Fact]
    public void A_key_follows_the_language_until_code_sets_a_text()
    {
        var words = new Words();
        var label = new Label { Translator = words, Key = "yes" };
        Assert.Equal("YES", label.Text);
        words.Language = 1;
        Assert.Equal(("ДА", false), (label.Text, WidgetProbe.ShowsRawKey(label)));

        // Setting a text cuts the tie to the key, so the change of language below has no effect.
        label.Text = "42";
        words.Language = 0;
        Assert.Equal("42", label.Text);

        label.Key = "missing";
        Assert.True(WidgetProbe.ShowsRawKey(label));
        label.Text = "5 _kmph";
        Assert.True(WidgetProbe.ShowsRawKey(label));
    }

    sealed class Words : ITranslator
    {
        public int Language { get; set; }

        /// <summary>
        /// An unknown key comes back unchanged, which is how a missing translation ends up on the
        /// label.
        /// </summary>
        public string Translate(string key) =>
            key != "yes" ? key
            : Language == 0 ? "YES"
            : "ДА";
    }
}
