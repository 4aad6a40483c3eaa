/*
 * Runs the online cup and series against the server: fetching their state, starting a race,
 * claiming its rewards, sharing a profile and collecting final prizes. Answers are spread over the
 * profile, the OnlineEventsManager and the Leaderboard in Apply, before the success event, so
 * listeners find them in place. A failure in Apply ends in the fallback and the failure event
 * instead. The pvp_race_key given at the start of a race also goes with the claim for its rewards.
 */
namespace Darodo.Career;

// The online cup and series, and their races against recorded opponents.
public sealed partial class CloudCustomRequests
{
    /// <summary>
    /// Sent as the one unlocked track when the profile lists none.
    /// </summary>
    const int FirstTrack = 2;

    public static event CloudDelegate? getPvpRaceDataSuccess;
    public static event CloudDelegateWithE? getPvpRaceDataException;
    public static event CloudDelegate? startPvpRaceSuccess;
    public static event CloudDelegateWithE? startPvpRaceException;
    public static event CloudDelegate? pvpRaceRewardsSuccess;
    public static event CloudDelegateWithE? pvpRaceRewardsException;
    public static event CloudDelegate? sharePvpProfileSuccess;
    public static event CloudDelegateWithE? sharePvpProfileException;
    public static event CloudDelegate? collectRewardsSuccess;
    public static event CloudDelegateWithE? collectRewardsException;

    static OnlineEventsManager Events => OnlineEventsManager.Instance;

    public static void CloudRequestGetPvpRaceData() =>
        new CallBackGetPvpRaceData().Send(() =>
        {
            // Set while the body is built, so a request stopped by the guards does not leave the
            // events marked as being fetched.
            Events.ResetEventsStatus(OnlineEventStatus.Fetching);
            // Track ids go as quoted numbers: tracks 2 and 5 become ["2","5"], and an empty list
            // becomes ["2"].
            var tracks = Json.Array(Profile.UnlockedTracks.DefaultIfEmpty(FirstTrack), id => Json.Quoted(id));
            return Body(new() { ["client_profile"] = ClientProfile, ["ut"] = tracks });
        });

    public static void CloudRequestStartPvpRace(string pvpRaceKey) =>
        new CallBackStartPvpRace().Send(() => PlayerBody(new() { ["pvp_race_key"] = pvpRaceKey }));

    /// <summary>Does nothing, and ends in neither event, while the player is not registered.</summary>
    /// <param name="finishPos">0 for the winner.</param>
    public static void CloudRequestGetPvpRaceRewards(int finishPos, int kills, int carIndex, string pvpRaceKey)
    {
        // Checked ahead of Send, since Send would run the fallback and raise the failure event.
        if (!Profile.IsRegistered)
            return;
        new CallBackPvpRaceRewards().Send(() =>
            PlayerBody(
                new()
                {
                    ["finish_position"] = Json.Quoted(finishPos),
                    ["kills"] = Json.Quoted(kills),
                    ["car"] = Json.Quoted(carIndex),
                    ["pvp_race_key"] = pvpRaceKey,
                }
            )
        );
    }

    public static void CloudRequestSharePvpProfile(Json jsonBody) =>
        new CallBackPvpShare().Send(() => Stamped(jsonBody));

    /// <summary>
    /// Asks for the cup's and the series' prizes in one request, with 1 or 0 for each.
    /// </summary>
    public static void CloudRequestCollectRewards(bool onlineCupRewards, bool onlineSeriesRewards) =>
        new CallBackCollectRewards().Send(() =>
            PlayerBody(new() { ["occ"] = onlineCupRewards ? 1 : 0, ["ocs"] = onlineSeriesRewards ? 1 : 0 })
        );

    public sealed class CallBackGetPvpRaceData() : CallBack(nameof(CloudRequestGetPvpRaceData))
    {
        public override void OnExceptionToDo(Exception e)
        {
            // The events are initialised without an answer first. The finally raises the failure
            // event even if that throws, because screens wait for it.
            try
            {
                Events.InitializeEvents(null);
            }
            finally
            {
                getPvpRaceDataException?.Invoke(e);
            }
        }

        /// <summary>
        /// If this throws, OnSuccess calls the fallback, which initialises the events again with
        /// null.
        /// </summary>
        protected override void Apply(Json answer) => Events.InitializeEvents(answer);

        protected override void Announce(Json answer) => getPvpRaceDataSuccess?.Invoke();
    }

    public sealed class CallBackStartPvpRace() : CallBack(nameof(CloudRequestStartPvpRace))
    {
        public override void OnExceptionToDo(Exception e) => startPvpRaceException?.Invoke(e);

        protected override void Announce(Json answer) => startPvpRaceSuccess?.Invoke();
    }

    public sealed class CallBackPvpRaceRewards() : CallBack(nameof(CloudRequestGetPvpRaceRewards))
    {
        public override void OnExceptionToDo(Exception e)
        {
            // Removes an item left from before, so listeners do not find it as the reward of this
            // race.
            Profile.ResetReceivedItem();
            pvpRaceRewardsException?.Invoke(e);
        }

        protected override void Apply(Json answer)
        {
            // Precedes the progress values below, which fall back on the LeagueProgress that
            // stands after this call.
            Profile.ReadStanding(answer);
            // Both ends are needed to show a change. With 0.4 and 0.6 the old value is 0.4, and
            // the new one and LeagueProgress are 0.6. If either is missing, old and new both equal
            // the present progress, so no movement results.
            bool stated = answer.Has("rn_old") && answer.Has("rn_new");
            // Has to be set before the next line, which overwrites LeagueProgress.
            Profile.Rn_old = stated ? answer["rn_old"].Float : Profile.LeagueProgress;
            Profile.Rn_new = Profile.LeagueProgress = stated ? answer["rn_new"].Float : Profile.LeagueProgress;
            Profile.SetReceivedItem(answer["items"][0]);

            Profile.Pvp_world_cup_rating_old = answer["pvp_world_cup_rating_old"].Int;
            Profile.Pvp_world_cup_rating_new = answer["pvp_world_cup_rating_new"].Int;
            // Takes the new rating, so it has to follow the assignment above.
            ReadCupRanking(answer, Profile.Pvp_world_cup_rating_new);
            // Points and leaderboard are optional in the answer; without them the former ones
            // stay.
            if (answer.Has("ocpts"))
                Events.onlineCup.InitializePointsData(answer["ocpts"]);
            if (answer.Has("pvp_world_cup_leaderboard"))
                Leaderboard.PopulateLeaderboard(answer["pvp_world_cup_leaderboard"]);
        }

        protected override void Announce(Json answer) => pvpRaceRewardsSuccess?.Invoke();
    }

    /// <summary>
    /// The "3" makes the endpoint CloudRequestSharePvpProfile3, while the notice keeps its own
    /// fixed name. Changing the revision therefore does not change what is announced.
    /// </summary>
    public sealed class CallBackPvpShare() : CallBack(nameof(CloudRequestSharePvpProfile), "3")
    {
        // Analytics has always counted this request under its earlier endpoint.
        protected override string Notice => "CloudRequestSharePvpProfile2";

        public override void OnExceptionToDo(Exception e) => sharePvpProfileException?.Invoke(e);

        protected override void Announce(Json answer) => sharePvpProfileSuccess?.Invoke();
    }

    public sealed class CallBackCollectRewards() : CallBack(nameof(CloudRequestCollectRewards))
    {
        public override void OnExceptionToDo(Exception e) => collectRewardsException?.Invoke(e);

        /// <summary>
        /// Cup and series are handled apart, as the answer may hold one, both or neither. With
        /// neither, the rewards and the events' status stay untouched and the success event is
        /// still raised.
        /// </summary>
        protected override void Apply(Json answer)
        {
            var cup = answer["occ"];
            var series = answer["ocs"];
            if (cup.IsObject)
            {
                Events.onlineCup.InitializeRewards(cup["items"]);
                // Rank and percentage come from the cup's own object, and the rating is set to 0
                // instead of being read.
                ReadCupRanking(cup, rating: 0);
            }
            if (series.IsObject)
                Events.onlineSeries.InitializeRewards(series["items"], series["status"].Int);
            // Stale until the result screens fetch them again.
            if (cup.IsObject || series.IsObject)
                Events.ResetEventsStatus(OnlineEventStatus.NetworkError);
        }

        protected override void Announce(Json answer) => collectRewardsSuccess?.Invoke();
    }

    /// <summary>
    /// Serves two layouts: a race's answer holds these keys at its top level, a collection's inside
    /// "occ". The caller passes the object that holds them, and the rating separately.
    /// </summary>
    static void ReadCupRanking(Json answer, int rating) =>
        Events.onlineCup.InitializeRankings(
            answer["pvp_world_cup_rank"].Int,
            answer["pvp_world_cup_percent"].Int,
            rating
        );
}
