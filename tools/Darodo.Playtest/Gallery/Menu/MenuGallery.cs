/*
 * Follows a player from launch through the start-up stages, then opens the menu twice: with a
 * mid-campaign profile for the player's own screens, and with the stored one for the update and
 * survey popups. The remaining popups are opened directly through the local Open, which hides each
 * again once pictured. The steps share one running menu, so each set of clicks begins on the
 * screen that the previous picture left open.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the start-up, the title screen, the player's own screens and the shared popups.</summary>
public sealed class MenuGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        album.SettleSeconds = 1;
        UserSettings.Instance.TutorialPassed = true;
        game.Launch();
        // The last word of a stage names its picture: "Logo of the partner" becomes start-partner.
        // The stages must stand in the order they appear, as each wait begins only after the
        // previous picture.
        foreach (string stage in (string[])["Logo of the partner", "Logo of the maker", "Loading"])
        {
            game.Until(stage);
            album.AddAfter(1.5f, "start-" + stage.Split(' ')[^1].ToLowerInvariant());
        }
        game.Until(() => !game.Sees("Loading"), "the start-up to end");

        game.OpenMenu(TestProfile.MidCampaign, GlobalClass.Panel.Welcome);
        album.Visit("welcome");
        album.Visit("exit", "exit");
        // The first caption answers the exit question still open from the visit before; later
        // visits begin with a closing caption for the same reason.
        album.Visit("profile", "no", "profile_title");
        album.Visit("profile-reset", "profile_reset");
        album.Visit("avatars", "cancel", "profile_avatar", "Avatar 2");
        album.Visit("achievements", "avatar_confirm", "achievements_title");
        album.Visit("settings", "b_settings");
        album.Visit("settings-language", "Language");
        album.Visit("settings-bindings", "close", "settings_change");
        album.Visit("settings-credits", "cancel", "credits_title");
        album.Visit("settings-privacy", "close", "policy_title");

        game.OpenMenu(
            TestProfile.Stored,
            GlobalClass.Panel.Welcome,
            () =>
            {
                UserSettings.Instance.Need_appstore_update = 1;
                UserSettings.Instance.Enable_survey = 1;
            }
        );
        album.Visit("popup-update");
        album.Visit("popup-survey", "not_now", "survey_title");
        game.Click("not_now");

        // Only the server or another screen's refusal opens these.
        var texts = Strings.Instance;
        Open<HologramPanel>(panel =>
            panel.ShowPanel(
                texts.GetTutorialString("tut_info_crates"),
                HologramPanel.CuratorSprite,
                texts.get_u("curator"),
                null,
                null,
                0,
                "open",
                25
            )
        );
        Open<PopupConnecting>();
        Open<PopupConnectionProblem>();
        // Each message is dismissed before the next is added; otherwise the wait for "saves_title"
        // would be met by the old popup. Underscores in the message key become hyphens in the
        // picture's name.
        foreach (string news in (string[])[SaveNews.NotSaved, SaveNews.FromBackup, SaveNews.StartedOver])
        {
            SaveNews.Add(news);
            game.Until("saves_title");
            album.AddAfter(0.5f, news.Replace('_', '-'));
            game.Click("ok");
        }
        Open<AreaLockedPanel>(panel => panel.Show(texts.get_o("xp_lacking_text")));
        Open<NotEnoughXpPopup>();
        Open<NotEnoughMedalsPopup>();
        Open<NotEnoughCarpowerPopup>(panel => panel.Init(150, 320));
        Open<CarRecomendPopup>();
        Open<PvpServerUnavailable>();
        Open<PlayerFallbackPopup>();
        // One account with a level and a login date, and one left at its defaults, show both a
        // filled and a bare entry.
        Open<RestoreAccount>(panel => panel.Init([new() { level = 11, lastLogin = "2026-03-14" }, new()]));
        SeasonController.Instance.GenerateCashEvents();
        Open<CashDIfficultySelectionPopup>();

        // Pictures a popup of the given type, with the optional fill to set its contents, then
        // switches its node off so that it does not cover the next one.
        void Open<T>(Action<T>? fill = null)
            where T : Component
        {
            album.AddPopup(fill).Node.Active = false;
        }
    }
}
