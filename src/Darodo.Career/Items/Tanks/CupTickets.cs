/*
 * Gives the shared tank logic its ticket names and its own change event.
 */
namespace Darodo.Career;

/// <summary>The cup tickets: a cup race costs one.</summary>
public sealed class CupTickets : Tank<CupTickets>
{
    public static event Action<int>? amountChanged;

    public static DateTime timeTicketsNeeded => Since;
    public static int timeToRechargeUnit => SecondsPerUnit;

    /// <summary>
    /// Above 0 only when a ticket is missing: an empty tank gives 1, five tickets give -4.
    /// </summary>
    public static int GetAmountRequiredForOneRace() => 1 - Amount;

    protected override void Announce(int change) => amountChanged?.Invoke(change);
}
