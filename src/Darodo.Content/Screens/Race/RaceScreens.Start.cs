/*
 * Builds two parts of the race HUD as node trees: the band shown before a start and the numbers
 * that count it down. Each builder creates the component that will run its piece, then fills that
 * component's fields with nodes and tweens while the tree is composed. The tweens start switched
 * off, and the card, the numbers and their backdrop start hidden, so building plays nothing.
 * IntroCard also leaves its objects in the shared HudParts, while Countdown keeps to its own
 * StartRaceCounter2.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

// The intro card and the countdown.
public static partial class RaceScreens
{
    static Node IntroCard(HudParts parts)
    {
        const int Left = -640;
        var card = parts.Hud.preraceAnimation = new PreRaceAnimation
        {
            c_easy = Palette.Green,
            c_medium = Palette.Cyan,
            c_hard = Palette.Amber,
            c_extreme = Palette.Red,
        };
        Node[] circles =
        [
            Circle("ring_thin", 340, Palette.Cyan, 1),
            Circle("ring", 400, Palette.Amber, 0.3f),
            Circle("ring_thin", 440, Palette.White, 0.6f),
        ];
        var comb1 = Comb(Left + 40, 224, Palette.Amber);
        var comb2 = Comb(Left + 1300, -224, Palette.Cyan);
        (card.tweens_alpha_circles, card.tweens_scale_circles) = Appearing(circles, 0.4f);
        (card.tweens_alpha_comb1, card.tweens_scale_comb1) = Appearing(comb1, 0);
        (card.tweens_alpha_comb2, card.tweens_scale_comb2) = Appearing(comb2, 0);
        card.tweens_rot_circles = Array.ConvertAll(
            circles,
            circle => circle.Add(new RotationTween { Enabled = false })
        );
        // 190 is half of the band's height of 380, so the rails lie on its upper and lower edges;
        // change them together.
        Node[] lines = [Rail(190), Rail(-190)];
        Node[] texts =
        [
            Digits("", 140).Aligned(Pivot.Left).Limited(1300).Offset(Left, 70).Into(out card.l_mode),
            Group(
                    Shape("slant_sheen", 420, 80).Into(out card.s_difficulty_bg),
                    Value().FontSize(46).Tinted(Palette.Ink).Limited(340).Into(out card.l_difficulty)
                )
                .Offset(Left + 1560, 70),
            Value("", TextStyle.Body with { Size = 52 })
                .Aligned(Pivot.Left)
                .Wrapped(1750)
                .Offset(Left, -84)
                .Into(out card.l_description),
        ];
        card.tweens_alpha_lines = Array.ConvertAll(lines, line => line.Add(Fade(0, 1, 1)));
        card.tweens_alpha_texts = Array.ConvertAll(texts, text => text.Add(Fade(0, 1, 1)));
        // Only these four modes get an emblem, so a lookup for another type finds no entry.
        // ToDictionary throws on a repeated key, so the roster may hold one row at most for each
        // of the four.
        card.modeEmblems = ModeRoster
            .Rows.Where(mode =>
                mode.Type is RaceType.Race or RaceType.TimeTravel or RaceType.Survival or RaceType.Duel
            )
            .ToDictionary(mode => mode.Type, mode => Icon(mode.Icon, 200).Hidden().Add(Fade(0, 1, 0.6f)));
        var band = Shape("solid", WidgetRoot.DesignWidth + 2, 380)
            .Tinted(Palette.Ink)
            .With(card.ta_bg = Fade(0, 0.78f, 0.3f));
        // The emblems lie hidden on one spot inside the circles and would overlap if shown
        // together. The dictionary holds their fades, hence the way back through Node.
        var emblem = Group([.. circles, .. card.modeEmblems.Values.Select(fade => fade.Node)])
            .Offset(Left - 310, 0);
        // This fade runs from 1 to 0, so it takes the card away, and its end is reported to
        // FadeFinished. It has to be assigned before With puts it on the card's node below.
        var elements = parts.Elements;
        (elements.ta_prestart = Fade(1, 0, 0.2f)).Finished.Add(elements.FadeFinished);
        return elements.prestart = Group([band, .. lines, .. comb1, .. comb2, emblem, .. texts])
            .With(card, elements.ta_prestart)
            .Offset(0, -400)
            .Named("Intro card")
            .Hidden();

        static (AlphaTween[], ScaleTween[]) Appearing(Node[] pieces, float scale) =>
            (
                Array.ConvertAll(pieces, piece => piece.Add(Fade(0, 1, 1))),
                Array.ConvertAll(pieces, piece => piece.Add(Zoom(scale, 1, 1)))
            );

        static Node Rail(int y) =>
            Shape("fade_sides", WidgetRoot.DesignWidth, 5).Tinted(Palette.Cyan).Offset(0, y);

        static Node Circle(string sprite, int size, Color color, float share) =>
            Shape(sprite, size, size).Tinted(color).Filled(SpriteMode.FillRadial, share);

        static Node[] Comb(int x, int y, Color color) =>
            [
                .. Enumerable
                    .Range(0, 10)
                    .Select(i => Shape("slant", 36, 30).Tinted(color).Offset(x + 44 * i, y)),
            ];
    }

    static Node Countdown()
    {
        const float Shown = 1.6f;
        var counter = new StartRaceCounter2();
        // The index is the digit: seconds[2] is the 2, and seconds[0] is the closing word. The
        // loop below relies on this order too.
        Node[] numbers =
        [
            Word("hud_go", 280, Palette.Green),
            Digits("1", 320, Palette.Amber),
            Digits("2", 320),
            Digits("3", 320),
        ];
        foreach (var number in numbers)
            number
                .With(Glimpse(number == numbers[0] ? 1 : Shown, counter.SecondFinished), Zoom(1.7f, 1, 0.2f))
                .Hidden();
        counter.seconds = Array.ConvertAll(numbers, number => number.Require<Widget>());
        // The 0.7 is on the inner shape and the fade on the group around it, so a finished fade
        // leaves the backdrop at 0.7 rather than 1.
        return Group([
                Group(Shape("fade_sides", 1700, 370).Tinted(Palette.Ink).Faded(0.7f))
                    .With(Fade(0, 1, 0.1f))
                    .Hidden()
                    .Into(out counter.bg),
                Line(185, inverted: false).Into(out counter.topLine),
                Line(-185, inverted: true).Into(out counter.botLine),
                .. numbers,
            ])
            .With(counter)
            .Offset(0, 330)
            .Named("Countdown");

        // Needs no Hidden, for a fill of 0 draws nothing. Inverting the lower line makes the two
        // fill from opposite ends.
        static Node Line(int y, bool inverted) =>
            Shape("fade_sides", 1700, 10)
                .Tinted(Palette.Amber)
                .Filled(SpriteMode.FillHorizontal, 0)
                .Set<Sprite>(line => line.InvertsFill = inverted)
                .With(Fade(1, 0, 1))
                .Offset(0, y);
    }
}
