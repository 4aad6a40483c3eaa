/*
 * Plays the menu as a player would: start-up, settings, key bindings, language, the back keys and
 * the profile reset. A test passes scripts to Play, and a script clicks widgets by name or shown
 * text, waits for the screen to catch up, then asserts on labels and live game objects. Where a
 * test calls Play twice, the second run checks what the first one left stored, so the two calls
 * can't be swapped. The helpers at the end hold the waits that the scripts depend on.
 */
namespace Darodo.Journeys;

public sealed class MenuJourneys : Journey
{
    [Fact]
    public void The_start_up_leads_a_new_player_to_the_tutorial_race_and_then_to_the_menu()
    {
        Play(static game =>
        {
            StartUp(game);
            Assert.Equal(AppLoader.TutorialScene, Scene.CurrentIndex);
            Assert.False(GlobalClass.Instance.cameFromAppLoader);
            game.OpenMenu();
        });
        Play(static game =>
        {
            // Subscribed before StartUp, because the event would be raised during the launch
            // itself. The first run already counted as the first launch, so a second announcement
            // fails the test.
            AppLoader.screenActivatedOrvtLogo += () => Assert.Fail("The first launch was announced twice.");
            StartUp(game);
            game.Click("welcome_play");
            game.Until(nameof(MenuPage.Garage));
        });
    }

    [Fact]
    public void Settings_name_and_avatar_survive_a_restart()
    {
        Play(static game =>
        {
            game.OpenMenu();
            game.Click("b_settings");
            game.Click("Units");
            game.Click("Assistant");
            game.Click("Music volume"); // in its middle
            game.Click("b_player");
            game.Click("profile_name_hint");
            // The typed text is added to the name already in the field, which is how Racer becomes
            // "Racer X". Return then commits it.
            game.Type(" X");
            game.Press(Key.Return);
            game.Click("profile_avatar");
            game.Click("Avatar 3");
            game.Click("avatar_confirm");
            Assert.Equal(("Racer X", "3"), (Bar.l_username.Text, Bar.s_avatar.SpriteName));
        });
        Play(static game =>
        {
            game.OpenMenu(TestProfile.Stored);
            Assert.Equal(("Racer X", "3"), (Bar.l_username.Text, Bar.s_avatar.SpriteName));
            game.Click("b_settings");
            game.Until("MPH");
            Assert.False(Find.Named("Assistant")!.Require<Toggle>().IsOn);
            Assert.False(UserSettings.Instance.usingDriveAssist);
            // The click in the middle of the slider gives about 0.5. The tolerance of 0.02 absorbs
            // the distance between the clicked pixel and the exact centre.
            Assert.Equal(0.5f, Find.Named("Music volume")!.Require<Slider>().Value, 0.02f);
        });
    }

    [Fact]
    public void A_rebound_key_counts_in_the_next_race_once_saved_and_escape_can_be_bound()
    {
        Play(static game =>
        {
            game.OpenMenu();
            game.Click("b_settings");
            Rebind(game, GameKeys.Nitro, Key.N, "bindings_save");
            // Escape is pressed here as the key to bind, so it must not also act as the back key.
            // The Settings page still being in view a second later shows that. The binding is then
            // cancelled, and the next run finds LookBack still on C.
            Rebind(game, GameKeys.LookBack, Key.Escape, "cancel");
            game.Wait(1);
            Assert.True(game.Sees(nameof(MenuPage.Settings)));
        });
        Play(static game =>
        {
            using var controls = new GameControls();
            Assert.Equal(Key.C, controls.gameKeys[(int)GameKeys.LookBack]);
            var nitro = game.StartRace(new()).PlayerCar.Require<CarNitro>();
            game.Wait(2);
            // Space has to be tried before N. Once nitro is burning, the wait in FiresNitro would
            // succeed for whichever key came next, so the reverse order would credit Space with
            // N's work.
            Assert.Equal([false, true], new[] { Key.Space, Key.N }.Select(FiresNitro));

            bool FiresNitro(Key key)
            {
                InputFeed.Press(key);
                return game.WaitFor(() => nitro.isNitro, 0.5f);
            }
        });
    }

    [Fact]
    public void Russian_relabels_every_screen_that_was_open_before() =>
        Play(static game =>
        {
            game.OpenMenu();
            // The tour ends on Settings, where the language is switched. It passes through the
            // garage on its way back from the race and profile pages, so those words are collected
            // too.
            string[] tour =
            [
                "garage_race",
                "b_Back",
                "b_player",
                "achievements_title",
                "b_Back",
                "b_Back",
                "b_settings",
            ];
            List<string> english = [.. tour.SelectMany(button => WordsAfter(game, button))];
            game.Click("Language");
            game.Click("russian");
            // Settings is still open after the switch, so its words are read first. The added
            // b_Back then returns to the garage, from where the same tour can be repeated.
            List<string> russian =
            [
                .. ShownWords(),
                .. tour.Prepend("b_Back").SelectMany(button => WordsAfter(game, button)),
            ];
            const string PrizeClass = "C+";
            // Intersect keeps the words found in both languages, in the order of the English list.
            // A label that was not relabelled would turn up here as an extra entry beside the two
            // that are the same in both.
            Assert.Equal([PrizeClass, UserSettings.Instance.Username], english.Intersect(russian));
        });

    [Fact]
    public void Escape_closes_the_top_dialog_then_goes_back_and_at_home_asks_to_exit() =>
        Play(static game =>
        {
            game.OpenMenu();
            game.Click("b_player");
            game.Click("profile_avatar");
            Back(Key.Escape, from: "avatar_title", to: nameof(MenuPage.Profile));
            game.Click("achievements_title");
            Back(Key.Escape, from: "Achievements screen", to: nameof(MenuPage.Profile));
            Back(Pad.East, from: "Profile screen", to: nameof(MenuPage.Garage));
            // At the garage there is nothing left to close, so Escape brings up the exit question.
            // The next step dismisses it with the pad and must land in the garage again.
            game.Press(Key.Escape);
            Back(Pad.East, from: "exit_title", to: nameof(MenuPage.Garage));

            // Waits until the screen to be left is in view, then pauses on both sides of the key
            // press so that transitions can finish. Checking that the old screen is gone matters
            // as well, since the page under a dialog may be visible all along.
            void Back(Key key, string from, string to)
            {
                game.Until(from);
                game.Wait(1);
                game.Press(key);
                game.Wait(1);
                Assert.True(game.Sees(to), to);
                Assert.False(game.Sees(from), from);
            }
        });

    [Fact]
    public void A_profile_reset_by_a_click_starts_again_from_the_title_and_leaves_a_copy()
    {
        Play(static game =>
        {
            game.OpenMenu(TestProfile.MidCampaign);
            game.Click("b_player");
            game.Click("profile_reset");
            game.Until("profile_reset_title");
            game.Wait(1);
            // Neither Return nor the pad's South button may confirm the reset: the question must
            // still be open after both. Only the click that follows starts it.
            game.Press(Key.Return);
            game.Press(Pad.South);
            Assert.True(game.Sees("profile_reset_title"));
            game.Click("profile_reset");
            game.Until("Loading");
            game.Until(() => Scene.CurrentIndex == AppLoader.TutorialScene, "a new player's training");
        });
        // Exactly one copy of the replaced settings file must remain in the home folder.
        Assert.Single(Directory.GetFiles(Home, UserSettings.playerSettingsFile + ".replaced"));
        Play(static game =>
        {
            game.OpenMenu(TestProfile.Stored);
            Assert.Equal((0, 0), (CampaignPage.Position, PlayerLevel.Level));
        });
    }

    /// <summary>
    /// Looked up afresh on each use, so it follows the menu of the current run. The menu must be
    /// open, or the lookup fails on null.
    /// </summary>
    static TopBar Bar => MenuController.Instance!.Node.GetBelow<TopBar>()!;

    /// <summary>
    /// The wait for Loading to appear has to come first. Without it the second wait could succeed
    /// at once, before the loading screen had even been shown.
    /// </summary>
    static void StartUp(Playtester game)
    {
        game.Launch();
        game.Until("Loading");
        game.Until(() => !game.Sees("Loading"), "the start-up to end");
    }

    /// <summary>
    /// The entry is picked by the number of the action, so buttonEntries must be in the order of
    /// GameKeys. The decision is the button that ends the dialog, either bindings_save or cancel.
    /// </summary>
    static void Rebind(Playtester game, GameKeys action, Key key, string decision)
    {
        game.Click("settings_change");
        game.Click(
            MenuController.Instance!.Node.GetBelow<ConfigureControlsView>()!.buttonEntries[(int)action].Node
        );
        game.Press(key);
        game.Click(decision);
    }

    static List<string> WordsAfter(Playtester game, string button)
    {
        game.Click(button);
        game.Wait(1);
        return ShownWords();
    }

    /// <summary>
    /// Labels without a letter, such as a bare number, are dropped because they read the same in
    /// any language and would spoil the comparison.
    /// </summary>
    static List<string> ShownWords() =>
        [.. WidgetProbe.ShownLabels().Select(label => label.Text).Where(text => text.Any(char.IsLetter))];
}
