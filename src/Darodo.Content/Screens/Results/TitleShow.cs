/*
 * Builds a full-screen title and stores its parts in the given PanelRaceResCom, which is itself
 * attached to the root. The burst, the group of words and the white sheet all start hidden, so
 * nothing shows until they are revealed. The sheet comes last and can cover the words.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The look of a <see cref="PanelRaceResCom"/>.</summary>
public static class TitleShow
{
    public static Node Build(PanelRaceResCom title) =>
        FullScreen(
                "Title show",
                TitleBurst().Hidden().Into(out title.levelUpAnim),
                Group(
                        Words(130).Offset(0, 90).Into(out title.top_text),
                        Words(210).Into(out title.center_text),
                        Words(180)
                            .Tinted(Palette.White, Palette.Amber)
                            .Offset(0, -75)
                            .Into(out title.bottom_text)
                    )
                    .With(ResultPieces.Idle(0.2f))
                    .Hidden()
                    .Into(out title.w_text),
                Dimmer(1)
                    .Tinted(Color.Hex(0xeaf4ff))
                    .With(ResultPieces.Idle(0.2f))
                    .Hidden()
                    .Into(out title.whiteScreen)
            )
            .With(title);

    /// <summary>
    /// The texts start empty, and the limit of 2400 keeps long ones from running on.
    /// </summary>
    static Node Words(int size) => Value("", TextStyle.Banner).FontSize(size).Limited(2400);
}
