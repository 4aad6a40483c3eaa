namespace Darodo.Playtest;

/// <summary>One part of <c>./playtest lint</c>.</summary>
public interface ILintCheck
{
    /// <summary>A line for each fault found.</summary>
    IEnumerable<string> Problems(Playtester game);
}
