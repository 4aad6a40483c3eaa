/*
 * Pictures the rewards page of an online series, then the results of three series: one cashed out
 * after two reported races, one whose fourth race is reported as 4, and one of six zeros. A skip
 * of 25 hours parts each series from the next.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the rewards of a series after two wins, and its three endings.</summary>
public sealed class SeriesGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        // The level is static and outlasts this set, so the old value is kept here and put back
        // after the last picture.
        int locked = Economy.lockedFeatureLevel;
        Economy.lockedFeatureLevel = 0;
        game.OpenMenu(TestProfile.MidCampaign);
        game.ReportSeriesRaces(0, 0);
        game.OpenMapTab("online series");
        game.ClickWayTo<OnlineSeriesRewardsPreview>();
        album.Visit("series-rewards");
        game.Click("series_cash_out");
        game.Until("SeriesResults");
        game.Click("Card");
        album.Visit("series-results");

        game.Skip(TimeSpan.FromHours(25));
        game.ReportSeriesRaces(0, 0, 0, 4);
        game.OpenMapTab("online series");
        game.Until("SeriesResults");
        album.Visit("series-failed");

        game.Skip(TimeSpan.FromHours(25));
        game.ReportSeriesRaces(0, 0, 0, 0, 0, 0);
        game.OpenMapTab("online series");
        game.Until("SeriesResults");
        game.Click("Card");
        album.Visit("series-jackpot");
        Economy.lockedFeatureLevel = locked;
    }
}
