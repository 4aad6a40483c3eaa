/*
 * Decides whether a rewarded video pays and how much, from the player's count for the day, their
 * level and the game's globals. AddSettings and Consume both write the state of the slots into
 * their answer through AddSlots, so the game learns at once when a slot closes. The counts live in
 * the Player and start afresh, through WatchedToday, when the UTC date changes.
 */
namespace Darodo.Offline;

/// <summary>The three rewarded-video slots, each good for a few videos a day.</summary>
static class AdRewards
{
    public const int Slots = 3;

    const int CashSlot = 2;
    const int VideosADay = 5;

    static GlobalClass.Globals Globals => GlobalClass.Instance.globals;

    public static void AddSettings(Player player, Json answer)
    {
        AddSlots(player, answer);
        answer["ads_days_min"] = 0;
        answer["ads_days_max"] = 0;
        answer["ads_session_min"] = 3;
        answer["ads_session_max"] = 5;
    }

    public static Json Consume(Player player, Json body)
    {
        int slot = Refusal.Number(body, "ad_index", 0, Slots - 1);
        // Settled before the video is counted, or the fifth would shut itself out: with 4 watched
        // the slot still pays, then stands at 5 and is closed. A closed slot answers with a reward
        // of 0.
        int reward = IsOpen(player, slot) ? RewardOf(slot) : 0;
        WatchedToday(player)[slot]++;
        var answer = new Json
        {
            ["prem"] = UserSettings.Instance.Credits + (slot == CashSlot ? 0 : reward),
            ["reward"] = reward,
        };
        AddSlots(player, answer);
        return answer;
    }

    static void AddSlots(Player player, Json answer)
    {
        for (int slot = 0; slot < Slots; slot++)
        {
            answer[$"ad{slot}_permission"] = IsOpen(player, slot) ? 1 : 0;
            answer[$"ad{slot}_reward"] = RewardOf(slot);
        }
    }

    static int RewardOf(int slot) =>
        slot switch
        {
            0 => Globals.ad0reward,
            1 => Globals.ad1reward,
            _ => Globals.ad2reward,
        };

    static bool IsOpen(Player player, int slot) =>
        WatchedToday(player)[slot] < VideosADay
        && PlayerLevel.Level
            >= (
                slot == CashSlot ? Globals.minLevelToOfferRewardedAdSoft : Globals.minLevelToOfferRewardedAdPrem
            );

    /// <summary>
    /// Callers must come through here rather than read AdsWatched, which may still hold an earlier
    /// day's counts.
    /// </summary>
    static int[] WatchedToday(Player player)
    {
        if (player.AdDay != TickClock.UtcNow.Date)
        {
            player.AdDay = TickClock.UtcNow.Date;
            player.AdsWatched = new int[Slots];
        }
        return player.AdsWatched;
    }
}
