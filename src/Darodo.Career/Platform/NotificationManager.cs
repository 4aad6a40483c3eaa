/*
 * Builds the same list of reminders on every pause and return, and uses a reminder's position in
 * it as the id. On a pause the due ones are scheduled; on a return the whole list is withdrawn by
 * id. The delays come from the tanks, the lottery and the online cup as they stand at that moment.
 */
namespace Darodo.Career;

/// <summary>Schedules reminders when the game goes to the background, and withdraws them when it returns.</summary>
public sealed class NotificationManager : Component
{
    const string Application = "Vendralux Darodo";
    const int Day = 24 * 60 * 60;
    const int CupSettlingSeconds = 180;

    protected override void OnAppPause(bool paused)
    {
        // While disabled it neither schedules nor withdraws, so reminders scheduled earlier stay
        // as they are.
        if (!Enabled)
            return;
        var service = PlatformServices.Notifications;
        if (!paused)
            service.ClearShown();
        var texts = Strings.Instance;
        // Index counts from 0, so "gas" has id 0 and "7_days" id 7. Moving an entry changes its
        // id, and a reminder scheduled under the old id may then not be withdrawn.
        foreach (var (id, (key, isDue, delay)) in Reminders().Index())
        {
            var reminder = new Reminder(
                id,
                Application,
                texts.get_o($"_not_title_{key}"),
                texts.get_o($"_not_label_{key}"),
                delay
            );
            // Withdraws without looking at isDue, because a reminder that was due at the pause may
            // no longer be due now.
            if (!paused)
                service.Withdraw(reminder);
            else if (isDue)
                service.Schedule(reminder);
        }
    }

    /// <summary>In the order of their ids.</summary>
    static (string Key, bool IsDue, int Delay)[] Reminders()
    {
        int fuel = Fuel2.GetDifference();
        int tickets = CupTickets.GetDifference();
        int classic = Lottery.TimeUntilFree(true);
        int premium = Lottery.TimeUntilFree(false);
        if (fuel != 0)
            TqDebug.Log($"Fuel2.MaxAmount - Fuel2.Amount: {fuel}");
        TqDebug.Log($"classicTimer: {classic}");
        TqDebug.Log($"premiumTimer: {premium}");
        var cup = OnlineEventsManager.Instance.onlineCup;
        bool cupIsOn = cup.GetEventStatus() == OnlineEventStatus.Alive;
        bool inCup = OnlineEventsManager.Instance.IsPlayerParticipatingInOnlineCup();
        // Used as a delay from now, so expirationTime is taken as seconds left: 600 gives a
        // reminder after 780 seconds.
        int cupEnd = cup.GetEvent().expirationTime + CupSettlingSeconds;
        // A tank's delay covers all its missing units: three units at 100 seconds each give 300. A
        // crate is due only while there is still a wait, and a running cup makes just one of its
        // two entries due.
        return
        [
            ("gas", fuel != 0, fuel * Fuel2.timeToRechargeFuelUnit),
            ("tickets", tickets != 0, tickets * CupTickets.timeToRechargeUnit),
            ("crate_classic", classic > 0, classic),
            ("crate_premium", premium > 0, premium),
            ("cup_end_in", cupIsOn && inCup, cupEnd),
            ("cup_end_out", cupIsOn && !inCup, cupEnd),
            ("2_days", true, 2 * Day),
            ("7_days", true, 7 * Day),
        ];
    }
}
