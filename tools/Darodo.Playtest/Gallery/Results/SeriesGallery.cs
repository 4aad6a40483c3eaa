namespace Darodo.Playtest;

/// <summary>Pictures the rewards of a series after two wins, and its three endings.</summary>
public sealed class SeriesGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        int locked = Economy.lockedFeatureLevel;
        Economy.lockedFeatureLevel = 0;
        game.OpenMenu(TestProfile.MidCampaign);
        game.ReportSeriesRaces(0, 0);
        game.OpenMapTab("online series");
        game.ClickWayTo<OnlineSeriesRewardsPreview>();
        Picture("series-rewards");
        game.Click("series_cash_out");
        game.Until("SeriesResults");
        game.Click("Card");
        Picture("series-results");

        game.Skip(TimeSpan.FromHours(25));
        game.ReportSeriesRaces(0, 0, 0, 4);
        game.OpenMapTab("online series");
        game.Until("SeriesResults");
        Picture("series-failed");

        game.Skip(TimeSpan.FromHours(25));
        game.ReportSeriesRaces(0, 0, 0, 0, 0, 0);
        game.OpenMapTab("online series");
        game.Until("SeriesResults");
        game.Click("Card");
        Picture("series-jackpot");
        Economy.lockedFeatureLevel = locked;

        void Picture(string name)
        {
            game.Wait(1.5f);
            album.Add(name);
        }
    }
}
