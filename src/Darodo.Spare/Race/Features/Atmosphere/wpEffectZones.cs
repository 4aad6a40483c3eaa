namespace Darodo.Spare;

/// <summary>Notes on a waypoint which atmosphere zone it lies in.</summary>
public sealed class wpEffectZones : Component
{
    public EffectZones? _effectZones;
    public int _id;
}
