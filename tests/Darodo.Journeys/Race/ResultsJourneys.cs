/*
 * Runs races to their finish, goes through the result screens and checks that rewards are paid
 * once and are still there in a later launch. A body runs inside Play, reads its parameters from
 * the one string in Argument and prints Wealth at the end. ExpectAfterRestart cuts that snapshot
 * out of the printed text and compares it with the Wealth of a further Play. Ledger listens to
 * static events, so a body must create it before the steps whose screens and grants it counts.
 * Some bodies swap the server for Nowhere or end in Die, which leaves a reward to be settled by
 * the next launch.
 */
using Darodo.Offline;

namespace Darodo.Journeys;

/// <summary>From the end of a race to the menu. Every screen is clicked at far more often than it asks for.</summary>
public sealed class ResultsJourneys : Journey
{
    /// <summary>
    /// The angle brackets let ExpectAfterRestart find the snapshot among other printed text, so no
    /// value inside may contain one. Items that are not upgrades go in as one total: trading one
    /// for another in equal number leaves the string unchanged.
    /// </summary>
    static string Wealth =>
        $"<{Profile.Cash} {Profile.Credits} {Profile.Medals} {Profile.Xp} {Inventory.nonUpgradeItems.Sum(item => item.amount)} "
        + $"{PlayerLevel.Level}:{PlayerLevel.Exp} {Profile.eventProgress.LastPlayedEventID}>";

    /// <summary>
    /// Each row travels as one string such as "Duel True", because the static lambda cannot capture
    /// mode and win. The body splits it at the blank and parses both halves back.
    /// </summary>
    [Theory]
    [InlineData(RaceType.Race, true)]
    [InlineData(RaceType.Race, false)]
    [InlineData(RaceType.TimeTravel, true)]
    [InlineData(RaceType.Block, true)]
    [InlineData(RaceType.Survival, false)]
    [InlineData(RaceType.Deathmatch, true)]
    [InlineData(RaceType.Duel, true)]
    [InlineData(RaceType.Duel, false)]
    [InlineData(RaceType.Hunt, true)]
    public void A_race_pays_each_reward_once_and_keeps_it_over_a_restart(RaceType mode, bool win) =>
        ExpectAfterRestart(
            Play(
                static game =>
                {
                    var mode = Enum.Parse<RaceType>(Argument.Split()[0]);
                    bool win = bool.Parse(Argument.Split()[1]);
                    game.OpenMenu();
                    game.Ask(CloudCustomRequests.CloudRequestRegisterPlayer);
                    // The player starts one point short of level 1, so the first point earned
                    // raises the level and the rest is carried over. If 100 were needed and the
                    // race gave 30, 99 + 30 would end as level 1 with 29, which is the experience
                    // - 1 asserted below.
                    int needed = PlayerLevel.MaxExp;
                    PlayerLevel.Init(0, needed - 1);
                    // The widest gap in levels, in one direction or the other, decides who wins;
                    // the assertion on position confirms it before the rewards are judged.
                    game.StartRace(
                        new()
                        {
                            Mode = mode,
                            Level = win ? RaceSetup.TopLevel : 0,
                            OpponentLevel = win ? 0 : RaceSetup.TopLevel,
                            Adjust = race =>
                            {
                                // Starting from event 0, not yet completed, a win is expected to
                                // move LastPlayedEventID to 1 and a loss to leave it at 0.
                                race.eventID = 0;
                                race.isCompletedAtStart = false;
                            },
                        }
                    );
                    // The cash is read at the same point where the ledger starts, after the race
                    // is set up. A change between the two would be missing from the grants and
                    // upset the balance checked below.
                    long cash = Profile.Cash;
                    var ledger = new Ledger();
                    game.Autopilot();
                    game.ClickThroughResults();

                    int position = RaceResults.playerResult.position;
                    // The gain is worked out afresh from the opponents' average level and the
                    // place, so the check does not rely on what the screens showed.
                    int experience = Experience.Instance.GetLevelExp(
                        SeasonController.raceEventSelected!.averageEnemyLevel,
                        position
                    );
                    Assert.Equal(win, position == 0);
                    Assert.Equal((1, experience - 1), (PlayerLevel.Level, PlayerLevel.Exp));
                    Assert.Equal(
                        win ? ["results", "level", "bonuses", "card"] : ["results", "level", "bonuses"],
                        ledger.Screens
                    );
                    // A reward paid twice leaves two equal tuples of source, currency and amount,
                    // and Distinct then yields a shorter list.
                    Assert.Equal(ledger.Grants.Distinct(), ledger.Grants);
                    // PlayerLevel.Level is already 1 here, so the prize expected is that of the
                    // level just reached, not of the one the race was started on.
                    Assert.Contains(
                        (
                            "act_finish_pve",
                            UserSettings.CashCode,
                            RaceResults.FinishReward(position, PlayerLevel.Level)
                        ),
                        ledger.Grants
                    );
                    Assert.Contains(ledger.Grants, grant => grant.Source == "faucet_levelup_skill");
                    // Amounts are summed as the events report them, so the balance holds only with
                    // fines reported as negative: 1000 at the start, +500 and -20 must leave 1480.
                    Assert.Equal(
                        cash
                            + ledger
                                .Grants.Where(grant => grant.Currency == UserSettings.CashCode)
                                .Sum(grant => grant.Amount),
                        Profile.Cash
                    );
                    Assert.Equal(win ? 1 : 0, ledger.Drops);
                    Assert.Equal(win ? 1 : 0, Profile.eventProgress.LastPlayedEventID);
                    // Of the modes run here, a won duel alone is expected to leave a chapter
                    // reward.
                    Assert.Equal(win && mode == RaceType.Duel ? 1 : 0, CardsPanel.chapterRewards.Count);
                    // Printed after the last step that can pay, since the restarted game is held
                    // to exactly this snapshot.
                    Console.WriteLine(Wealth);
                },
                $"{mode} {win}"
            )
        );

    [Fact]
    public void A_won_race_moves_a_boss_s_revenge_on_if_it_was_the_next_one() =>
        Play(game =>
        {
            game.OpenMenu();
            // This must be the array the game itself updates, because the test both sets it and
            // reads the results from it. With 4 stored for boss 2, event 4 is his next one and
            // event 3 has already been passed.
            int[] progress = Profile.eventProgress.bossRevenges;
            progress[2] = 4;
            Win(boss: 2, 3);
            Win(boss: -1, 4); // a daily race
            // Summing over the bosses shows more than reading entry 2 would: a win credited to the
            // wrong boss would also take the total above 4.
            Assert.Equal((4, false), (progress.Sum(), SeasonController.revengeWon));
            Win(boss: 2, 4);
            Assert.Equal((5, true), (progress[2], SeasonController.revengeWon));

            void Win(int boss, int eventId)
            {
                game.StartRace(
                    new()
                    {
                        Laps = -10,
                        Level = RaceSetup.TopLevel,
                        OpponentLevel = 0,
                        Adjust = race =>
                        {
                            race.eventType = RaceEventType.Revenge;
                            (race.bossIndexForRevenge, race.eventID) = (boss, eventId);
                        },
                    }
                );
                game.Autopilot();
                // The results are not clicked through, so the win has to be recorded within this
                // second.
                game.Wait(1);
                Assert.Equal(0, RaceResults.playerResult.position);
            }
        });

    /// <summary>
    /// The first launch wins the duel and is killed before the reward is paid, either with the
    /// results on screen or one second after the finish. The second launch has to pay it, and a
    /// third confirms what was stored.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_final_duel_won_just_before_a_kill_is_paid_by_the_next_launch_which_shows_the_finale(
        bool seesResults
    )
    {
        Play(
            static game =>
            {
                game.OpenMenu(TestProfile.Finished, prepare: Profile.RevertProgress);
                PlayerLevel.Init(0, PlayerLevel.MaxExp - 1);
                game.StartRace(
                    new()
                    {
                        Mode = RaceType.Duel,
                        Level = RaceSetup.TopLevel,
                        OpponentLevel = 0,
                        Adjust = race =>
                        {
                            // The duel takes the campaign's current position and is given a single
                            // material as its reward, so the count of m_80 tells whether it has
                            // been paid.
                            race.eventID = CampaignPage.Position;
                            race.isCompletedAtStart = false;
                            race.reward = ["m_80", "0", "0"];
                        },
                    }
                );
                game.Autopilot();
                if (bool.Parse(Argument))
                    game.Until("Results");
                else
                    game.Wait(1);
                // Nothing may be paid yet. If the level or the material had already moved, the
                // next launch would prove nothing by showing them.
                Assert.Equal((0, 0), (PlayerLevel.Level, Inventory.GetMaterialCount("m_80")));
                Die();
            },
            $"{seesResults}"
        );
        ExpectAfterRestart(
            Play(static game =>
            {
                // Created before the menu opens, because the outstanding duel is paid on the way
                // there and a later ledger would miss the grant.
                var ledger = new Ledger();
                game.OpenMenu(TestProfile.Stored, GlobalClass.Panel.Map);
                game.Until("Leave the chapter");
                Assert.Equal(
                    (1, 1, 1),
                    (PlayerLevel.Level, Profile.eventProgress.CareerFinish, Inventory.GetMaterialCount("m_80"))
                );
                Assert.Single(ledger.Grants, grant => grant.Source == "act_finish_pve");
                new MenuWalker(game).Until(
                    () => game.Sees(Strings.Instance.GetCutsceneText("outro_1")),
                    "the finale"
                );
                // The snapshot must be printed before Die. Ending this launch by a kill as well
                // means the comparison after it also shows that the payment had been stored by
                // then.
                Console.WriteLine(Wealth);
                Die();
            })
        );
    }

    [Fact]
    public void A_cup_race_gives_points_a_rank_and_medals_to_spend_and_the_ended_cup_pays_once() =>
        ExpectAfterRestart(
            Play(static game =>
            {
                // Medals start at zero, so whatever is there after the race was won in it.
                game.OpenMenu(
                    TestProfile.MidCampaign,
                    prepare: () => Profile.SetCurrency(0, UserSettings.MedalsCode, "test")
                );
                const int Level = 28;
                // One point below the threshold for level 29, so the race is sure to raise the
                // level and the reward below must be looked up for Level + 1.
                PlayerLevel.Init(Level, Experience.Instance.GetPlayerExp(Level) - 1);
                game.StartOnlineRace(RaceEventType.OnlineCup);
                var ledger = new Ledger();
                game.Autopilot();
                game.ClickThroughResults();
                Assert.Equal(Level + 1, PlayerLevel.Level);
                // Single also guards against a double payment: a second act_finish_pvp grant makes
                // it throw.
                Assert.Equal(
                    Economy.Instance.GetLevelFinish(Level + 1, RaceResults.playerResult.position),
                    ledger.Grants.Single(grant => grant.Source == "act_finish_pvp").Amount
                );
                // Only the last three screens are compared, which leaves open what is shown before
                // the bonuses.
                Assert.Equal(["bonuses", "cup", "card"], ledger.Screens[^3..]);
                Assert.True(Profile.Medals > 0);
                Assert.Equal(ledger.Grants.Distinct(), ledger.Grants);

                game.OpenMapTab("online cup");
                game.ClickWayTo<LeaderboardPanel>();
                var board = LeaderboardPanel.Instance!;
                Assert.True(Profile.Pvp_world_cup_rating_new > 0);
                Assert.Equal($"{Profile.Pvp_world_cup_rating_new}", board.playerData.l_rating.Text);
                // The rank is counted from zero and displayed from one, so rank 0 must read 1. The
                // leading bracket keeps a longer number from matching: "]11" does not end in "]1".
                Assert.EndsWith(
                    $"]{OnlineEventsManager.Instance.onlineCup.rank + 1}",
                    board.playerData.l_rank.Text
                );

                // Read before the clock is moved, because the prize for the ended cup is paid in
                // credits after the skip.
                long credits = Profile.Credits;
                game.Skip(TimeSpan.FromHours(25));
                List<int> prizes = [];
                WorldCupResultsPanel.rewardEvent += (_, _, amount) => prizes.Add(amount);
                game.OpenMapTab("online cup");
                game.Click("Continue");
                game.Click("Continue");
                game.Until("Map");
                game.Wait(3);
                // A second visit to the ended cup gives it the chance to pay again. That would put
                // a second entry into prizes, and Assert.Single would fail.
                game.OpenMapTab("online cup");
                game.Wait(3);
                Assert.Equal(credits + Assert.Single(prizes), Profile.Credits);

                new Shopper(game).GoToBlackMarket();
                var offer = Find.First<BlackMarket>()!.items.MinBy(card => card.price)!;
                Profile.GiveCurrency(offer.price, UserSettings.MedalsCode, "test"); // a low place wins too few
                // Read after the gift, so the purchase must take off exactly the price: 5 medals
                // won and an offer at 40 make 45, and 5 must remain.
                long won = Profile.Medals;
                game.Click(offer.b_exchange_button);
                game.Click("yes");
                new Shopper(game).TurnCards();
                Assert.Equal(won - offer.price, Profile.Medals);
                Console.WriteLine(Wealth);
            })
        );

    [Fact]
    public void A_series_win_is_pending_until_it_is_cashed_out_once() =>
        ExpectAfterRestart(
            Play(static game =>
            {
                Economy.lockedFeatureLevel = 0;
                game.OpenMenu(TestProfile.MidCampaign);
                game.StartOnlineRace(RaceEventType.OnlineSeries);
                var ledger = new Ledger();
                game.Click("Curator button");
                game.Click("hud_start_race");
                game.Autopilot();
                game.ClickThroughResults();
                // The race ends on the card screen, yet no card has dropped: the win is only
                // pending until the series is cashed out.
                Assert.Equal(("card", 0), (ledger.Screens[^1], ledger.Drops));

                int rewards = 0;
                OnlineSeriesResultsPanel.rewardEvent += (_, _, _) => rewards++;
                game.OpenMapTab("online series");
                // Taken just before the cash-out, so a difference afterwards comes from the series
                // prize and not from the race.
                string before = Wealth;
                game.ClickWayTo<OnlineSeriesRewardsPreview>();
                game.Click("series_cash_out");
                game.Until("SeriesResults");
                game.Click("Card");
                game.Click("Continue");
                game.Until("Map");
                game.Wait(3);
                // The tab is opened again after the prize was collected, so that a repeated
                // payment would raise rewards to 2.
                game.OpenMapTab("online series");
                game.Wait(3);
                Assert.Equal(1, rewards);
                Assert.NotEqual(before, Wealth);
                Console.WriteLine(Wealth);
            })
        );

    [Fact]
    public void A_cup_race_pays_its_cash_once_though_the_game_is_killed_before_the_server_answers()
    {
        Play(static game =>
        {
            game.OpenMenu(TestProfile.MidCampaign);
            game.StartOnlineRace(RaceEventType.OnlineCup);
            // The server goes away only once the race is running, so the start succeeds and the
            // result gets no answer before the kill.
            OfflineServices.Install(new(Nowhere));
            game.Autopilot();
            game.Wait(1);
            Die();
        });
        // Two launches follow on the same stored profile. The first must pay the outstanding race
        // exactly once, and the second must find nothing left to pay.
        foreach (int payments in new[] { 1, 0 })
            Play(
                static game =>
                {
                    // The payment falls due while the menu opens, so the ledger has to be
                    // listening before that.
                    var ledger = new Ledger();
                    game.OpenMenu(TestProfile.Stored);
                    Assert.Equal(Argument, $"{ledger.Grants.Count(grant => grant.Source == "act_finish_pvp")}");
                },
                $"{payments}"
            );
    }

    [Fact]
    public void An_unregistered_player_gets_from_an_online_race_to_the_menu_with_its_cash() =>
        Play(static game =>
        {
            game.OpenMenu(TestProfile.MidCampaign);
            game.StartOnlineRace(RaceEventType.OnlineCup);
            // The id is taken away after the online race has started, so the player is
            // unregistered only when the result is due.
            Profile.Id = UserSettings.Unset;
            var ledger = new Ledger();
            game.Autopilot();
            game.Click("ok");
            game.ClickThroughResults();
            // Neither the cup nor the card screen follows the bonuses for this player, but the
            // finishing cash is still paid, and once.
            Assert.Equal("bonuses", ledger.Screens[^1]);
            Assert.Single(ledger.Grants, grant => grant.Source == "act_finish_pvp");
        });

    /// <summary>
    /// Takes the last snapshot in the text, from the last opening bracket through the last closing
    /// one: "a &lt;1 2&gt; b &lt;3 4&gt; c" gives "&lt;3 4&gt;". The + 1 is there because the end
    /// of a range is exclusive. Text without a snapshot makes the range invalid or empty.
    /// </summary>
    void ExpectAfterRestart(string printed) =>
        Play(
            static game =>
            {
                // Neither a menu nor a race comes before the comparison, so what is compared is
                // what the earlier launch stored.
                game.InstallData();
                Assert.Equal(Argument, Wealth);
            },
            printed[printed.LastIndexOf('<')..(printed.LastIndexOf('>') + 1)]
        );

    /// <summary>Notes the screens that open and what they grant.</summary>
    sealed class Ledger
    {
        /// <summary>
        /// The events are static and the handlers are not removed, so a ledger goes on recording
        /// from its creation until the process ends.
        /// </summary>
        public Ledger()
        {
            ResultsPanel.screenActivated += () => Screens.Add("results");
            LvlUpPanelData.screenActivated += () => Screens.Add("level");
            BonusPanel.screenActivated += () => Screens.Add("bonuses");
            PvpResultsPanel.screenActivated += () => Screens.Add("cup");
            CardsPanel.screenActivated += () => Screens.Add("card");
            CardsPanel.dropEvent += (_, _, _) => Drops++;
            UserSettings.currencyGiven += Note;
            UserSettings.currencyTaken += Note; // each wreck is fined

            // One handler serves both giving and taking, so Grants holds income and fines together
            // in the order they occurred.
            void Note(int amount, int currency, string source, string _) =>
                Grants.Add((source, currency, amount));
        }

        public List<string> Screens { get; } = [];
        public List<(string Source, int Currency, int Amount)> Grants { get; } = [];
        public int Drops { get; private set; }
    }
}
