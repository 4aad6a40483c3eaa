/*
 * Checks that the campaign's tables agree with each other and that a player with the smallest
 * income can get through them. The first tests compare events, tracks, bosses, prices and rewards
 * directly. The long one plays the events in order: it buys a car, fits what the cards and cash
 * allow, asks RaceAdvisor for a rating and then collects the win. Cash, cards, level and car carry
 * over from one event to the next, so a change to one price or reward can make a much later event
 * fail.
 */
using Xunit.Abstractions;
using static Darodo.Career.SeasonController;

namespace Darodo.Career.Tests.Balance;

public sealed class ShippedCampaignTests(ITestOutputHelper output) : GameTest
{
    static SeasonController Catalogue => SeasonController.Instance;
    static Economy Prices => Economy.Instance;

    [Fact]
    public void Sixteen_bosses_close_chapters_that_use_every_mode_and_ring()
    {
        var events = Catalogue.events;
        // Event ids must equal their positions, 0 to 112, without gaps.
        Assert.Equal(Enumerable.Range(0, 113), events.Select(race => race.eventID));
        Assert.Equal(events.Count, Strings.Instance.Eventnames.Count);
        Assert.Empty(ModeRoster.OfEvents.Except(events.Select(race => race.Mode)));
        // Except leaves the pairs of track and direction that no event uses, so an empty result
        // means each ring is raced both ways.
        Assert.Empty(
            Track
                .All.SelectMany(track => new[] { (track.Code, 1), (track.Code, -1) })
                .Except(
                    events.Select(race => (EnumHandler.GetTrackNameByID(race.trackID), race.trackDirection))
                )
        );
        Assert.Equal(16, Catalogue.GetBossesCount());
        foreach (var race in events)
        {
            Assert.Equal(EnumHandler.BossIdToCar(race.chapterIndex), Catalogue.GetBossForEvent(race.eventID));
            Assert.Contains(race, Catalogue.GetAllEventsForCity(race.eventID, 0));
            // Events that share a cityIndex must share a track, because each is compared with the
            // first event of that city.
            Assert.Equal(race.trackID, Catalogue.GetFirstEventGivenCityIndex(race.cityIndex)?.trackID);
            // The equality works both ways: a hunt has a boss as its first rival, and no other
            // mode does. An event without rivals would throw here.
            Assert.Equal(race.raceMode == RaceType.Hunt, race.Rivals[0].aiType == AIType.Boss);
            Assert.Equal(race.raceMode != RaceType.Block, race.breaksAreOn);
            Assert.NotEmpty(Catalogue.GetRewardMockups(RaceEventType.Seasons, race, false, 0));
        }
    }

    [Fact]
    public void The_tutorial_can_buy_the_first_car_and_upgrade_it_with_the_first_card()
    {
        var price = Prices.GetCarPrice(CarIDs.Stephanie);
        Assert.Equal(0, price.prem);
        Assert.InRange(price.soft, 1, Profile.Cash + GlobalClass.Instance.globals.tutSoft);

        var stage = Career.Items.Instance.GetCarPartStageData(CarParts.Health, CarIDs.Stephanie, 0);
        // Single fails on no card as well as on several, so the first win has exactly one possible
        // reward, and that card must fill the only slot of the first health stage.
        var card = Assert.Single(
            Catalogue.GetRewardMockups(RaceEventType.Seasons, Catalogue.GetEvent(0), false, 0)
        );
        Assert.Equal(
            (1, card.name, 1),
            (stage.slotCount, stage.GetSlotData(0).materialId, stage.GetSlotData(0).materialCount)
        );
    }

    // The leanest player: no kills, crates, side races or credits; only the purse and the card of each win.
    [Fact]
    public void Winning_each_event_once_pays_for_a_car_that_may_enter_the_next()
    {
        foreach (var race in Catalogue.events)
        {
            Profile.GetProgress().LastPlayedEventID = race.eventID;
            // A new car is due every second chapter: chapters 0 and 1 give boss 0, chapter 5 gives
            // 5 / 2 * 2 = 4, and the cap of 7 stops at boss 14.
            BuyCar(EnumHandler.BossIdToCar(Math.Min(race.chapterIndex / 2, 7) * 2));
            // Fitting follows the purchase because part stages are read for the current car, and
            // it precedes Analyze so that the rating includes the new parts.
            FitWhatIsHeld();

            var advisor = RaceAdvisor.Instance;
            advisor.Analyze(race);
            float power = advisor.GetPlayer().powerIndex;
            output.WriteLine(
                $"{race.eventID} {race.raceMode}: level {PlayerLevel.Level}, cash {Profile.Cash}, {Profile.CarID} {power:0} "
                    + $"of {race.minCarPower} against {advisor.GetStrongestOpponent()!.powerIndex:0}, band {advisor.GetDifficultyIndex()}"
            );
            Assert.True(power >= race.minCarPower, $"Event {race.eventID} is out of reach.");
            // Band 0 is the hardest, so any higher index will do.
            Assert.True(advisor.GetDifficultyIndex() > 0, $"Event {race.eventID} is rated extreme.");
            CollectWin(race);
        }
        Assert.InRange(PlayerLevel.Level, 70, HardcodedBalance._PRODUCTION_MAX_PLAYER_LEVEL);
    }

    // The screens paint any other band red, while they call it easy.
    [Fact]
    public void Every_band_of_difficulty_is_one_of_the_four_that_have_a_colour() =>
        Assert.All(Difficulty.Instance.eventsDifficulty, band => Assert.InRange(band.difficulty, 0, 3));

    static void BuyCar(CarIDs car)
    {
        // A car already owned is selected without paying again. If the cash falls short the old
        // car stays, and the caller's power check decides whether that is enough.
        if (!Profile.CarOwned(car) && !Pay(Prices.GetCarPrice(car).soft))
            return;
        Profile.CarAdded(car);
        Profile.CarID = car;
    }

    static void FitWhatIsHeld()
    {
        // The weapon comes before the parts and so has first claim on the cash. Each item rises by
        // one stage at most per event.
        int weaponStage = Profile.GetReferenceWeapon()!.GetStage();
        if (
            Afford(
                Career.Items.Instance.GetWeaponStageData(WeaponType.RocketLauncher, weaponStage),
                weaponStage
            )
        )
            Profile.UpgradeWeapon(WeaponType.RocketLauncher, false);
        for (var part = CarParts.Nitro; part < CarParts.None; part++)
        {
            int stage = Profile.GetPlayerCarStageForCarPart(part);
            if (Afford(Career.Items.Instance.GetCarPartStageData(part, Profile.CarID, stage), stage))
                Profile.UpgradeCarpart(part, null, null);
        }
    }

    /// <summary>
    /// Pay stands last because it takes the cash at once: the cards must be there and the price
    /// must need no credits before anything is spent. The cards are only counted here, not removed.
    /// A stage with no slots passes the card check.
    /// </summary>
    static bool Afford(StageData stage, int index) =>
        Enumerable
            .Range(0, stage.slotCount)
            .Select(stage.GetSlotData)
            .All(slot => Inventory.GetMaterialCount(slot.materialId) >= slot.materialCount)
        && Prices.GetStageUpCost(stage, index) is { prem: 0 } cost
        && Pay(cost.soft);

    static bool Pay(int cash)
    {
        // Cash equal to the price is enough. On failure the balance is left untouched.
        if (Profile.Cash < cash)
            return false;
        Profile.Cash -= cash;
        return true;
    }

    static void CollectWin(RaceEvent race)
    {
        Profile.Cash += Prices.GetSeasonFinish(race.eventID, 0);
        if (race.raceMode == RaceType.Duel)
            Profile.Cash +=
                HardcodedBalance._PRODUCTION_CHAPTER_REWARD_AMOUNT_MULTIPLIER
                * Prices.GetCurrencyRewardsPve(race.eventID).softmin;
        var cards = Catalogue.GetRewardMockups(RaceEventType.Seasons, race, true, 0);
        // The event id picks the card, so each run gives the same cards and the choice varies
        // along the campaign: event 7 with three cards takes index 1.
        Inventory.AddItem(cards[race.eventID % cards.Count], "");

        // The level is read before the experience is added, so that a rise can be seen. Only the
        // reward of the level reached is paid, even if one win passes several.
        int level = PlayerLevel.Level;
        PlayerLevel.GainedExp(Experience.Instance.GetLevelExp(race.averageEnemyLevel, 0));
        if (PlayerLevel.Level > level)
            Profile.Cash += Prices.skillUpRewards[PlayerLevel.Level].soft;
    }
}
