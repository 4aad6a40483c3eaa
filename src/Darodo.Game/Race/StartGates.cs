namespace Darodo.Game;

/// <summary>Puts the start gate on the pivot of the race's direction.</summary>
public sealed class StartGates : Component
{
    // TODO(race): Instance and Init
    public Node defaultWayGatePivot = null!;
    public Node reverseWayGatePivot = null!;
    public Template startGatesPrefab = null!;
    public Material[] startGateMaterials = new Material[2];
}
