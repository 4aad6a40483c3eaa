namespace Darodo.Racing;

/// <summary>Tells scenery whether it was the player who touched it.</summary>
public static class PlayerTouch
{
    /// <summary>The layer alone will not do: a respawn leaves the player's car on the opponents' layer.</summary>
    public static bool IsPlayers(this Collider collider) =>
        collider.Node.Layer == Layers.Player || (collider.Node.Root.Tag == Tags.Player && !collider.IsTrigger);
}
