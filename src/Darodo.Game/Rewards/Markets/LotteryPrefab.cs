/*
 * Holds the crate events and raises both in Announce; lotteryEnabled then carries null, so its
 * handlers cannot count on a Node.
 */
namespace Darodo.Game;

/// <summary>One kind of crate on offer.</summary>
public sealed class LotteryPrefab : Component
{
    // TODO(shop)
    public static event Action<Node>? lotteryEnabled;
    public static event Action? crateBought;

    public void Click_x5() { }

    internal static void Announce()
    {
        lotteryEnabled?.Invoke(null!);
        crateBought?.Invoke();
    }
}
