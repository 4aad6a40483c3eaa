namespace Darodo.Career;

/// <summary>A local notification, due some seconds from now.</summary>
public sealed record Reminder(int Id, string Application, string Title, string Text, int DelaySeconds);
