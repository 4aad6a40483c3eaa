namespace Darodo.Game;

/// <summary>Schedules reminders while the game is away.</summary>
public sealed class NotificationManager : Component
{
    // TODO
}
