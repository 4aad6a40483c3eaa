namespace Darodo.Spare;

/// <summary>Lines up cars that were placed in a scene by hand on the markers "#0" to "#7", the player last.</summary>
public sealed class GridScript : Component
{
    const int PlayerMarker = 7;

    protected override void OnStart()
    {
        if (Find.Tagged(Tags.Player) is { } player)
            Place(player, PlayerMarker);
        foreach (var (marker, enemy) in Find.AllTagged(Tags.Enemy).Index())
            Place(enemy, marker);
    }

    void Place(Node car, int marker)
    {
        if (Find.Named($"#{marker}") is not { } place)
            return;
        car.Position = place.Position;
        bool isInversed = Node.LocalScale is { X: < 0 } or { Y: < 0 } or { Z: < 0 };
        if (isInversed)
            car.Turn(Direction.Up, 180);
    }
}
