namespace Darodo.Racing;

/// <summary>The overlay of a lap race.</summary>
public sealed class UIRace : ClockOverlay
{
    protected override void RaceEnded()
    {
        AnnounceFinish();
        base.RaceEnded();
    }
}
