namespace Darodo.Career;

/// <summary>Shows reminders while the game is away.</summary>
public interface INotificationService
{
    void Schedule(Reminder reminder);

    /// <summary>Takes back a scheduled reminder with this one's id, if there is any.</summary>
    void Withdraw(Reminder reminder);

    /// <summary>Removes the reminders that are on show.</summary>
    void ClearShown();
}
