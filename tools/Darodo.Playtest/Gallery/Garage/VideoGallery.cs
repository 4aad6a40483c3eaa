/*
 * Watches one video for fuel and one for a ticket, collecting each reward, then shows three
 * notices that are switched on directly.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the stand-in video and the popups that answer videos and offers.</summary>
public sealed class VideoGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMenu(TestProfile.MidCampaign);
        Fuel2.SpendFuel(2);
        game.Click("b_fuel");
        album.AddAfter(1, "video-fuel-offer");
        game.Click("FreeFuel");
        // Two pictures of one video: 1.8 seconds after the click, and 2 seconds after that.
        album.AddAfter(1.8f, "video-card");
        album.AddAfter(2, "video-fuel");
        game.Click("video_collect");
        // Starts this video by a direct call, and waits 4 seconds to picture only its end.
        AdsLogic.Instance!.ShowVideoAdForTickets();
        album.AddAfter(4, "video-ticket");
        game.Click("video_collect");

        var hub = Find.First<PanelPopUpWindow>()!;
        Notice("video-unavailable", hub.VideoAdsNoOffer);
        Notice("offer-expired", hub.OfferExpired);
        Notice("no-upgrade-packs", Playtester.InMenu<NoUpgradeOffers>().Node);

        // The click on ok answers the notice before the next one is shown.
        void Notice(string name, Node popup)
        {
            popup.Active = true;
            album.AddAfter(0.6f, name);
            game.Click("ok");
        }
    }
}
