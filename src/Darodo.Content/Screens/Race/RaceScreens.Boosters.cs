/*
 * Builds the booster layer of the race screen: the card with its cover and start button, the
 * curator, and the shop panel with its popups. Boosters fills the fields of hud and passes the
 * footer label on to BoosterPanel. That method creates the shop and buy components and shares them
 * with the popup builders, so that all of them work on the same objects.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

// The booster card on the grid, and the panel behind it.
public static partial class RaceScreens
{
    const int BoosterLayer = 30;

    static Node Boosters(guicontrollers hud)
    {
        const int CardX = 900;
        hud.cardPrefab = RewardCard.Template;
        hud.blackWall = Dimmer(0.35f).Hidden();
        // Comes before the panel, which needs the l_footer label that is created here.
        hud.boostersFooter = Group(
                Shape("solid", WidgetRoot.DesignWidth + 2, 130).Tinted(Palette.Ink).Faded(0.85f),
                Value("", TextStyle.Body).Limited(2500).Into(out hud.l_footer)
            )
            .At(Pivot.Bottom)
            .Hidden();
        var panel = BoosterPanel(hud.l_footer);
        // The heading and the button are placed from the card's upper and lower edges, so they
        // follow a change of RewardCard.Height.
        hud.boosterParent = Group(
                Word("hud_boosters", 72).Offset(0, RewardCard.Height / 2 + 110),
                SecondaryButton("hud_choose_boosters", icon: "upgrade")
                    .Wide(620)
                    .With(new GPOpenBoosters { boosterPanel = panel })
                    .Offset(0, -RewardCard.Height / 2 - 130)
            )
            .Offset(CardX, 160)
            .Hidden();
        // Has the same size and offset as the card, so that it covers it exactly. A change to one
        // position must be made to the other.
        var cover = Group(Shape("card", RewardCard.Width, RewardCard.Height))
            .With(hud.boostrTwAlpha = Fade(0, 1, 0.8f))
            .Faded(0)
            .Offset(CardX, 160)
            .Hidden();
        // The cover stays clear for the first three quarters, 0.6 of the 0.8, and fades in fully
        // over the last 0.2.
        hud.boostrTwAlpha.Curve = Curve.Lines((0, 0), (0.75f, 0), (1, 1));
        hud.boostrTwAlpha.Finished.Add(hud.BoosterFadeCallBack);
        hud.startRace = PrimaryButton("hud_start_race", hud.StartTime, "play")
            .Size(620, 150)
            .PressedBy(ButtonKeys.Accept)
            .Offset(CardX, -440)
            .Hidden();
        // One object for both uses: hud keeps it, and the dialog is built around it.
        var curator = new HologramPanel();
        hud.hologramPanel = curator;
        return FullScreen(
                "Boosters",
                hud.blackWall,
                hud.boosterParent,
                cover,
                hud.startRace,
                panel,
                hud.boostersFooter,
                Dialogs.Curator(curator)
            )
            .OnLayer(BoosterLayer);
    }

    static Node BoosterPanel(Label footer)
    {
        // Both exist before the nodes, because the nodes below store widgets in them and bind to
        // their methods.
        var shop = new GPBoosterPanel { cardPrefab = RewardCard.Template, l_footer = footer };
        var buy = new BuyInGamePlayItem { activeScreen = shop };
        // Accept and Cancel both press the done button, so either key leaves through ClosePanel.
        return FullScreen(
                "Booster panel",
                Dimmer(0.6f),
                Title("hud_boosters").Offset(0, 560),
                PriceTag("credits").At(Pivot.TopRight, -Margin, -Margin).Into(out shop.l_credits),
                Grid(4, 1, RewardCard.Width + 90, RewardCard.Height).Offset(0, 80).Into(out shop.boosterGrid),
                PrimaryButton("hud_done", shop.ClosePanel, "check")
                    .PressedBy(ButtonKeys.Accept | ButtonKeys.Cancel)
                    .Offset(0, -450),
                BuyPopup(shop, buy),
                DealPopups.ForRace(buy),
                WatchPopup(shop)
            )
            .With(shop)
            .Hidden();
    }

    static Node BuyPopup(GPBoosterPanel shop, BuyInGamePlayItem buy)
    {
        // The buy component and the popup share this closer, so both refer to the same popup.
        var close = buy.closePop = new();
        // The watch button has two handlers: one opens the watch popup, the other closes this one.
        // Into with "Value" picks out the price text inside the button, while the plain Into takes
        // the button itself.
        return shop.buyPopup = Popup(
                "hud_get_booster",
                1500,
                Box(RewardCard.Width, RewardCard.Height).Into(out shop.cardParent),
                ButtonRow(
                    SecondaryButton("hud_watch_video", shop.ShowWatchPopup, "video")
                        .Wide(640)
                        .OnClick(close.CloseMe),
                    PriceButton("hud_buy", "credits")
                        .Into(out shop.activateButton)
                        .Into("Value", out shop.buyPopBoostPrice)
                        .With(buy)
                )
            )
            .Closable(close.CloseMe)
            .ConfirmedByPointer()
            .With(close)
            .Hidden();
    }

    static Node WatchPopup(GPBoosterPanel shop)
    {
        // Separate from the closer of the buy popup, so each popup closes on its own.
        var close = new ClosePopUp();
        var video = new WatchVideoForBooster();
        // The one button both closes the popup and starts the video. The video component sits on
        // that button.
        return shop.watchPopup = Popup(
                "hud_get_booster",
                Paragraph("hud_watch_text"),
                PrimaryButton("hud_watch", close.CloseMe, "video").OnClick(video.WatchVideo).With(video)
            )
            .Closable(close.CloseMe)
            .With(close)
            .Hidden();
    }
}
