/*
 * Sends three debugging requests, each with its own pair of success and failure events. They pass
 * through the same guards as other requests, so one that may not go raises its failure event at
 * once. None of them applies anything from the answer; changes made on the server reach the game
 * through later requests, such as the profile sync that follows the first.
 */
namespace Darodo.Career;

// For test builds. The server refuses these from anyone else.
public sealed partial class CloudCustomRequests
{
    public static event CloudDelegate? debugUnlimitedPremiumSuccess;
    public static event CloudDelegateWithE? debugUnlimitedPremiumException;
    public static event CloudDelegate? debugClearConsumedEventsSuccess;
    public static event CloudDelegateWithE? debugClearConsumedEventsException;
    public static event CloudDelegate? debugCompletePvpWorldCupEventSuccess;
    public static event CloudDelegateWithE? debugCompletePvpWorldCupEventException;

    public static void CloudRequestDebugUnlimitedPremium() =>
        new CallBackDebugUnlimitedPremium().Send(() => PlayerBody());

    /// <param name="type">0 forgets the races that were started, 1 all progress in the online events.</param>
    public static void CloudRequestDebugClearConsumedEvents(int type) =>
        new CallBackDebugClearConsumedEvents().Send(() => PlayerBody(new() { ["type"] = Json.Quoted(type) }));

    /// <param name="type">0 ends the cup, 1 ends the series, 2 wins the series' next race.</param>
    public static void CloudRequestDebugCompletePvpWorldCupEvent(int type) =>
        new CallBackDebugCompletePvpWorldCupEvent().Send(() =>
            PlayerBody(new() { ["type"] = Json.Quoted(type) })
        );

    public sealed class CallBackDebugUnlimitedPremium() : CallBack(nameof(CloudRequestDebugUnlimitedPremium))
    {
        /// <summary>
        /// With null, OnSuccess skips the general notice of a completed request, and the request's
        /// own event is still raised.
        /// </summary>
        protected override string? Notice => null;

        /// <summary>
        /// Nothing was changed locally before sending, so there is no state to restore.
        /// </summary>
        public override void OnExceptionToDo(Exception e) => debugUnlimitedPremiumException?.Invoke(e);

        protected override void Announce(Json answer)
        {
            debugUnlimitedPremiumSuccess?.Invoke();
            // Comes after the release in OnSuccess, so the write flag that this request took no
            // longer stands in the way of the sync.
            CloudRequestSyncProfile();
        }
    }

    /// <summary>
    /// An answer that is not an object, or that comes after the player's id has changed, still ends
    /// in the failure event, although its content is not read.
    /// </summary>
    public sealed class CallBackDebugClearConsumedEvents()
        : CallBack(nameof(CloudRequestDebugClearConsumedEvents))
    {
        protected override string? Notice => null;

        public override void OnExceptionToDo(Exception e) => debugClearConsumedEventsException?.Invoke(e);

        protected override void Announce(Json answer) => debugClearConsumedEventsSuccess?.Invoke();
    }

    /// <summary>
    /// The local state of the cup and series is left alone, so a listener that shows them has to
    /// fetch them anew.
    /// </summary>
    public sealed class CallBackDebugCompletePvpWorldCupEvent()
        : CallBack(nameof(CloudRequestDebugCompletePvpWorldCupEvent))
    {
        protected override string? Notice => null;

        public override void OnExceptionToDo(Exception e) => debugCompletePvpWorldCupEventException?.Invoke(e);

        protected override void Announce(Json answer) => debugCompletePvpWorldCupEventSuccess?.Invoke();
    }
}
