/*
 * Gives callers the live score array itself, indexed by carInfoIndex.
 */
namespace Darodo.Racing;

public sealed partial class DeathmatchManager
{
    public int[] getPoints() => points;
}
