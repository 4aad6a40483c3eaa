namespace Darodo.Spare;

/// <summary>A track's locations, which the gates below it switch as the player drives round.</summary>
public sealed class OcclusionSystem : Component
{
    public static OcclusionSystem? instance { get; private set; }

    public List<Node> _arrLocations = [];
    public List<int> locationsVisibleFromTheStart = [];

    /// <summary>The race's cars must exist.</summary>
    public void InitOcclusionSystem()
    {
        for (int id = 0; id < _arrLocations.Count; id++)
            _arrLocations[id].Active = locationsVisibleFromTheStart.Contains(id);
        foreach (var gate in Node.GetAllBelow<OcclusionZoneController>())
            gate.Initialize(locationsVisibleFromTheStart);
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed() => instance = null;
}
