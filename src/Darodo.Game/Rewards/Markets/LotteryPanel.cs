namespace Darodo.Game;

/// <summary>The crates screen.</summary>
public sealed class LotteryPanel : MenuPanel<LotteryPanel>
{
    // TODO(shop)
}
