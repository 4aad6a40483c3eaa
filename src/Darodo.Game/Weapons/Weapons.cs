namespace Darodo.Game;

/// <summary>The numbers of every weapon.</summary>
public sealed class Weapons : BalanceTable<Weapons>
{
    public override void Init() { } // TODO
}
