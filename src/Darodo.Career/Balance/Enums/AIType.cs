namespace Darodo.Career;

/// <summary>The role of a computer driver.</summary>
public enum AIType
{
    Default,
    Leader,
    Boss,
    Follower,
    Duelist,
    Imitator,
}
