namespace Darodo.Racing;

/// <summary>Puts the start and finish gate on the line of the direction raced, in the track's own materials.</summary>
public sealed class StartGates : Component
{
    public const string FrameName = "Starting_Gate";

    public Node defaultWayGatePivot = null!;
    public Node reverseWayGatePivot = null!;
    public Template startGatesPrefab = null!;
    public Material[] startGateMaterials = [];

    public static StartGates? Instance { get; private set; }

    public void Init(bool direct)
    {
        var gate = startGatesPrefab.Instantiate(direct ? defaultWayGatePivot : reverseWayGatePivot);
        var frame = gate.Child(FrameName)!.Require<DrawnMesh>();
        frame.SharedMaterials =
        [
            .. startGateMaterials,
            .. frame.SharedMaterials.Skip(startGateMaterials.Length),
        ];
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;
}
