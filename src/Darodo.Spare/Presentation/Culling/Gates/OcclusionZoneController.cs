namespace Darodo.Spare;

/// <summary>Switches a location on when the player reaches it, and off when the player leaves it this way.</summary>
public sealed class OcclusionZoneController : WaypointGate
{
    public int locationID;

    /// <summary>The direct direction enters the location here.</summary>
    public bool locationDirectStart = true;

    bool weAreInside;
    bool startGate;

    public void Initialize(List<int> visibleLocations)
    {
        Bind();
        startGate = locationDirectStart == ResourcesClass.instance!.IsDirect;
        weAreInside = visibleLocations.Contains(locationID);
    }

    protected override void OnFrame()
    {
        if (PlayerIsAt(startGate ? -1 : 1))
            SetInside(false);
        if (!weAreInside && PlayerIsAt(0))
            SetInside(true);
    }

    void SetInside(bool inside)
    {
        weAreInside = inside;
        OcclusionSystem.instance?._arrLocations[locationID].Active = inside;
    }
}
