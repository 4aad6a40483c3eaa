namespace Darodo.Racing;

/// <summary>The overlay of a duel, with a marker over the boss.</summary>
public sealed class UIDuel : ClockOverlay
{
    public Node s_boss_arrow = null!;

    public override void SetVisible(bool visible, bool showCenter)
    {
        base.SetVisible(visible, showCenter);
        s_boss_arrow.Active = visible;
    }

    protected override void RaceEnded()
    {
        AnnounceOver();
        AnnounceOutcome(Player.carPosition == 0);
        base.RaceEnded();
    }
}
