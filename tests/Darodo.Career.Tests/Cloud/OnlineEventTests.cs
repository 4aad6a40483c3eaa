/*
 * Takes the cup and the series through their whole life: fetch, race, expiry, collection and the
 * start of the next event. Fetch brings the current events into OnlineEventsManager, which Cup and
 * Series read, and Race starts a race by its key and then claims its result with the same key. A
 * race needs a Fetch before it, since the key comes from the fetched event. Time moves through
 * TickClock, so an expiry is reached by skipping to it.
 */
using static Darodo.Career.CloudCustomRequests;
using Status = Darodo.Career.OnlineEventStatus;

namespace Darodo.Career.Tests.Cloud;

public sealed class OnlineEventTests : CloudTest
{
    public OnlineEventTests()
    {
        Register();
        PlayerLevel.Init(20, 0);
        Economy.lockedFeatureLevel = 0;
    }

    static OnlineCup Cup => OnlineEventsManager.Instance.onlineCup;
    static OnlineSeries Series => OnlineEventsManager.Instance.onlineSeries;
    /// <summary>
    /// Worked out anew at each use, so after a Fetch it can mean the next leg. A test that needs
    /// the earlier race must hold it in a local.
    /// </summary>
    static SeasonController.PvpEvent SeriesRace => Series.pvpEvents[Series.GetActiveEventIndex()];

    [Fact]
    public void A_cup_is_raced_ranked_and_paid_once()
    {
        Fetch();
        Assert.True(
            Cup.IsFirstRace()
                && Cup.GetEventStatus() == Status.Alive
                && !OnlineEventsManager.Instance.FetchRequired()
        );
        // Kept because the same key is claimed again below, and the second claim must be refused.
        string key = Cup.pvpEvent.pvpRaceKey;
        Race(Cup.pvpEvent, place: 0, kills: 2);
        // The win gives 50 and two kills give 6, which makes the 56 that the next race starts
        // from.
        Assert.Equal([50, 6, 0, 0], Cup.pointsData.Select(line => line.points));
        Assert.Equal(Currencies.Medals, Profile.PopReceivedItem()?.name);
        Assert.Equal(
            Cup.rank,
            Leaderboard.leaderboardPages[0].entries.Single(entry => entry.isMe == 1).position
        );
        Assert.Equal("pvpRaceRewardsException", Ask(() => CloudRequestGetPvpRaceRewards(0, 2, 0, key)));

        Fetch();
        Race(Cup.pvpEvent, place: 0);
        Assert.Equal((56, 111), (Profile.Pvp_world_cup_rating_old, Profile.Pvp_world_cup_rating_new));
        Succeed(() => CloudRequestCollectRewards(true, false));
        // Collecting from a cup that is still alive succeeds but pays nothing.
        Assert.Empty(Cup.rewards);

        // Stopping 30 seconds short and restarting shows that the end time is stored: the cup is
        // still alive with exactly 30 seconds left.
        TickClock.Skip(TimeSpan.FromSeconds(Cup.countdownTime - 30));
        SaveAndRestart();
        Fetch();
        Assert.Equal((Status.Alive, 30), (Cup.GetEventStatus(), Cup.pvpEvent.expirationTime));
        TickClock.Skip(TimeSpan.FromSeconds(30));
        Race(Cup.pvpEvent, place: 0);
        Fetch();
        Assert.Equal(Status.CollectRewards, Cup.GetEventStatus());
        // Read before collecting, while the finished cup's tiers and rating are still the ones
        // shown.
        var marked = Cup.rewardTiers[Cup.TierReached()];
        Succeed(() => CloudRequestCollectRewards(true, false));
        Assert.Equal(marked.reward.amount, Assert.Single(Cup.rewards).amount);
        Fetch();
        Assert.True(Cup.IsFirstRace() && Cup.GetEventStatus() == Status.Alive);
        Succeed(() => CloudRequestCollectRewards(true, false));
        Assert.Empty(Cup.rewards);

        Race(Cup.pvpEvent, place: 0);
        Fetch();
        // The race of the ending cup is held and run only after the next cup has begun. A rating
        // of 50 is one first win, so the old cup's points are not added in.
        var shown = Cup.pvpEvent;
        TickClock.Skip(TimeSpan.FromSeconds(Cup.countdownTime));
        Fetch();
        Succeed(() => CloudRequestCollectRewards(true, false));
        Fetch();
        Race(shown, place: 0);
        Assert.Equal(50, Cup.rating);
    }

    [Fact]
    public void Progress_falls_exactly_when_the_league_rises_all_the_way_to_the_top()
    {
        // Place repeats every three races and kills every two, so each of the six combinations
        // comes up 25 times.
        for (int race = 0; race < 150; race++)
        {
            int league = Profile.League;
            Fetch();
            Race(Cup.pvpEvent, place: race % 3, kills: race % 2 * 500);
            // Progress within a league lies between 0 and 1, so a fall can only mean that the
            // league rose by one. The league is read before the race for this comparison.
            Assert.Equal(Profile.Rn_new < Profile.Rn_old ? league + 1 : league, Profile.League);
            Assert.InRange(Profile.Rn_new, 0, 1);
        }
        Assert.Equal(Economy.Instance.rankUpRewards.Length - 1, Profile.League);
    }

    [Fact]
    public void A_profile_brought_from_another_machine_keeps_its_rank()
    {
        (Profile.Rating, Profile.League) = (550, 3);
        // The rating and league are set locally first, so this Fetch would show it if the server
        // side put its own values over them.
        Fetch();
        Assert.Equal((550, 3), (Profile.Rating, Profile.League));
    }

    /// <summary>
    /// A series that was not lost pays one card for each win. A lost one has status 0 and gives one
    /// card more than its wins: two wins and a defeat make three.
    /// </summary>
    [Theory]
    [InlineData(2, "cash out", 1, 2)]
    [InlineData(6, "won", 1, 6)]
    [InlineData(1, "time runs out", 1, 1)]
    [InlineData(2, "defeat", 0, 3)]
    [InlineData(0, "give up", 0, 1)]
    public void A_series_ends_in_one_collection(int wins, string ending, int status, int cards)
    {
        for (int leg = 0; leg < wins; leg++)
        {
            Fetch();
            Assert.Equal((Status.Alive, leg), (Series.GetEventStatus(), Series.GetActiveEventIndex()));
            Race(SeriesRace, place: 0);
        }
        Fetch();
        if (ending == "defeat")
            Race(SeriesRace, place: 1);
        // A race that is started and never claimed counts as lost at the next Fetch.
        if (ending == "give up")
            Succeed(() => CloudRequestStartPvpRace(SeriesRace.pvpRaceKey));
        if (ending == "time runs out")
        {
            TickClock.Skip(TimeSpan.FromSeconds(Series.countdownTime - 30));
            Fetch();
            Assert.Equal((Status.Alive, 30), (Series.GetEventStatus(), Series.pvpEvents[0].expirationTime));
            TickClock.Skip(TimeSpan.FromSeconds(30));
        }
        Fetch();
        // Cashing out is collecting from a series that is still alive; the other endings have
        // already closed it.
        Assert.Equal(ending == "cash out" ? Status.Alive : Status.CollectRewards, Series.GetEventStatus());
        Assert.Equal(status == 0, Series.GetResultPerformance() == 0);

        Succeed(() => CloudRequestCollectRewards(false, true));
        Assert.Equal((status, cards), (Series.rewardsStatus, Series.GetCollectedRewards().Count));
        // A card names the amount of a currency only.
        Assert.All(
            Series.GetCollectedRewards(),
            reward => Assert.True(reward.type == ItemTypes.Currency || reward.amount == 1)
        );
        Succeed(() => CloudRequestCollectRewards(false, true));
        Assert.Empty(Series.GetCollectedRewards());
        Fetch();
        // When time runs out the next series is open at once. A series finished earlier leaves a
        // countdown instead.
        Assert.Equal(ending == "time runs out" ? Status.Alive : Status.Countdown, Series.GetEventStatus());
    }

    /// <summary>
    /// One leg is already won. A late second race changes nothing, so one prize remains; a timely
    /// win makes two, and a timely defeat loses the series, which counts here as 0.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 1)]
    [InlineData(false, 1, 1)]
    [InlineData(true, 0, 2)]
    [InlineData(true, 1, 0)]
    public void A_series_race_counts_if_it_began_before_the_end(bool inTime, int place, int prizes)
    {
        Fetch();
        Race(SeriesRace, place: 0);
        Fetch();
        var late = SeriesRace;
        // In the timely case the race starts half a second before the end and is claimed half a
        // second after it, so the start decides and not the claim.
        TickClock.Skip(TimeSpan.FromSeconds(Series.countdownTime - (inTime ? 0.5 : 0)));
        Succeed(() => CloudRequestStartPvpRace(late.pvpRaceKey));
        TickClock.Skip(TimeSpan.FromSeconds(1));
        Succeed(() => CloudRequestGetPvpRaceRewards(place, 0, 0, late.pvpRaceKey));
        Assert.Equal(inTime && place == 0, Profile.HasReceivedItem());

        Fetch();
        Succeed(() => CloudRequestCollectRewards(false, true));
        Assert.Equal(prizes, Series.rewardsStatus == 1 ? Series.GetCollectedRewards().Count : 0);
    }

    [Fact]
    public void Rivals_race_on_unlocked_tracks_at_the_players_level_and_replay_a_run_at_their_own_pace()
    {
        EditData("rivallaps.json", laps => laps["runs"] = Json.Parse("""{"2+":[40,100,1,80,200,-1]}"""));
        Array.Fill(Profile.getCurrentCar()!.stages, 5);
        Succeed(() =>
            CloudRequestSharePvpProfile(
                Json.Parse($$"""{"id":"{{Profile.Id}}","tid":2,"did":-1,"roadpoints":[55,90,2]}""")
            )
        );
        Fetch();
        Assert.All(Series.pvpEvents.Append(Cup.pvpEvent), race => Assert.Equal(2, race.TrackID));
        // The player's car stands at 5 in all stages, and the rivals go from one level above it
        // down to 2.
        Assert.Equal([6, 5, 4, 3, 2], SeriesRace.enemies.Select(enemy => enemy.carUpgrades[0].level));
        Assert.Equal(5, SeriesRace.pvpEnemyStats.DistinctBy(rival => rival.name).Count());
        // The average over equal stretches is the harmonic mean of the point speeds: 100 and 200
        // give about 133, not 150. The factor 3.6 turns metres per second into kilometres per
        // hour.
        Assert.All(
            SeriesRace.pvpEnemyStats,
            rival => Assert.Equal(rival.avgSpeed * 3.6f, 2 / rival.roadPoints.Sum(point => 1 / point.speed), 1f)
        );

        Race(SeriesRace, place: 0);
        Fetch();
        // After a race the rivals of the next leg follow the run shared above, whose single point
        // lies at distance 55.
        Assert.All(
            SeriesRace.pvpEnemyStats,
            rival => Assert.Equal(55, Assert.Single(rival.roadPoints).distance)
        );
    }

    [Fact]
    public void Boards_are_paged_and_filtered_and_place_the_player_after_a_race()
    {
        Profile.Username = "Вера";
        Profile.Country = "DE";
        Succeed(() => CloudRequestGetPvpLeaderboard(0, 3, 2, 7, "0"));
        Assert.Equal((15, -1), (Leaderboard.GetMaxPages(), Leaderboard.GetPlayerEntry().position));
        // Pages count from zero: page 3 of seven rows starts at position 21, and two pages reach
        // 34. The player has not raced yet and so has position -1.
        Assert.Equal(
            Enumerable.Range(21, 14),
            Leaderboard.LeaderboardPages.SelectMany(page => page.entries).Select(entry => entry.position)
        );

        Fetch();
        Race(Cup.pvpEvent, place: 3);
        Succeed(() => CloudRequestGetPvpLeaderboard(0, 0, 2, 7, "DE"));
        var entries = Leaderboard.LeaderboardPages.SelectMany(page => page.entries).ToList();
        Assert.All(entries, entry => Assert.Equal("DE", entry.country));
        Assert.Equal(entries.OrderByDescending(entry => entry.experience), entries);
        var me = entries[Leaderboard.GetPlayerEntry().position];
        Assert.Equal(("Вера", 1, Profile.Rating, 1), (me.name, me.isMe, me.experience, me.loses));
        // Page 3 was loaded by the first request, so -1 shows that a new request replaces the old
        // pages.
        Assert.Equal(-1, Leaderboard.GetPageId(3));

        int place = Leaderboard.GetPlayerEntry().position;
        // With position 5, pages of 5 rows put the player first on page 1, and pages of 6 put the
        // player last on page 0.
        foreach (int rows in (int[])[place, place + 1]) // the first of a page, and the last
        {
            Succeed(() => CloudRequestGetPvpLeaderboard(0, 0, 2, rows, "DE"));
            Assert.Contains(
                Leaderboard.LeaderboardPages[Leaderboard.GetPlayerPage()].entries,
                entry => entry.isMe == 1
            );
        }

        Succeed(() => CloudRequestGetPvpLeaderboard(1, 40, 2, 7, "0"));
        // GetPageId gives the index among the loaded pages, so page 40 is at 0. On this board the
        // experience column holds the cup rating.
        Assert.Equal((0, Cup.rating), (Leaderboard.GetPageId(40), Leaderboard.GetPlayerEntry().experience));
    }

    [Fact]
    public void A_developer_can_advance_end_and_wipe_the_events()
    {
        GlobalClass.isDevFlagOn = true;
        Fetch();
        Race(Cup.pvpEvent, place: 0);
        Press<NextOnlineSeriesEvent>();
        // This ends the series alone, so the cup must still be alive until CompleteWorldcup is
        // pressed.
        Press<ConsumeOnlineSeries>();
        Assert.Equal(Status.Alive, Cup.eventStatus);
        Press<CompleteWorldcup>();
        Assert.Equal(
            (Status.CollectRewards, Status.CollectRewards, 1),
            (Cup.eventStatus, Series.eventStatus, Series.winRacesCount)
        );
        // This reopens the series and leaves the finished cup waiting for collection. Only the
        // wipe afterwards restores both.
        Press<ResetPvpRaces>();
        Assert.Equal((Status.CollectRewards, Status.Alive), (Cup.eventStatus, Series.eventStatus));
        Press<WipeOnlineEvents>();
        Assert.Equal(
            (Status.Alive, Status.Alive, 0),
            (Cup.eventStatus, Series.eventStatus, Series.winRacesCount)
        );
    }

    /// <summary>
    /// The Fetch after the click matters, because the asserts read the local copy of the events.
    /// </summary>
    void Press<T>()
        where T : Component, new()
    {
        Succeed(() => Pointer.Click(new Node("Button").With(new T())));
        Fetch();
    }

    void Fetch() => Succeed(CloudRequestGetPvpRaceData);

    void Race(SeasonController.PvpEvent race, int place, int kills = 0)
    {
        Succeed(() => CloudRequestStartPvpRace(race.pvpRaceKey));
        Succeed(() => CloudRequestGetPvpRaceRewards(place, kills, 0, race.pvpRaceKey));
    }
}
