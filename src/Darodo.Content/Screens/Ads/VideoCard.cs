/*
 * Registers a builder for a full-screen card under a template name, handing over the Build method
 * rather than a finished node. The card carries no component of its own here, so its bar stays as
 * built until the code that shows the card moves it.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>What plays in place of a video while no ad service is connected. Whoever shows it fills its bar.</summary>
static class VideoCard
{
    const int InFrontOfEveryScene = 30;

    public static void Register() => Assets.RegisterTemplate("Ads/VideoCard", Build);

    /// <summary>
    /// The rays, glow and emblem share one centre 250 above the middle, and the text column sits
    /// 250 below it, so move the three pieces of art together.
    /// </summary>
    static Node Build() =>
        Root("Video", InFrontOfEveryScene)
            .With(
                FullScreen(
                    "Video card",
                    Dimmer(1),
                    Backdrop(),
                    Rays(Palette.Cyan, 1500).Faded(0.22f).Offset(0, 250),
                    Glow(Palette.Cyan, 900).Faded(0.35f).Offset(0, 250),
                    Emblem("video", Palette.Cyan, 440).Offset(0, 250),
                    Column(
                            Title("video_none_connected"),
                            Paragraph("video_reward_follows", 1800),
                            Bar(Palette.Amber, 1200, 40)
                        )
                        .Gap(44)
                        .Offset(0, -250)
                )
            );
}
