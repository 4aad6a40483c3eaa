/*
 * Checks what the operations on the player's profile do to the balance, cars, chips, career
 * position, timers and shop stock. Each test sets up a state, calls the operation, and reads the
 * result back from wherever it lands: Profile itself, Inventory, SeasonController or an offer
 * manager. Much of that state is reached through static members, so the order of the calls within
 * a test matters. Tests that concern saving go through Restart and read the same values again, and
 * tests that concern waiting move TickClock instead of sleeping.
 */
namespace Darodo.Career.Tests.Profile;

public class ProfileOperationTests : GameTest
{
    [Fact]
    public void Transfers_are_announced_first_and_a_charge_above_the_balance_does_nothing()
    {
        Profile.Cash = 100;
        // The first two handlers note the balance as they run. "taken -100 at 100" therefore shows
        // that the announcement comes before the balance moves, while the change event follows.
        List<string> heard = [];
        UserSettings.currencyGiven += (amount, _, _, _) => heard.Add($"given {amount} at {Profile.Cash}");
        UserSettings.currencyTaken += (amount, _, _, _) => heard.Add($"taken {amount} at {Profile.Cash}");
        UserSettings.currencyAmountChanged += (delta, _) => heard.Add($"changed {delta}");

        // 101 from 100 is refused: the old balance comes back and no event is heard. Exactly 100
        // is allowed and leaves 0.
        Assert.Equal(100, Profile.GiveCurrency(-101, UserSettings.CashCode, "car"));
        Assert.Equal(0, Profile.GiveCurrency(-100, UserSettings.CashCode, "car"));
        // Setting a balance is announced as the difference: from 0 to 30 counts as 30 given.
        Assert.Equal(30, Profile.SetCurrency(30, UserSettings.CashCode, "sync"));
        Assert.Equal(["taken -100 at 100", "changed -100", "given 30 at 0", "changed 30"], heard);

        // The balance is 30 here, so a plain sum would overflow an int. The result stops at
        // int.MaxValue.
        Assert.Equal(int.MaxValue, Profile.GiveCurrency(int.MaxValue, UserSettings.CashCode, "gift"));
        Assert.Equal(0, Profile.GiveCurrency(5, 7, "unknown"));
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("http://example.org/", false)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calc.exe", false)]
    public void Only_https_links_are_taken_from_the_server(string link, bool taken)
    {
        // A refused link raises no error. Both properties then read back as the build's own web
        // address.
        Profile.Update_link = Profile.Survey_link = link;

        Assert.All(
            [Profile.Update_link, Profile.Survey_link],
            held => Assert.Equal(taken ? link : BuildSettings.WebAddress, held)
        );
    }

    [Fact]
    public void A_stage_up_uses_its_materials_replaces_the_item_and_is_saved_at_once()
    {
        Profile.CarAdded(CarIDs.Inspector);
        Profile.CarID = CarIDs.Inspector;
        // The level is read before the upgrade, so the test depends only on the rise by one.
        int level = Profile.GetPlayerCarStageLevelForCarPart(CarParts.Health);
        // Exactly the materials of the two stages are handed out, so an empty material list
        // afterwards proves that both upgrades were paid in full.
        Give(Career.Items.Instance.GetCarPartStageData(CarParts.Health, CarIDs.Inspector, 0));
        Give(Career.Items.Instance.GetWeaponStageData(WeaponType.RocketLauncher, 0));
        Assert.NotEmpty(Inventory.GetMaterials());
        // The count is the same afterwards only if each raised chip takes the place of the old
        // one.
        int upgrades = Inventory.upgradeItems.Count;

        Profile.UpgradeCarpart(CarParts.Health);
        Profile.UpgradeWeapon(WeaponType.RocketLauncher);

        // The first pass checks the state in memory. The second follows a killed restart with no
        // Save before it, so it passes only if the upgrades wrote themselves to disk.
        for (int start = 0; start < 2; start++, Restart(killed: true))
        {
            Assert.Equal(level + 1, Profile.GetInstalledCarUpgrade(CarParts.Health)!.level);
            // The ram part and the oil weapon were not upgraded, so they must stay where they
            // were.
            Assert.Equal(level, Profile.GetInstalledCarUpgrade(CarParts.Ram)!.level);
            Assert.Equal(1, Profile.allWeaponsUpgrades[(int)WeaponType.Oil]!.level);
            Assert.Empty(Inventory.GetMaterials());
            Assert.Equal(upgrades, Inventory.upgradeItems.Count);
        }
    }

    [Fact]
    public void A_car_rises_one_level_at_a_time_and_stops_at_the_top()
    {
        var car = Profile.getCurrentCar()!;
        int need = car.MaxExp;

        // Only the need of the first level is taken off. The surplus of 1,000,000 stays as
        // experience instead of buying further levels in the same call.
        car.GainedExp(need + 1_000_000);
        Assert.Equal((1, 1_000_000), (car.GetFakeLevel(), car.Exp));

        // A hundred more gains are meant to pass the top level, where experience is held at 0 and
        // the level no longer moves.
        for (int i = 0; i < 100; i++)
            car.GainedExp(1_000_000);
        Assert.Equal((car.GetMaxFakeLevel(), 0), (car.GetFakeLevel(), car.Exp));
    }

    [Fact]
    public void A_loss_keeps_the_best_place_and_a_win_moves_on_past_skipped_events()
    {
        var progress = Profile.eventProgress;
        int changes = 0;
        UserSettings.EventProgress.progressChanged += () => changes++;
        // With event 1 skipped, a win in event 0 has to land on event 2.
        SeasonController.Instance.events[1].skipEvent = true;

        // Places count from 0 and lower is better: after 2, a 4 leaves the best place at 2.
        // Neither loss raises progressChanged.
        Profile.UpdateSeasonsProgress(2);
        Profile.UpdateSeasonsProgress(4);
        Assert.Equal(
            (0, 2, false, 0),
            (progress.LastPlayedEventID, progress.BestPlace, progress.isNewEvent, changes)
        );

        // A win moves the position, sets the best place back to 6 for the new event, and raises
        // progressChanged once.
        Profile.UpdateSeasonsProgress(0);
        Assert.Equal(
            (2, 6, true, 1),
            (progress.LastPlayedEventID, progress.BestPlace, progress.isNewEvent, changes)
        );
        Assert.Equal(
            $"[{SeasonController.Instance.events[2].TrackID}]",
            Profile.GetPveTracksAsJArray().ToString()
        );
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Winning_the_last_playable_event_finishes_the_career(int skippedAfterIt)
    {
        var events = SeasonController.Instance.events;
        // TakeLast(0) yields nothing, so the first case leaves the whole campaign playable.
        foreach (var race in events.TakeLast(skippedAfterIt))
            race.skipEvent = true;
        // The index of the last event that is not skipped: with 10 events and 2 skipped, 10 - 1 -
        // 2 = 7.
        int last = Profile.eventProgress.LastPlayedEventID = events.Count - 1 - skippedAfterIt;

        Profile.UpdateSeasonsProgress(0);
        Assert.Equal((last, 1), (Profile.eventProgress.LastPlayedEventID, Profile.eventProgress.CareerFinish));

        // Reverting clears the finish mark but keeps the position, so the last event can be played
        // again.
        Profile.RevertProgress();
        Assert.Equal((last, 0), (Profile.eventProgress.LastPlayedEventID, Profile.eventProgress.CareerFinish));
    }

    [Fact]
    public void Daily_races_wait_twelve_hours_from_the_last_one_and_replays_a_day_across_a_restart()
    {
        Assert.Equal(DailyEventStatus.Alive, Profile.GetDailyEventsStatus());
        // The replay timer is updated at hour 0, three hours before the first race, so that the
        // two waits end at different times.
        Profile.UpdateConsumedEventsTimer();
        TickClock.Skip(TimeSpan.FromHours(3));
        // Five consumptions are more than the 3 replays of event 7. The count must stop at 0 and
        // not go below.
        for (int i = 0; i < 5; i++)
        {
            Profile.IncrementDailyRaceProgress();
            Profile.ConsumeEvent(7);
        }
        Save();
        Restart();

        // It is now hour 14. The last race was at hour 3, so the wait ends at hour 15 and 3600
        // seconds remain, even though a restart lies between.
        TickClock.Skip(TimeSpan.FromHours(11));
        Assert.Equal(3600, Profile.UpdateDailyEventsTimer(), 0.01);
        Assert.Equal(DailyEventStatus.Waiting, Profile.GetDailyEventsStatus());

        // At hour 16 the daily races are back, but the replays of event 7 are still used up.
        TickClock.Skip(TimeSpan.FromHours(2));
        Profile.UpdateConsumedEventsTimer();
        Assert.Equal(
            (DailyEventStatus.Alive, 5, 0),
            (Profile.GetDailyEventsStatus(), Profile.GetDailyEventReplaysLeft(), Profile.GetEventReplaysLeft(7))
        );

        // At hour 25 the replays are full again, at 3.
        TickClock.Skip(TimeSpan.FromHours(9));
        Profile.UpdateConsumedEventsTimer();
        Assert.Equal(3, Profile.GetEventReplaysLeft(7));
    }

    [Fact]
    public void A_car_is_rated_in_the_shop_as_it_will_be_once_bought()
    {
        const CarIDs Car = CarIDs.Beaver;
        // A local function and not a stored array, because the same ratings are worked out again
        // after the purchase.
        double[] Ratings() =>
            [
                .. Profile.GetCarPowerIndexAndStatBarValue(Car),
                .. Enum.GetValues<CarParts>()
                    .Select(part => (double)Profile.GetCarPartStatsBarValue(part, Car)),
            ];
        double[] inTheShop = Ratings();

        Profile.CarAdded(Car);

        Assert.Equal(inTheShop, Ratings(), (a, b) => Math.Abs(a - b) < 1e-4);
        // The first value is the power index, so only the rest are held to the range of a bar.
        Assert.All(inTheShop[1..], bar => Assert.InRange(bar, 0.15, 0.9));
        Assert.True(inTheShop[0] > Profile.PowerOf(Profile.CarID));
        Assert.True(
            Profile.GetCarPowerIndexModifiedBySingleUpgrade(
                Car,
                Profile.GenerateUpgradeItemForCar(Car, CarParts.Speed, 5)
            ) > inTheShop[0]
        );
        Assert.True(Profile.GetCarPowerIndexModifiedBySingleUpgradeWeapons(Car, 5) > inTheShop[0]);
    }

    [Fact]
    public void The_best_other_car_is_one_that_the_player_can_get()
    {
        Profile.CalcAllCarsPowerIndices();
        // The second element is a car's ID. Once that car is the current one, the next answer must
        // name another, as the current car is left out.
        Profile.CarID = (CarIDs)Profile.GetBestCarIndexAndPower()[1];

        Assert.False(EnumHandler.IsProCar(Profile.CarID));
        Assert.NotEqual((int)Profile.CarID, Profile.GetBestCarIndexAndPower()[1]);
    }

    [Fact]
    public void Offers_of_an_owned_car_are_dropped_and_the_others_are_rated()
    {
        var manager = UserSettings.OffersManager.Instance;

        // The offer with "rc" 0 is dropped as its car is owned. The one without "on" stays and is
        // called "noname".
        manager.Read(
            Json.Parse(
                """[{"t": "iap", "rc": 0, "on": "owned"}, {"t": "other"}, {"t": "iap_car", "rc": 4, "on": "new"}]"""
            )
        );

        Assert.Equal(["noname", "new"], manager.offers.Select(offer => offer.offerName));
        Assert.Equal((int)Profile.PowerOf(CarIDs.Beaver), manager.GetIapOfferCarPower());
        // Null empties the list, so no car is left to rate and the power is 0.
        manager.Read(null);
        Assert.Equal(0, manager.GetIapOfferCarPower());
    }

    [Fact]
    public void Revenge_counts_only_wins_and_stops_past_the_last_race()
    {
        Profile.UpdateRevengeProgress(2, position: 1);
        Assert.Equal((0, false), (Profile.GetRevengeProgress(2), SeasonController.revengeWon));

        // Forty wins are more than there are races: progress stops at 36, and revenge 3 is
        // untouched.
        for (int race = 0; race < 40; race++)
            Profile.UpdateRevengeProgress(2, position: 0);

        Assert.Equal(
            (36, 0, true),
            (Profile.GetRevengeProgress(2), Profile.GetRevengeProgress(3), SeasonController.revengeWon)
        );
        Assert.True(BossRevenge.Instance.IsRevengeCompleted(2, 36));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 49)]
    public void Wear_grows_only_with_the_mechanic_on_and_stops_short_of_its_limit(bool disabled, int wear)
    {
        // The switch holds back only wearout_current. The wear of the upgrades reaches 49 in both
        // cases, and 60 calls show that neither passes it.
        GlobalClass.disableMechanic = disabled;
        var car = new UserSettings.Car();

        for (int race = 0; race < 60; race++)
        {
            car.EncreaseWearout();
            car.EncreaseWearoutUpgrade();
        }

        Assert.Equal((wear, 49), (car.wearout_current, car.wearout_upgrade));
        car.ResetWearout();
        Assert.Equal((0, 49), (car.GetWearoutQuality(), car.wearout_upgrade));
    }

    [Fact]
    public void Installed_chips_are_listed_without_gaps_and_only_a_spare_one_is_free()
    {
        Profile.WeaponAdded(WeaponType.Oil);
        (Profile.FrontWeapon, Profile.BackWeapon) = (WeaponType.Mortar, WeaponType.Oil);
        // Without the speed chip, and with no chip for the mortar, two of the seven places are
        // empty. They must come last, as nulls.
        Inventory.RemoveItem(Profile.GetInstalledCarUpgrade(CarParts.Speed));

        Assert.Equal(
            ["upgrade_nitro", "upgrade_ram", "upgrade_health", "upgrade_shield", "upgrade_oil", null, null],
            Profile.GetCarInstalledUpgradesList(Profile.CarID).Select(chip => chip?.name)
        );
        // Both must be null: the installed ram and oil chips do not count as free.
        Assert.Null(Inventory.HasUpgradeFor("ram") ?? Inventory.HasUpgradeFor("oil"));

        var spare = ItemGenerator.GenerateChip(WeaponType.Oil, 3)!;
        Inventory.AddItem(spare, "");
        Assert.Equal(
            (spare.id, 2),
            (Inventory.HasUpgradeFor("oil")?.id, Inventory.GetUpgradesFor(WeaponType.Oil).Count)
        );
    }

    [Fact]
    public void The_offline_stock_has_three_rarities_of_everything_and_the_servers_goes_with_a_new_car()
    {
        Profile.FillInGeneratedItems(
            Json.Parse("""[{"name": "upgrade_ram", "type": "upgrade", "id": "known"}]""")
        );
        // The level is set before the stock is made, because the chips' levels run from 0 up to
        // it.
        PlayerLevel.Init(9, 0);
        Profile.GenerateOfflineItems();
        Profile.RegenerateUUIDForLocalItem();

        var stock = Profile.GetOfflineItems()!;
        // Three rarities for each of the five car parts and each weapon. Counting distinct pairs
        // keeps repeated chips from hiding a missing one.
        Assert.Equal(
            3 * (5 + WeaponRoster.Rows.Length),
            stock.DistinctBy(chip => (chip.name, chip.rarity)).Count()
        );
        Assert.Equal((0, 9), (stock[0].level, stock[^1].level));
        // Making the offline stock and renewing its IDs must leave the server's item alone.
        Assert.Equal("known", Assert.Single(Profile.GetGeneratedItems()!).id);

        Profile.CarAdded(CarIDs.Rusty);
        Assert.False(Profile.OnlineShopItemsAvailable());
    }

    /// <summary>
    /// Puts into the inventory what the used slots of a stage ask for, and nothing more.
    /// </summary>
    static void Give(StageData stage)
    {
        foreach (var slot in stage.UsedSlots)
            Inventory.AddItem(
                ItemGenerator.HelperGenerateMaterialItem(slot.materialId, slot.materialCount),
                ""
            );
    }
}
