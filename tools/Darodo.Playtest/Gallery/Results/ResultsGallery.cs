namespace Darodo.Playtest;

/// <summary>Pictures the screens after a campaign race and a cup race, and the cup's pages of the menu.</summary>
public sealed class ResultsGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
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
        Picture("results-title", 0.9f);
        TurnCards("results-level-up", leave: false);
        Find.First<LvlUpPanelData>()!.page = LvlUpPanelData.Page.CollectChips;
        Picture("results-level-credits", 0.1f);
        game.Click("Continue");
        Picture("results-level-refill", 0.1f);
        game.Click("Continue");
        Picture("results-standings", 1.6f);
        game.Click("Continue");
        Picture("results-bonuses", 2.6f);
        game.Click("Continue");
        Picture("results-card-title", 0.9f);
        Picture("results-card-closed", 2);
        TurnCards("results-card-open");

        game.Until(() => MenuController.Instance.IsAlive(), "the menu");
        game.StartOnlineRace(RaceEventType.OnlineCup);
        game.Autopilot();
        game.Until("Results");
        Picture("results-cup-standings", 1.4f);
        game.ClickUntil(() => game.Sees("Cup points"));
        Picture("results-cup-points", 2.4f);
        ForceOpen<RankUpPanel>("results-rank-up");
        ForceOpen<CarLevelUpPanel>("results-car-level-up");
        Notices(AfterraceUI.instance!);
        game.ClickThroughResults();

        game.OpenMapTab("online cup");
        game.ClickWayTo<OnlineCupRewardsPreview>();
        Picture("cup-tiers", 1.5f);
        game.Click("b_Back");
        game.ClickWayTo<LeaderboardPanel>();
        Picture("leaderboard-cup", 1);
        game.Click("global");
        Picture("leaderboard", 1);

        game.Skip(TimeSpan.FromHours(25));
        game.OpenMapTab("online cup");
        game.Click("Continue");
        Picture("cup-results", 1);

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
        Picture("results-lost", 2.4f);

        void Picture(string name, float after)
        {
            game.Wait(after);
            album.Add(name);
        }

        void TurnCards(string name, bool leave = true)
        {
            game.Click("Card");
            while (CardInfo.cardsToOpen > 0)
                game.Click("Card");
            Picture(name, 1);
            if (leave)
                game.Click("Continue");
        }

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
                panel => panel.Init(ItemGenerator.HelperGenerateCurrencyItem("currency_premium", 5))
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
            fill(notice);
            notice.Node.Active = true;
            Picture("results-notice-" + name, 1.3f);
            notice.Node.Active = false;
        }

        // No race leads to a car level-up, and few to a rank-up.
        void ForceOpen<T>(string name)
            where T : Component
        {
            AfterraceUI.instance!.pvpResultsPanel.Node.Active = false;
            AfterraceUI.instance.Node.GetBelow<T>(includeInactive: true)!.Node.Active = true;
            TurnCards(name);
            AfterraceUI.instance.pvpResultsPanel.Node.Active = true;
        }
    }
}
