/*
 * Sends three requests: a page of a leaderboard, the player's e-mail address and a bare connection
 * test. Each public method makes a callback object and gives its Send a function that builds the
 * body from the profile. The callback's overrides then decide whether the request may go, what is
 * taken from the answer and which static event tells the listeners. The connection test has no
 * event of its own, so its callers get no word through this class.
 */
namespace Darodo.Career;

// Leaderboards, the e-mail address and the connection tests.
public sealed partial class CloudCustomRequests
{
    public static event CloudDelegate? getPvpLeaderboardSuccess;
    public static event CloudDelegateWithE? getPvpLeaderboardException;
    public static event CloudDelegate? saveEmailAddressSuccess;
    public static event CloudDelegateWithE? saveEmailAddressException;

    /// <param name="leaderboardIndex">0 for the board of all online races, 1 for the cup's.</param>
    /// <param name="geoFilter">A country code, or "0" for the whole world.</param>
    public static void CloudRequestGetPvpLeaderboard(
        int leaderboardIndex,
        int startPageIndex,
        int pagesToFetch,
        int entriesPerPage,
        string geoFilter
    ) =>
        new CallBackGetPvpLeaderboard().Send(() =>
            Body(
                new()
                {
                    ["_country"] = Profile.Country,
                    ["_name"] = Utils.ToBase64(Profile.Username),
                    ["id"] = Profile.Id,
                    ["wccoff"] = 0,
                    ["leaderboard_id"] = leaderboardIndex,
                    ["start_page_index"] = startPageIndex,
                    ["pages_to_fetch"] = pagesToFetch,
                    ["entries_per_page"] = entriesPerPage,
                    ["geo_filter"] = geoFilter,
                }
            )
        );

    /// <summary>
    /// The address is read from the profile, so it must be stored there before this is called.
    /// PlayerBody adds the id that says whose it is.
    /// </summary>
    public static void CloudRequestSaveEmailAddress() =>
        new CallBackSaveEmailAddress().Send(() => PlayerBody(new() { ["email"] = Profile.Email }));

    /// <summary>
    /// The body stays empty: not even the common fields of SetOS are added.
    /// </summary>
    public static void InternetCheck() => new CallBackInternetCheck().Send(() => new());

    /// <summary>It only reads, so it may run beside any other request.</summary>
    public sealed class CallBackGetPvpLeaderboard() : CallBack(nameof(CloudRequestGetPvpLeaderboard))
    {
        protected override bool TakesFlag => false;
        /// <summary>
        /// Tied to a verified connection, unlike the connection test below, which may go
        /// regardless.
        /// </summary>
        protected override bool MayGo => ReachabilityChecker.Current.IsVerified;

        public override void OnExceptionToDo(Exception e) => getPvpLeaderboardException?.Invoke(e);

        /// <summary>
        /// The answer goes straight to the leaderboard; the success event carries no data, so
        /// listeners have to read it from there.
        /// </summary>
        protected override void Apply(Json answer) => Leaderboard.PopulateLeaderboard(answer);

        protected override void Announce(Json answer) => getPvpLeaderboardSuccess?.Invoke();
    }

    public sealed class CallBackSaveEmailAddress() : CallBack(nameof(CloudRequestSaveEmailAddress))
    {
        public override void OnExceptionToDo(Exception e) => saveEmailAddressException?.Invoke(e);

        protected override void Announce(Json answer) => saveEmailAddressSuccess?.Invoke();
    }

    public sealed class CallBackInternetCheck() : CallBack(nameof(InternetCheck), revision: "")
    {
        protected override string? Notice => null;
        protected override bool TakesFlag => false;
        /// <summary>
        /// Goes without asking the reachability checker; a test that waited for a verified
        /// connection could not run while there is none.
        /// </summary>
        protected override bool MayGo => true;

        public override void OnExceptionToDo(Exception e) { }

        protected override void Announce(Json answer) { }
    }
}
