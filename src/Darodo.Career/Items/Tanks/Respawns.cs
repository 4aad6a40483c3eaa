namespace Darodo.Career;

/// <summary>The respawn tank, which is not saved and recharges by the device's own clock.</summary>
public sealed partial class Respawns : Tank<Respawns>
{
    public static event Action<int>? respawnChanged;

    protected override DateTime Now => DateTime.Now;

    protected override void Announce(int change) => respawnChanged?.Invoke(change);
}
