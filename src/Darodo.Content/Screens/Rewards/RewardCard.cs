/*
 * Builds a simple reward card whose labels and selection frame are stored in a CardInfo.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The look of a <see cref="CardInfo"/>.</summary>
public static class RewardCard
{
    public const int Width = 420;
    public const int Height = 580;

    // TODO(results): the real card.
    public static Template Template { get; } =
        new(() =>
        {
            // Made anew on each build, so that no two cards share labels. The card shows the same
            // upgrade icon for every reward, and a click has no handler here.
            var card = new CardInfo();
            return Card(
                    Width,
                    Height,
                    Palette.Cyan,
                    Value().FontSize(38).Tinted(Palette.Amber).Into(out card.l_orange_header),
                    Icon("upgrade", 200),
                    Value().Into(out card.l_title),
                    Value().Into(out card.l_rarity),
                    Value().Into(out card.l_price),
                    SelectionFrame().Hidden().Into(out card.selection)
                )
                .Clickable()
                .With(card);
        });
}
