/*
 * Builds the full-screen panel for opening a crate and connects it to an OpenCratePanel and a
 * CrateAnimation. Crates and Light create the moving parts with their tweens disabled, and the
 * tweens end up in three groups on the animation: landing, shaking and bursting. The open button
 * calls the animation, while taps on the backdrop or the cards go to the panel. Nothing plays by
 * itself: the panel starts hidden and other code enables the tweens.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The panel on which a crate lands, shakes, bursts open and leaves its cards.</summary>
static class CrateOpening
{
    const int CrateWidth = 1000;
    /// <summary>
    /// Must stay above 1, because Spark divides by Sparks - 1.
    /// </summary>
    const int Sparks = 28;

    public static Node Build(OpenCratePanel panel, CrateAnimation show)
    {
        show.panel = panel;
        panel.cardPrefab = RewardCard.Prize;
        // Starts disabled, so keys do nothing until it is switched on. It then calls the same
        // OnClick as a tap.
        panel.padAnyKey = new() { Enabled = false, callbacks = [panel.OnClick] };
        // Crates and Light add to this list while the tree is built, and it is copied to
        // show.bursting after both have run. An earlier copy would miss tweens: 4 for the lids, 1
        // for the beams and 2 for each of 28 sparks make 61.
        List<Tween> bursting = [];
        var cards = ShopArt.CardRow(WidgetRoot.DesignWidth, 900, out panel.card_scroll, out panel.scrollView);
        // The card row lies over the backdrop, so it gets its own handler for taps that land on
        // it.
        panel.scrollView.Node.OnClick(panel.OnClick).Add(new MoveToVisible { margin = 80 });
        return FullScreen(
                "Crate opening",
                Backdrop().OnClick(panel.OnClick),
                Rays(Palette.Steel, 3000).Faded(0.4f),
                Rays(Palette.Amber, 2300).Faded(0.4f).FadesIn(0.5f).Into(out show.underCrate).Hidden(),
                Crates(show, bursting),
                Light(bursting).Offset(0, 110).Into(out show.starOverCrate).Hidden(),
                FullScreen(
                        "Open",
                        PrimaryButton("open", show.OpenCrate)
                            .Size(620, 150)
                            .Offset(0, -590)
                            .Pulsing()
                            .PressedBy(ButtonKeys.Accept)
                    )
                    .OnClick(show.OpenCrate)
                    .Into(out show.openCrateButton)
                    .Hidden(),
                Shape("vignette", WidgetRoot.DesignWidth + 2, WidgetRoot.DesignHeight + 2)
                    .Tinted(Palette.Ink)
                    .Faded(0.6f),
                cards
                    .With(
                        ResultPieces.Banner(
                            Palette.Amber,
                            Icon("gift", 120),
                            ResultPieces.Headline("results_your_reward", Palette.Amber)
                        )
                    )
                    .Hidden(),
                Heading("tut_tap_screen_to_collect")
                    .Offset(0, -600)
                    .Blinking()
                    .Into(out panel.l_tap)
                    .Into(out panel.tap_tip_obj)
                    .Hidden(),
                Flash(show)
            )
            .With(panel, show, panel.padAnyKey)
            .Set<CrateAnimation>(_ => show.bursting = [.. bursting])
            .OnLayer(PopupDepth)
            .Hidden();
    }

    static Node Crates(CrateAnimation show, List<Tween> bursting)
    {
        // Both crates sit in one group, so the shake and the fall move whichever is shown.
        var shaken = Group(Crate(false).Into(out show.classicCrate), Crate(true).Into(out show.premiumCrate));
        // The swings grow from 0.3 to the full 7 degrees and the curve ends at 0, so the crate is
        // left upright. The squash is deepest at 0.55, 1.1 wide and 0.86 high; the -0.8 after it
        // stretches the crate to 0.92 by 1.112 before it settles.
        show.shaking =
        [
            Idle(
                shaken,
                new RotationTween
                {
                    To = new(0, 0, 7),
                    Curve = Curve.Lines(
                        (0, 0),
                        (0.12f, 0.3f),
                        (0.28f, -0.45f),
                        (0.44f, 0.6f),
                        (0.6f, -0.8f),
                        (0.76f, 1),
                        (0.9f, -1),
                        (1, 0)
                    ),
                },
                0.38f
            ),
            Idle(
                shaken,
                new ScaleTween
                {
                    From = Vector3.One,
                    To = new(1.1f, 0.86f, 1),
                    Curve = Curve.Smooth((0, 0), (0.55f, 1), (0.72f, -0.8f), (1, 0)),
                },
                0.65f
            ),
        ];
        // A second group around the shaken one keeps the fall and fade apart from the turning and
        // squashing.
        var dropped = Group(shaken).Into(out show.crate);
        // The crate touches down at y 30 when the curve first reaches 1, after 0.52 × 0.55 = 0.29
        // seconds. The dip to 0.92 is the rebound, to 1100 - 0.92 × 1070, about 116, and the crate
        // rests again from 0.9 on.
        show.landing =
        [
            Idle(dropped, new AlphaTween(), 0.15f),
            Idle(
                dropped,
                new PositionTween
                {
                    From = new(0, 1100, 0),
                    To = new(0, 30, 0),
                    Curve = Curve.Lines(
                        (0, 0),
                        (0.2f, 0.18f),
                        (0.38f, 0.55f),
                        (0.52f, 1),
                        (0.66f, 0.93f),
                        (0.76f, 0.92f),
                        (0.9f, 1),
                        (1, 1)
                    ),
                },
                0.55f
            ),
        ];
        return dropped;

        Node Crate(bool premium)
        {
            var crate = ShopArt.Crate(premium, CrateWidth);
            // ShopArt.Crate has to contain a child named "Lid". Both crates' lids go into the same
            // list, so playing it opens either crate.
            var lid = crate.Child("Lid")!;
            bursting.Add(Idle(lid, new PositionTween { To = new(-420, 900, 0), Curve = Curve.EaseOut }, 1));
            bursting.Add(Idle(lid, new RotationTween { To = new(0, 0, 50), Curve = Curve.EaseOut }, 1));
            return crate;
        }
    }

    static Node Light(List<Tween> bursting)
    {
        var beams = Group(
            Rays(Palette.White, 2600),
            Glow(Palette.Amber, 1500).Faded(0.8f),
            Glow(Palette.White, 800)
        );
        bursting.Add(
            Idle(
                beams,
                new ScaleTween
                {
                    From = Vector3.Zero,
                    To = new(1.3f),
                    Curve = Curve.EaseOut,
                },
                0.9f
            )
        );
        // Spreading the sparks runs Spark for each at once, so their tweens are in the list before
        // Build copies it.
        return Box(0, 0, [beams, .. Enumerable.Range(0, Sparks).Select(Spark)]);

        // A fountain: the sparks fan out upwards, at reaches and sizes that do not repeat in step.
        Node Spark(int i)
        {
            // The fan runs from -14.4 degrees for spark 0 to 194.4 for spark 27, so its ends dip a
            // little below the horizontal.
            float angle = MathF.PI * (-0.08f + 1.16f * i / (Sparks - 1));
            var spark = Icon("sparkle", 60 + i * 37 % 110).Tinted(Palette.White, Palette.Amber);
            // Reaches run from 380 to at most 899, and the width is stretched by 1.5. Spark 0 ends
            // near (552, -95); spark 3 has reach 380 + 519 = 899.
            var end = new Vector3(MathF.Cos(angle) * 1.5f, MathF.Sin(angle), 0) * (380 + i * 173 % 520);
            bursting.Add(Idle(spark, new PositionTween { To = end, Curve = Curve.EaseOut }, 0.9f));
            bursting.Add(Idle(spark, new RotationTween { To = new(0, 0, i % 2 == 0 ? 170 : -170) }, 0.9f));
            return spark;
        }
    }

    /// <summary>
    /// Played forwards, the curve stays at 0 for 0.55 seconds and climbs to 1 in the remaining
    /// 0.45. The sheet sits 10 layers above the panel to cover all of it.
    /// </summary>
    static Node Flash(CrateAnimation show) =>
        Shape("solid", WidgetRoot.DesignWidth + 2, WidgetRoot.DesignHeight + 2)
            .With(
                show.whiteScreen = new()
                {
                    Duration = 1,
                    Curve = Curve.Lines((0, 0), (0.55f, 0), (1, 1)),
                    DeactivatesAtZero = true,
                    Enabled = false,
                }
            )
            .OnLayer(PopupDepth + 10)
            .Hidden();

    /// <summary>
    /// Overwrites any duration set by the caller, and disables the tween before adding it so that
    /// it cannot start with the node.
    /// </summary>
    static Tween Idle(Node node, Tween tween, float seconds)
    {
        tween.Duration = seconds;
        tween.Enabled = false;
        return node.Add(tween);
    }
}
