/*
 * Lays out the popup of the PopupFinder component and hands it the containers, labels and
 * templates it needs to fill the popup later. The card and the list of places start empty: the
 * finder gets RewardCard.Template for the one and Place for the rows of the other. The finder is
 * attached to the popup together with a CamDeactivator.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The item finder: the item's card on the left, its description and the places to win it on the right.</summary>
static class FinderPopup
{
    const int ListWidth = 1160;

    public static void Add(MenuScene menu)
    {
        var finder = menu.The<PopupFinder>();
        finder.cardPrefab = RewardCard.Template;
        finder.button_prefab = new(Place);
        // The list and the "nowhere" note lie in the same group, so they occupy the same space.
        // Neither is hidden here, which leaves the choice between them to the finder.
        var popup = Popup(
            "_title_finder_material",
            1860,
            Row(
                    Column(
                        Box(RewardCard.Width, RewardCard.Height).Into(out finder.cardParent),
                        Value("", TextStyle.Caption).Tinted(Palette.Cyan).Into(out finder.l_available)
                    ),
                    Column(
                            Value().Limited(ListWidth).Into(out finder.l_info_title),
                            Paragraph("", ListWidth).FontSize(40).Aligned(Pivot.Left).Into(out finder.l_info),
                            SectionHeading("finder_places"),
                            Group(
                                Scroller(
                                    Axis.Vertical,
                                    ListWidth,
                                    430,
                                    new Node("Grid").Into(out finder.buttons_container)
                                ),
                                Note("finder_nowhere", ListWidth).Into(out finder.t_nowhere)
                            )
                        )
                        .Aligned(Pivot.Left)
                        .Gap(16)
                )
                .Gap(64)
        );
        // Popup builds the title label itself, so it is fetched by its path in the tree. Renaming
        // a node along that path breaks the lookup.
        menu.AddPopup(
            popup.Closable().Named("Item finder").Into("Window/Header/Title", out finder.l_title),
            finder,
            new CamDeactivator()
        );
    }

    /// <summary>
    /// Makes one row per call. The timer with its clock and the arrow with its "not now" text are
    /// separate references on the row's component, so each can be switched by itself.
    /// </summary>
    static Node Place()
    {
        // The switcher is created along with the row's component, but both have to be attached to
        // the row below, as holding a reference doesn't put it in the tree.
        var place = new ButtonMatFinder { switcher = new() };
        return ListRow(
                ListWidth,
                place.Clicked,
                Value("", TextStyle.Caption)
                    .Tinted(Palette.White)
                    .Aligned(Pivot.Left)
                    .Grow()
                    .Into(out place.l_caption),
                Value("", TextStyle.Caption).FontSize(34).Tinted(Palette.Cyan).Into(out place.l_where),
                Icon("clock", 40).Tinted(Palette.Muted).Into(out place.s_time),
                Value("", TextStyle.Small).Into(out place.l_timer),
                Icon("forward", 48).Tinted(Palette.Amber).Into(out place.s_arrows),
                Text("finder_not_now", TextStyle.Small).Into(out place.s_arrows_dis)
            )
            .Tall(78)
            .With(place, place.switcher);
    }
}
