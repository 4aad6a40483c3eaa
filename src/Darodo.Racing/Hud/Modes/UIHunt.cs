namespace Darodo.Racing;

/// <summary>The overlay of a hunt, with a marker over the quarry.</summary>
public sealed class UIHunt : ClockOverlay
{
    public Node s_boss_arrow = null!;

    protected override void OnStart()
    {
        base.OnStart();
        s_boss_arrow.Active = true;
    }

    protected override void RaceEnded()
    {
        AnnounceOver();
        AnnounceOutcome(((HuntManager)Race.modeManager).bossKilled);
        base.RaceEnded();
    }
}
