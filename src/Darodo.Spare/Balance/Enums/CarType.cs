namespace Darodo.Spare;

/// <summary>Who drives a race car.</summary>
public enum CarType
{
    Player,
    Enemy,
    Multiplayer,
}
