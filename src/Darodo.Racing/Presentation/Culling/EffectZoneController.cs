namespace Darodo.Racing;

/// <summary>The boundary between two atmosphere zones.</summary>
public sealed class EffectZoneController : WaypointGate
{
    public static bool Direct { get; set; } = true;

    /// <summary>As met in the track's direct direction.</summary>
    public int previousZoneID,
        nextZoneID;

    EffectZones effectZones = null!;
    bool weAreBehind;

    /// <summary>The zone that the race reaches this boundary from.</summary>
    public int ZoneBefore => Direct ? previousZoneID : nextZoneID;
    int ZoneAfter => Direct ? nextZoneID : previousZoneID;

    public void Initialize() => Bind();

    public float GetZoneDistance() => controlWP!.GetWayPointDistance();

    protected override void OnStart() => effectZones = Node.Parent!.Require<EffectZones>();

    protected override void OnFrame()
    {
        if (!PlayerIsAt(weAreBehind ? 0 : 1))
            return;
        weAreBehind = !weAreBehind;
        effectZones.SetEffectZoneByID(weAreBehind ? ZoneAfter : ZoneBefore, immediate: false);
    }
}
