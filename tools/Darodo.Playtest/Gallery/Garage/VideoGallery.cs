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
        Picture("video-fuel-offer", after: 1);
        game.Click("FreeFuel");
        Picture("video-card", after: 1.8f);
        Picture("video-fuel", after: 2);
        game.Click("video_collect");
        AdsLogic.Instance!.ShowVideoAdForTickets();
        Picture("video-ticket", after: 4);
        game.Click("video_collect");

        var hub = Find.First<PanelPopUpWindow>()!;
        Notice("video-unavailable", hub.VideoAdsNoOffer);
        Notice("offer-expired", hub.OfferExpired);
        Notice(
            "no-upgrade-packs",
            MenuController.Instance!.Node.GetBelow<NoUpgradeOffers>(includeInactive: true)!.Node
        );

        void Picture(string name, float after)
        {
            game.Wait(after);
            album.Add(name);
        }

        void Notice(string name, Node popup)
        {
            popup.Active = true;
            Picture(name, after: 0.6f);
            game.Click("ok");
        }
    }
}
