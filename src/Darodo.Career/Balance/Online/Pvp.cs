namespace Darodo.Career;

/// <summary>The "pvp2" table, which the server versions like any other although it holds nothing.</summary>
public sealed class Pvp : BalanceTable<Pvp>
{
    public override void Init() { }
}
