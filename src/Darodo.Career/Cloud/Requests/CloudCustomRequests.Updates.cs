/*
 * Asks the server what has changed and spreads the answer over crate timers, offers,
 * subscriptions, update notices, balance tables and ad settings. The caller's four switches go out
 * as "1" or "0", and Apply then hands each section of the answer to its reader. Sections differ in
 * what their absence means: some keep the present state, others reset it. A failed request resets
 * ads, timers, offers and subscriptions before its event is raised.
 */
using static Darodo.Career.UserSettings;

namespace Darodo.Career;

// The update check: all that changes while the game is installed.
public sealed partial class CloudCustomRequests
{
    public static event CloudDelegate? checkForUpdatesSuccess;
    public static event CloudDelegateWithE? checkForUpdatesException;

    public static void CloudRequestCheckForUpdates(
        bool checkUpdates,
        bool checkAds,
        bool checkOffers,
        bool checkLotteryTimings
    ) =>
        new CallBackCheckForUpdates().Send(() =>
        {
            var body = PlayerBody();
            body["check_lottery"] = checkLotteryTimings ? "1" : "0";
            body["check_updates"] = checkUpdates ? "1" : "0";
            body["check_ads"] = checkAds ? "1" : "0";
            body["check_offers"] = checkOffers ? "1" : "0";
            // The event progress goes along only when offers are asked for.
            if (checkOffers)
                body["pve_progress"] = Json.Quoted(Profile.eventProgress.LastPlayedEventID);
            return body;
        });

    /// <summary>Starts the download of each table of which the server has a later version.</summary>
    public static void DownloadNewCloudData(Json versions)
    {
        foreach (var table in Enum.GetValues<BalanceVersion.GlobalParam>())
        {
            // The enum member's name is the key in the answer and also the name of the sheet, so
            // renaming a member changes what is looked up and downloaded.
            int version = versions[table.ToString()].Int;
            // Equal versions are skipped too: with 5 current, an answer of 5 does nothing and 6
            // starts a download.
            if (BalanceVersion.Instance.Current(table) >= version)
                continue;
            CloudReadDataTools.Instance.DownloadSheet(table.ToString());
            CloudReadDataTools.RaiseReloadFlag(table);
            // Only the pending version is noted here; the current one, which the comparison above
            // reads, is left as it was.
            BalanceVersion.Instance.Pending(table) = version;
        }
    }

    public sealed class CallBackCheckForUpdates() : CallBack(nameof(CloudRequestCheckForUpdates))
    {
        const string SubscriptionSource = "faucet_subscription";

        protected override bool ReleasesBeforeNotice => true;

        public override void OnExceptionToDo(Exception e)
        {
            // The defaults are in place before the event, so its listeners already see the reset
            // state.
            ApplyAdDefaults();
            ForgetTimersAndOffers();
            checkForUpdatesException?.Invoke(e);
        }

        protected override void Apply(Json answer)
        {
            // Without a profile on the server the id is unset and the rest of the answer is
            // ignored, so ad settings stay as they were.
            if (answer.Has("missing_profile"))
            {
                Profile.Id = Unset;
                ForgetTimersAndOffers();
                return;
            }
            // Left out, the timers keep their present state. If only the classic time is stated,
            // the premium one becomes -1.
            if (answer.Has("classictime"))
                ReadCrateTimings(answer);
            OffersManager.Instance.Read(answer["offers_array"]);
            // Here absence does count: an answer without this key clears the subscriptions and
            // their rewards.
            if (answer.Has("subs"))
                ReadSubscriptions(answer);
            else
                ForgetSubscriptions();
            if (answer.Has("need_appstore_update"))
                ReadUpdates(answer);
            ReadAdSettings(answer);
            if (answer.Has("offer_tutorial_controls"))
                Profile.TutorialAlternativeControls = answer["offer_tutorial_controls"].Int;
        }

        protected override void Announce(Json answer) => checkForUpdatesSuccess?.Invoke();

        static void ForgetTimersAndOffers()
        {
            // -1 marks both times as unknown.
            Lottery.InitCrateTimings(-1, -1);
            OffersManager.Instance.Read(null);
            ForgetSubscriptions();
        }

        static void ForgetSubscriptions()
        {
            SubscriptionsManager.Instance.Read(null);
            SubscriptionsManager.SetSubscriptionRewards(0, 0);
        }

        /// <summary>
        /// Cash arrives as an amount to add, credits as a new total. With soft_given 200,
        /// prem_given 50 and prem 450, cash grows by 200 and credits become 450, not 50 more.
        /// Applying the same answer twice would therefore add the cash twice.
        /// </summary>
        static void ReadSubscriptions(Json answer)
        {
            int credits = answer["prem_given"].Int;
            int cash = answer["soft_given"].Int;
            SubscriptionsManager.Instance.Read(answer["subs"]);
            SubscriptionsManager.SetSubscriptionRewards(credits, cash);
            if (cash > 0)
                Profile.GiveCurrency(cash, CashCode, SubscriptionSource);
            // The granted credits only choose the source name; without a whole number in prem the
            // balance is left alone.
            SetBalance(answer["prem"], CreditsCode, credits >= 1 ? SubscriptionSource : "", "");
            if (answer.Has("subsfs"))
                SubscriptionsManager.offerForceShow = answer["subsfs"].IsOne;
            // An answer without an offer id keeps the one already held.
            SubscriptionsManager.offerId = answer["subsid"].TextOrNull ?? SubscriptionsManager.offerId;
        }

        static void ReadUpdates(Json answer)
        {
            // Must be set before the test below, which decides from it whether tables are
            // downloaded. The links keep their old values when left out.
            Profile.Need_appstore_update = answer["need_appstore_update"].Int;
            Profile.Update_link = answer["update_link"].TextOrNull ?? Profile.Update_link;
            Profile.Enable_survey = answer["enable_survey"].Int;
            Profile.Survey_link = answer["survey_link"].TextOrNull ?? Profile.Survey_link;
            // Tables made for a later game may not suit this one.
            if (Profile.Need_appstore_update == 0)
                DownloadNewCloudData(answer);
        }

        static void ReadAdSettings(Json answer)
        {
            // This one key decides for the whole section: without it, any timings in the answer
            // are ignored and the defaults apply.
            if (!answer.Has("ad0_permission"))
            {
                ApplyAdDefaults();
                return;
            }
            ReadAdSlots(answer);
            AdTimings.SetTimings(
                answer["ads_days_min"].Int,
                answer["ads_days_max"].Int,
                answer["ads_session_min"].Int,
                answer["ads_session_max"].Int
            );
        }
    }
}
