/*
 * Reports a watched video to the server and keeps each slot's permission and reward in the
 * profile. A usable answer sets them through ReadAdSlots; a refused or failed request falls back
 * to the values in the globals and the player's level. Either way the profile is up to date before
 * the event is raised.
 */
namespace Darodo.Career;

// Rewarded videos. Slots 0 and 1 pay credits, slot 2 pays cash.
public sealed partial class CloudCustomRequests
{
    /// <summary>Gives the new balance of credits, the reward and the slot; the listener pays it out.</summary>
    public static event CloudDelegateWithIII? consumeAdSuccess;
    /// <summary>
    /// Gives the error and the slot that was asked for.
    /// </summary>
    public static event CloudDelegateWithEI? consumeAddException;

    public static void CloudRequestConsumeAd(int adIndex) =>
        new CallBackConsumeAd(adIndex).Send(() => PlayerBody(new() { ["ad_index"] = adIndex }));

    /// <summary>
    /// Sets the rewards alone and leaves the permissions as they are.
    /// </summary>
    static void ApplyDefaultAdRewards()
    {
        var globals = GlobalClass.Instance.globals;
        Profile.Ad0_reward = globals.ad0reward;
        Profile.Ad1_reward = globals.ad1reward;
        Profile.Ad2_reward = globals.ad2reward;
    }

    static void ApplyAdDefaults()
    {
        ApplyDefaultAdRewards();
        var globals = GlobalClass.Instance.globals;
        // Slots 0 and 1 share one minimum level, and reaching it is enough: with a minimum of 5,
        // level 5 gives 1 and level 4 gives 0.
        Profile.Ad0_permission = Profile.Ad1_permission =
            PlayerLevel.Level >= globals.minLevelToOfferRewardedAdPrem ? 1 : 0;
        Profile.Ad2_permission = PlayerLevel.Level >= globals.minLevelToOfferRewardedAdSoft ? 1 : 0;
    }

    static void ReadAdSlots(Json answer)
    {
        Profile.Ad0_permission = answer["ad0_permission"].Int;
        Profile.Ad1_permission = answer["ad1_permission"].Int;
        Profile.Ad2_permission = answer["ad2_permission"].Int;
        Profile.Ad0_reward = answer["ad0_reward"].Int;
        Profile.Ad1_reward = answer["ad1_reward"].Int;
        Profile.Ad2_reward = answer["ad2_reward"].Int;
    }

    public sealed class CallBackConsumeAd(int adIndex) : CallBack(nameof(CloudRequestConsumeAd))
    {
        public override void OnExceptionToDo(Exception e)
        {
            ApplyAdDefaults();
            consumeAddException?.Invoke(e, adIndex);
        }

        // Before the event, at which the screens offer their videos anew.
        protected override void Apply(Json answer) => ReadAdSlots(answer);

        protected override void Announce(Json answer)
        {
            // Without a whole number in "prem" the present balance is passed on. One too large for
            // an int is capped, so 3,000,000,000 becomes 2,147,483,647.
            int credits = int.CreateSaturating(answer["prem"].IsWhole ? answer["prem"].Long : Profile.Credits);
            consumeAdSuccess?.Invoke(credits, answer["reward"].Int, adIndex);
        }
    }
}
