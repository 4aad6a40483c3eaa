namespace Darodo.Menus;

/// <summary>Pays the fuel of a finished video.</summary>
public sealed class VideoFreeRefill : VideoRewardPopup<VideoFreeRefill>
{
    protected override int Reward => GlobalClass.Instance.globals.ad4reward;

    protected override void Pay(int units) => Fuel2.RefillTank(units);
}
