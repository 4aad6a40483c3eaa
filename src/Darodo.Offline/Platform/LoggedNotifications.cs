namespace Darodo.Offline;

/// <summary>Stands in for the system's notifications: each request is a line of the local log.</summary>
public sealed class LoggedNotifications : INotificationService
{
    public void Schedule(Reminder reminder) =>
        Log.Info($"Reminder {reminder.Id} in {reminder.DelaySeconds} s: {reminder.Title} / {reminder.Text}");

    public void Withdraw(Reminder reminder) => Log.Info($"Reminder {reminder.Id} withdrawn");

    public void ClearShown() => Log.Info("Reminders cleared");
}
