namespace Darodo.Career;

/// <summary>The race actions that can be bound to a key or a pad button.</summary>
public enum GameKeys
{
    None = -1,
    SteerLeft,
    SteerRight,
    Nitro,
    FireForward,
    FireBackward,
    LookBack,
    Pause,
}
