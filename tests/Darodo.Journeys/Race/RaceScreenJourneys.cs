/*
 * Plays races through the buttons and keys of the race screen and checks what the player sees and
 * what state is left behind. The tests cover the closing messages of each mode, pausing,
 * restarting, quitting, boosters and the remaining race buttons. Choose confirms an entry of the
 * pause menu and DieForGood brings about a defeat; the other helpers are local to their test. Time
 * scale, sound pause, fuel and the current scene are shared by the whole game, so the assertions
 * look at them after each way out.
 */
using Darodo.Content;

namespace Darodo.Journeys;

/// <summary>The race screen from the grid to the end of each mode, and its pause menu.</summary>
public sealed class RaceScreenJourneys : Journey
{
    [Theory]
    [InlineData("Race alive")]
    [InlineData("TimeTravel alive")]
    [InlineData("Block alive")]
    [InlineData("Deathmatch alive")]
    [InlineData("Survival alive")]
    [InlineData("Duel alive")]
    [InlineData("Hunt alive")]
    [InlineData("Survival dead")]
    [InlineData("Duel dead")]
    [InlineData("Hunt dead")]
    public void Each_mode_announces_its_end_and_hands_over(string modeAndState) =>
        Play(
            static game =>
            {
                var mode = Enum.Parse<RaceType>(Argument.Split(' ')[0]);
                // Survival gets no lap count of its own; the other modes are cut to one lap to end
                // soon.
                var race = game.StartRace(new() { Mode = mode, Laps = mode == RaceType.Survival ? null : 1 });
                var hud = guicontrollers.Instance!;
                if (Argument.EndsWith("dead"))
                    DieForGood(game, race.carsInfo[0], hud);
                else
                    Autopilot.Engage();
                // Both branches meet here: either the death or the autopilot's drive has to stop
                // the race.
                game.Until(() => !race.modeManager.raceRunning, "the end of the race", Playtester.LongestRace);

                HashSet<string> said = [];
                game.Until(
                    () =>
                    {
                        // Messages replace one another, so both labels are collected at every poll
                        // until the screen is gone, and the set is examined afterwards.
                        said.UnionWith([hud.centerMessage.l_text.Text, hud.centerMessage.l_yellow_text.Text]);
                        return !hud.IsAlive();
                    },
                    "the race screen to close"
                );
                // The set is searched for whole texts. A lost Survival race must have shown both
                // "YOU FINISHED" and "ELIMINATED", a lost Duel "IS OVER" and "HAVE LOST".
                Assert.Contains(mode is RaceType.Duel or RaceType.Hunt ? "IS OVER" : "YOU FINISHED", said);
                if (Argument.EndsWith("dead"))
                    Assert.Contains(mode == RaceType.Survival ? "ELIMINATED" : "HAVE LOST", said);
            },
            modeAndState
        );

    [Fact]
    public void A_pause_stops_time_and_sound_and_either_way_out_restores_them() =>
        Play(static game =>
        {
            var race = game.StartRace(new());
            game.Wait(3);
            Action[] opens = [() => game.Press(Key.Escape), () => game.Click("pause"), TurnAway];
            Action[] closes =
            [
                () => game.Click("hud_resume"),
                LeaveFromAnotherPanel,
                () => game.Press(Key.Escape),
            ];
            // Zip pairs the lists by position: Escape with the resume button, the pause button
            // with leaving from the quit panel, and the loss of focus with Escape.
            foreach (var (open, close) in opens.Zip(closes))
            {
                open();
                game.Frame();
                // Taken one frame after opening, so that the pause has had a chance to take hold
                // before time and position are compared.
                var frozen = (race.modeManager.raceTime, race.PlayerCar.Position);
                game.Wait(2);
                Assert.Equal(frozen, (race.modeManager.raceTime, race.PlayerCar.Position));
                Assert.True(SoundListener.Paused);

                close();
                game.Wait(1);
                // One second was waited since closing, so the race clock must have moved by about
                // one. A larger jump would mean that the two paused seconds had been counted.
                Assert.InRange(race.modeManager.raceTime - frozen.raceTime, 0.9f, 1.2f);
                Assert.False(
                    SoundListener.Paused || guicontrollers.Instance!.sBlackWall.Active || game.CanClick("yes")
                );
            }

            static void TurnAway()
            {
                InputFeed.SetFocus(false);
                // Focus returns at once, yet the race must stay paused until it is closed by hand.
                InputFeed.SetFocus(true);
            }

            void LeaveFromAnotherPanel()
            {
                game.Click("hud_quit");
                // Pressed while the quit question is open: this must resume the race and also take
                // the "yes" button away.
                game.Press(Key.Escape);
            }
        });

    [Fact]
    public void A_restart_costs_one_fuel_and_is_refused_on_an_empty_tank() =>
        Play(static game =>
        {
            var first = game.StartRace(new() { Track = 3 });
            // Leaves exactly one unit, enough for the first restart and not for the second.
            Fuel2.SpendFuel(Fuel2.Amount - 1);
            Choose(game, "hud_restart");
            // Another Escape while the restart is under way must not carry a pause into the new
            // race, which is why time scale, sound and isPause are checked below.
            game.Press(Key.Escape);
            // The old race has to be gone first, or the wait for the start could be met by the
            // race being left.
            game.Until(() => !first.IsAlive(), "the restart");
            game.UntilGo();
            Assert.Equal(
                (3, 0, 1f, false),
                (Scene.CurrentIndex, Fuel2.Amount, Clock.Scale, SoundListener.Paused)
            );
            Assert.False(GlobalClass.Instance.isPause);

            Choose(game, "hud_restart");
            // The refusal is a notice to be acknowledged. Afterwards the scene is the same and
            // time still stands at scale 0, as the pause was never left.
            game.Click("ok");
            game.Wait(3);
            Assert.Equal((3, 0, 0f), (Scene.CurrentIndex, Fuel2.Amount, Clock.Scale));
        });

    [Fact]
    public void Quitting_leads_to_the_menu_as_a_lost_race_and_costs_nothing_more() =>
        Play(static game =>
        {
            game.StartRace(new());
            // Read after the start, so only a cost of quitting itself could change it.
            int fuel = Fuel2.Amount;
            Choose(game, "hud_quit");
            game.Until(() => Scene.CurrentIndex == LoadingManager.LoaderLevel, "the loader");

            // The loader is a scene in between; the destination is the level stored under this
            // key.
            Assert.Equal(LoadingManager.MenuLevel, SignedSettings.Int(LoadingManager.LevelKey));
            Assert.Equal(
                (fuel, 1f, false, true),
                (Fuel2.Amount, Clock.Scale, SoundListener.Paused, SeasonController.raceLost)
            );
        });

    [Fact]
    public void The_first_booster_is_free_and_is_used_up_by_the_start() =>
        Play(static game =>
        {
            Economy.lockedFeatureLevel = 0;
            var player = game.LoadRace(new()).carsInfo[0];
            float plain = player.maxHealth;
            game.Click("close");
            Assert.Equal(0, Clock.Scale);
            game.Click("hud_choose_boosters");

            // The button works as a toggle: the second click takes the booster out again, and the
            // list must be empty before the third puts it back.
            game.Click("Health booster");
            game.Click("Health booster");
            Assert.Empty(BoosterController.Instance.installedBoosters);
            game.Click("Health booster");
            // A second booster is not included in the free offer, so this click leaves only the
            // health booster installed, and "close" dismisses what it opened.
            game.Click("Nitro booster");
            game.Click("close");
            Assert.Equal([BoosterType.Health], BoosterController.Instance.installedBoosters);

            game.Click("hud_done");
            game.Click("hud_start_race");
            game.UntilGo();
            Assert.True(player.maxHealth > plain);
            Assert.False(Inventory.HasBooster());
        });

    [Fact]
    public void Four_boosters_take_turns_on_the_card_and_each_adds_what_it_prints() =>
        Play(static game =>
        {
            Economy.lockedFeatureLevel = 0;
            var car = game.LoadRace(new()).PlayerCar;
            BoosterType[] kinds =
            [
                BoosterType.Damage,
                BoosterType.Nitro,
                BoosterType.Health,
                BoosterType.Shield,
            ];
            game.Click("close");
            foreach (var kind in kinds)
                Inventory.AddItem(
                    ItemGenerator.HelperGenerateBoosterItem(EnumHandler.Get_BoosterName_ByID(kind)),
                    ""
                );
            game.Click("hud_choose_boosters");
            foreach (var kind in kinds)
                game.Click($"{kind} booster");
            game.Click("hud_done");

            var card = guicontrollers.Instance!.boosterParent.GetBelow<CardInfo>()!;
            // The first kind is appended again to prove that the cards go round: Damage, Nitro,
            // Health, Shield, Damage, each within two seconds.
            foreach (var kind in kinds.Append(kinds[0]))
                game.Until(() => card.bType == kind, $"the {kind} card", seconds: 2);
            Assert.True(game.Sees("+20%"));

            // Measured after choosing but before the start, since the boosters take effect only
            // with the start.
            float[] plain = Strengths();
            game.Click("hud_start_race");
            game.UntilGo();
            // Both arrays list the strengths in the same order, so each pair is one value before
            // and after: 100 must become 120, in line with the printed +20%.
            Assert.All(Strengths().Zip(plain), pair => Assert.Equal(1.2f, pair.First / pair.Second, 0.01f));

            // Cars start unarmed, so the damage booster is worth something only if it outlasts a pick-up.
            float[] Strengths() =>
                [
                    car.Require<CarInfo>().maxHealth,
                    car.Require<CarInfo>().maxShield,
                    car.Require<CarNitro>().MaxNitro,
                    .. car.GetBelow<WeaponInitializer>()!
                        .weapons!.Select(weapon => weapon!.Require<GunInfo>().damage),
                ];
        });

    [Fact]
    public void The_race_buttons_hand_over_the_wheel_respawn_the_car_and_lead_home() =>
        Play(static game =>
        {
            game.InstallData();
            // The player is raised to the level that unlocks the autopilot before the race starts,
            // since its button is clicked below.
            PlayerLevel.Init(Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.AutoPilot), 0);
            var race = game.StartRace(new());
            var hud = guicontrollers.Instance!;
            var driver = race.playerCarHandler.aiDriverController;
            game.Click("autopilot");
            game.Wait(10);
            Assert.False(driver.IsPlayer);
            game.Click("autopilot");
            Assert.True(driver.IsPlayer);

            game.Click("camera");
            Assert.False(hud.aimGUIDynamic.globalActivity);
            game.Click("camera");

            // The label must be free first, so that the test message is shown at once and the
            // click cannot skip another one.
            game.Until(() => !hud.centerMessage.l_text.Enabled, "a quiet moment");
            hud.centerMessage.AddMessage("Click", "me", whiteFirst: true, largeText: false, withBg: true);
            game.Click(hud.centerObject);
            // Either an empty label or a different text counts as skipped, as another message may
            // follow directly.
            game.Until(
                () => !hud.centerMessage.l_text.Enabled || hud.centerMessage.l_text.Text != "Click",
                "the skip",
                seconds: 1
            );

            // Shown by force, which spares the test from getting the car stuck.
            AIRespawnBehaviour.ShowRespawnOption(true);
            game.Click("hud_respawn");
            game.Until(() => race.carsInfo[0].IsImmortal, "the respawn", seconds: 2);
            Assert.False(game.CanClick("hud_respawn"));

            // The shipped menu asks first; this is the button that would not.
            game.Wait(4);
            game.Press(Key.Escape);
            var menu = PauseMenu.Instance!.Node;
            // A button is built here and borrows the black wall of the menu's GUIReload, which is
            // looked up even if inactive. It is attached to the open pause menu before being
            // clicked.
            var home = Theme
                .PrimaryButton("hud_quit")
                .Named("home")
                .OnLayer(500)
                .With(
                    new GUIHome { tcBlackWall = menu.GetBelow<GUIReload>(includeInactive: true)!.tcBlackWall! }
                );
            menu.With(home);
            game.Click(home);
            game.Until(() => Scene.CurrentIndex == LoadingManager.LoaderLevel, "the loader", seconds: 3);
            Assert.Equal(
                (LoadingManager.MenuLevel, 1f),
                (SignedSettings.Int(LoadingManager.LevelKey), Clock.Scale)
            );
        });

    /// <summary>
    /// Pauses, picks an entry and answers its question with "yes". It expects a running race,
    /// because Escape would close a menu that is already open.
    /// </summary>
    static void Choose(Playtester game, string button)
    {
        game.Wait(1);
        game.Press(Key.Escape);
        game.Click(button);
        game.Click("yes");
    }

    static void DieForGood(Playtester game, CarInfo player, guicontrollers hud)
    {
        game.Wait(8);
        // Respawning is barred before the blow, so that the death ends the player's race.
        player.RespawnRestricted = true;
        player.TakeDamage(1e6f, 1, 1, shooterID: 1, player.Node.Position, WeaponType.Machinegun);
        game.Wait(1);
        Assert.True(player.isBurning);
        Assert.False(hud._speedometer.ActiveInTree);
    }
}
