namespace Darodo.Racing;

/// <summary>The overlay of a block race.</summary>
public sealed class UIBlock : ClockOverlay
{
    protected override void RaceEnded()
    {
        Announce(Texts.get_u("finish"), "");
        AnnouncePlace(whiteFirst: true, large: false);
        base.RaceEnded();
    }
}
