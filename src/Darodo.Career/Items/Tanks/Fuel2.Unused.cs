/*
 * Passes elapsed seconds straight to the tank's recharge, without checking the clock.
 */
namespace Darodo.Career;

public sealed partial class Fuel2
{
    public static void GiveFuelAfterTime(double seconds) => RechargeAfterTime(seconds);
}
