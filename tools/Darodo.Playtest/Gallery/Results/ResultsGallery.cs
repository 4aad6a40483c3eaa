/*
 * Plays through the screens that follow races, in one long session: a campaign race with a
 * level-up, a cup race, the cup's pages in the menu, the cup's results after a jump in time, and a
 * duel for the losing screen. Each stretch starts from the screen where the last one stopped, so
 * clicks, waits and pictures depend on their order. Panels that a race seldom brings up are
 * switched on by hand through ForceOpen and Notices while the after-race screens are still there.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the screens after a campaign race and a cup race, and the cup's pages of the menu.</summary>
public sealed class ResultsGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        // The player starts one point short of the experience for level 27, so that the race below
        // brings the level-up that is waited for.
        game.OpenMenu(
            TestProfile.MidCampaign,
            prepare: () => PlayerLevel.Init(27, Experience.Instance.GetPlayerExp(27) - 1)
        );
        game.StartRace(
            new()
            {
                Level = 40,
                OpponentLevel = 24,
                Laps = 1,
            }
        );
        game.Autopilot();
        game.Until("Level-up");
        album.AddAfter(0.9f, "results-title");
        // The panel is left open because the next step turns it to another page by hand.
        TurnCards("results-level-up", leave: false);
        Find.First<LvlUpPanelData>()!.page = LvlUpPanelData.Page.CollectChips;
        album.AddAfter(0.1f, "results-level-credits");
        game.Click("Continue");
        album.AddAfter(0.1f, "results-level-refill");
        game.Click("Continue");
        album.AddAfter(1.6f, "results-standings");
        game.Click("Continue");
        album.AddAfter(2.6f, "results-bonuses");
        game.Click("Continue");
        album.AddAfter(0.9f, "results-card-title");
        album.AddAfter(2, "results-card-closed");
        TurnCards("results-card-open");

        // The last Continue leaves the results, and the menu has to be alive again before the cup
        // race is started from it.
        game.Until(() => MenuController.Instance.IsAlive(), "the menu");
        game.StartOnlineRace(RaceEventType.OnlineCup);
        game.Autopilot();
        game.Until("Results");
        album.AddAfter(1.4f, "results-cup-standings");
        game.ClickUntil(() => game.Sees("Cup points"));
        album.AddAfter(2.4f, "results-cup-points");
        // The forced panels and the notices borrow the live after-race screens, so they must come
        // before the click-through that leaves them.
        ForceOpen<RankUpPanel>("results-rank-up");
        ForceOpen<CarLevelUpPanel>("results-car-level-up");
        Notices(AfterraceUI.instance!);
        game.ClickThroughResults();

        game.OpenMapTab("online cup");
        game.ClickWayTo<OnlineCupRewardsPreview>();
        album.AddAfter(1.5f, "cup-tiers");
        game.Click("b_Back");
        game.ClickWayTo<LeaderboardPanel>();
        album.AddAfter(1, "leaderboard-cup");
        game.Click("global");
        album.AddAfter(1, "leaderboard");

        // Before this jump the tab led to the cup's tiers and leaderboard; after it, Continue on
        // the same tab leads to the cup's results.
        game.Skip(TimeSpan.FromHours(25));
        game.OpenMapTab("online cup");
        game.Click("Continue");
        album.AddAfter(1, "cup-results");

        // With no experience towards the next level, a level-up is least likely to come before the
        // results that are waited for. The top-level opponent and the single lap are there for a
        // quick defeat.
        PlayerLevel.Init(PlayerLevel.Level, 0);
        game.StartRace(
            new()
            {
                Mode = RaceType.Duel,
                OpponentLevel = RaceSetup.TopLevel,
                Laps = 1,
            }
        );
        game.Autopilot();
        game.Until("Results");
        album.AddAfter(2.4f, "results-lost");

        // The first click comes before the count is read; after that it clicks for as long as
        // cardsToOpen is above zero. With leave set to false the screen stays open for the caller.
        void TurnCards(string name, bool leave = true)
        {
            game.Click("Card");
            while (CardInfo.cardsToOpen > 0)
                game.Click("Card");
            album.AddAfter(1, name);
            if (leave)
                game.Click("Continue");
        }

        // The results panel is hidden while the notices are pictured and shown again afterwards,
        // since the caller goes on to click through the results.
        void Notices(AfterraceUI screens)
        {
            screens.pvpResultsPanel.Node.Active = false;
            screens
                .rankIncreasePopup.Node.GetBelow<PvpStars>(includeInactive: true)!
                .Init(UserSettings.Instance.League);
            Notice(screens.rankIncreasePopup, "rank", popup => popup.Init(59));
            Notice(screens.raingRecievedPopup, "points", popup => popup.Init());
            Notice(screens.raingIncreasePopup, "total", popup => popup.Init());
            Notice(
                screens.panel_premium_reward,
                "credits",
                panel => panel.Init(ItemGenerator.HelperGenerateCurrencyItem(Currencies.Credits, 5))
            );
            Notice(
                screens.panel_collectable_reward,
                "blueprint",
                panel => panel.Init(ItemGenerator.HelperGenerateCollectableItem("c_mortar_1"))
            );
            screens.pvpResultsPanel.Node.Active = true;
        }

        void Notice<T>(T notice, string name, Action<T> fill)
            where T : Component
        {
            // The notice is filled before it is shown, and hidden again before the next one, so
            // that no two share a picture.
            fill(notice);
            notice.Node.Active = true;
            album.AddAfter(1.3f, "results-notice-" + name);
            notice.Node.Active = false;
        }

        // No race leads to a car level-up, and few to a rank-up.
        void ForceOpen<T>(string name)
            where T : Component
        {
            AfterraceUI.instance!.pvpResultsPanel.Node.Active = false;
            AfterraceUI.instance.Node.GetBelow<T>(includeInactive: true)!.Node.Active = true;
            // This also clicks Continue, so the forced panel has been left by the time the results
            // panel returns.
            TurnCards(name);
            AfterraceUI.instance.pvpResultsPanel.Node.Active = true;
        }
    }
}
