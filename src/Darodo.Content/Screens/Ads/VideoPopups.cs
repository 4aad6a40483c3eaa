/*
 * Creates the reward popups and notices of the menu and stores their nodes in the PanelPopUpWindow
 * hub, through which other code reaches them. Reward and Notice are the two layouts behind them.
 * Popups built elsewhere are linked to the hub in a deferred step, and the hub itself goes onto
 * the menu's listeners node.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The popups that answer videos and offers, and the menu's listeners.</summary>
static class VideoPopups
{
    const int RewardCells = 5;

    public static void Add(MenuScene menu)
    {
        var hub = menu.The<PanelPopUpWindow>();
        hub.VideoFreeFuel = menu.AddPopup(Reward(menu.The<VideoFreeRefill>(), "fuel", Palette.Amber));
        hub.VideoFreeTickets = menu.AddPopup(Reward(menu.The<VideoFreeTickets>(), "ticket", Palette.Cyan));
        hub.VideoAdsNoOffer = menu.AddPopup(
            Notice("video_unavailable", "video", Palette.Muted),
            menu.The<AdsNoVideoOffer>()
        );
        hub.OfferExpired = menu.AddPopup(Notice("offer_over", "clock", Palette.Amber));
        menu.AddPopup(Notice("no_upgrade_packs", "upgrade", Palette.Muted), menu.The<NoUpgradeOffers>());
        // The components looked up here are not attached to a node in this method, so reading Node
        // is put off until the menu runs its deferred work.
        menu.Later(() =>
        {
            hub.ConnectingProblem = menu.The<PopupConnectionProblem>().Node;
            hub.VideoThxForWatching = menu.The<ThxForWatchingAdCurrency>().Node;
            hub.VideoAdsCredits = menu.The<AdsOfferWindow>().Node;
            hub.ProfileFallback = menu.The<PlayerFallbackPopup>().Node;
            hub.SubscriptBought = menu.The<SubscriptionBought>().Node;
        });
        menu.Listeners.With(hub, menu.The<MenuAnalyticsListener>());
    }

    /// <summary>
    /// The icon name also forms the text keys: "fuel" gives the title video_fuel and the text
    /// video_fuel_text. The popup component is attached last, after its fuelView has been filled
    /// in.
    /// </summary>
    static Node Reward<T>(VideoRewardPopup<T> popup, string icon, Color color)
        where T : VideoRewardPopup<T> =>
        Popup(
                $"video_{icon}",
                Row(
                        Box(260, 260, Glow(color, 420).Faded(0.45f), Icon(icon, 220)),
                        FuelCells.Build(color, RewardCells, 520, 130).Into(out popup.fuelView)
                    )
                    .Gap(48),
                Paragraph($"video_{icon}_text"),
                ButtonRow(
                    PrimaryButton("video_collect", popup.Collect, "gift")
                        .Set<Button>(button => button.Sound = "UiSounds/refill")
                )
            )
            .With(popup);

    /// <summary>
    /// The text key is the title key plus "_text", so offer_over needs offer_over_text beside it in
    /// the strings.
    /// </summary>
    static Node Notice(string titleKey, string icon, Color tint) =>
        Popup(titleKey, Emblem(icon, tint), Paragraph(titleKey + "_text"), ButtonRow(PrimaryButton("ok")))
            .ClosedByButtons();
}
