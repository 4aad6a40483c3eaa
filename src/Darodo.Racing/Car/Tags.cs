namespace Darodo.Racing;

/// <summary>The tags that tell the player's car from the others.</summary>
public static class Tags
{
    public const string Player = "Player";
    public const string Enemy = "Enemy";
}
