/*
 * Builds popups in code and attaches to each the component that runs it. Where that component has
 * fields to fill, it exists first, Into stores the new pieces in them as the tree is built, and
 * With attaches it at the end. Texts and pictures left empty here are for the component to fill.
 */
using static Darodo.Content.Theme;

namespace Darodo.Spare;

/// <summary>The looks of the notices that the races map never opens.</summary>
public static class SpareMapNotices
{
    public static Node EventLocked() =>
        MapPopups.Notice("area_locked", "lock", "map_event_locked").With(new PanelEventLocked());

    public static Node CampaignCards() =>
        MapPopups.Notice("POTENTIAL REWARDS", "gift", "map_lucky_cards").With(new PanelLuckyCardsCampaign());

    /// <summary>
    /// The given lines stand above the button, in the order they are passed; CupItem makes such a
    /// line.
    /// </summary>
    public static Node CupCards(params Node[] lines) =>
        Popup("POTENTIAL REWARDS", [.. lines, ButtonRow(PrimaryButton("ok"))])
            .ClosedByButtons()
            .With(new PanelLuckyCardsCup());

    /// <summary>
    /// The heading and the bar get their content from NoMultiplayerRace when it is enabled.
    /// </summary>
    public static Node OnlineLocked()
    {
        var notice = new NoMultiplayerRace();
        return Popup(
                "area_locked",
                Emblem("globe", Palette.Cyan),
                Heading("").Into(out notice.l_info),
                Bar(Palette.Cyan, 900).Into(out notice.progress),
                ButtonRow(PrimaryButton("ok"))
            )
            .ClosedByButtons()
            .With(notice);
    }

    public static Node Dossier(UpdateCarInfo info)
    {
        // Makes a picture for each car number from 0 up to, but not including, ProOffset, so an
        // index in vIcons is also the car's number. They start hidden. The list must be set before
        // the popup is built, because Group takes it from there.
        info.vIcons =
        [
            .. Enumerable
                .Range(0, EnumHandler.ProOffset)
                .Select(car =>
                    Image(ItemArt.Cars, PictureNames.GetCarSprite((CarIDs)car, true).spriteName, 640, 360)
                        .Hidden()
                ),
        ];
        // The title is made by Popup itself, so its label is fetched by path afterwards. That path
        // has to match the names in the popup's tree.
        return Popup(
                "",
                1600,
                Row(Image(Portraits.Avatars, "", 360, 360).Into(out info.s_avatar), Group(info.vIcons)),
                Paragraph("").Into(out info.l_description),
                ButtonRow(PrimaryButton("ok"))
            )
            .Into("Window/Header/Title", out info.l_name)
            .ClosedByButtons()
            .With(info);
    }

    /// <summary>A line of <see cref="CupCards"/>.</summary>
    public static Node CupItem()
    {
        // Both icons are built into the line, and CupItemPanelData.Init later chooses between
        // them.
        var line = new CupItemPanelData();
        return ListRow(
                1100,
                null,
                Image(ItemArt.Icons, "", 96, 96).Into(out line.t_icon_upgrade),
                Icon("credits", 96).Into(out line.t_icon_premium),
                Value().Into(out line.l_amount),
                Value("", TextStyle.Caption).Into(out line.l_description),
                Spacer(),
                Value().Tinted(Palette.Cyan).Into(out line.l_percent)
            )
            .With(line);
    }
}
