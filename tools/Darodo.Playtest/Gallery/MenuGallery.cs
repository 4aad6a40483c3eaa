/*
 * Pictures the welcome panel of a mid-campaign profile, then presses play and calls up the
 * hologram panel directly with a tutorial text, waiting a second after each step before the next
 * one relies on it.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the start-up, the title screen and the player's own screens.</summary>
public sealed class MenuGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMenu(TestProfile.MidCampaign, MenuController.Panel.Welcome);
        album.Add("welcome");
        game.Click("welcome_play");
        game.Wait(1);
        HologramPanel.Instance!.ShowPanel(
            Strings.Instance.GetTutorialString("tut_info_crates"),
            "kurator",
            "CURATOR",
            null,
            null,
            0,
            "next",
            25
        );
        game.Wait(1);
        album.Add("curator");
    }
}
