/*
 * Exposes a junkyard item's isSoldForSoft flag through a method.
 */
namespace Darodo.Game;

public sealed partial class Junkyard
{
    public sealed partial class JunkyardItem
    {
        public bool IsSoldForSoft() => isSoldForSoft;
    }
}
