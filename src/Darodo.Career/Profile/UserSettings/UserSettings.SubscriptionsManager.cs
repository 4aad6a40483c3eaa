/*
 * Holds the player's subscriptions as the server last listed them. Read replaces the list and
 * stamps lastServerUpdate from the TickClock, and each GenericSubscription works out its next
 * payout from that stamp. The stamp, the rewards and the offer fields are static, while the list
 * belongs to the instance. Nothing here counts down or pays out: the values stand until the next
 * Read.
 */
namespace Darodo.Career;

public sealed partial class UserSettings
{
    /// <summary>The subscriptions that the player holds, as of the server's last answer.</summary>
    public sealed partial class SubscriptionsManager
    {
        public static DateTime lastServerUpdate;
        public static int premReward;
        public static int softReward;
        public static bool offerForceShow;

        /// <summary>The store pack that the subscription offer sells.</summary>
        public static string offerId = "iap_cr_offer_04";

        public readonly List<GenericSubscription> subscriptions = [];

        public static SubscriptionsManager Instance => field ??= new();

        public static void SetSubscriptionRewards(int prem, int soft)
        {
            premReward = prem;
            softReward = soft;
        }

        public void Read(Json? array)
        {
            // Emptied first, so a subscription that is missing from the new answer drops out.
            subscriptions.Clear();
            // Payout times are relative to the answer, so stamp and list must change together:
            // read at 12:00:00, an "ft" of 90 is due at 12:01:30.
            lastServerUpdate = TickClock.UtcNow;
            subscriptions.AddRange((array ?? Json.Absent).Select(ReadSubscription));
        }

        /// <summary>
        /// Counts the entries as listed, without a look at daysLeft.
        /// </summary>
        public int GetRunningSubscriptionsCount() => subscriptions.Count;

        /// <summary>
        /// Null for a negative index or one past the end.
        /// </summary>
        public GenericSubscription? GetSubscription(int index) => subscriptions.ElementAtOrDefault(index);

        public GenericSubscription? GetSubscription(string id) =>
            subscriptions.Find(subscription => subscription.id == id);

        static GenericSubscription ReadSubscription(Json element) =>
            new()
            {
                id = element["id"].Text,
                fireTimeSeconds = element["ft"].Int,
                daysTotal = element["dtotal"].Int,
                daysLeft = element["dleft"].Int,
                dailyPrem = element["prem"].Int,
                dailySoft = element["soft"].Int,
            };

        /// <summary>One subscription, which pays out daily.</summary>
        public sealed class GenericSubscription
        {
            public string id = "none";
            public int fireTimeSeconds; // until the next payout, counted from lastServerUpdate
            public int daysTotal;
            public int daysLeft;
            public int dailyPrem;
            public int dailySoft;

            /// <summary>When the next payout is due, on the <see cref="TickClock"/>.</summary>
            public long DueTicks => lastServerUpdate.Ticks + fireTimeSeconds * TimeSpan.TicksPerSecond;
        }
    }
}
