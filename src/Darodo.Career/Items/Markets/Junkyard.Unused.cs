/*
 * Exposes the flag that Junkyard.InitializeStock sets from the pricing array.
 */
namespace Darodo.Career;

public sealed partial class Junkyard
{
    public sealed partial class JunkyardItem
    {
        public bool IsSoldForSoft() => isSoldForSoft;
    }
}
