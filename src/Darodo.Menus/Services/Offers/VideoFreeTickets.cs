namespace Darodo.Menus;

/// <summary>Pays the cup tickets of a finished video.</summary>
public sealed class VideoFreeTickets : VideoRewardPopup<VideoFreeTickets>
{
    protected override int Reward => GlobalClass.Instance.globals.ad5reward;

    protected override void Pay(int units) => CupTickets.RefillTank(units);
}
