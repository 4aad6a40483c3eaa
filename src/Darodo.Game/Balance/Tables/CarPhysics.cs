namespace Darodo.Game;

/// <summary>The vehicle parameters of every car.</summary>
public sealed class CarPhysics : BalanceTable<CarPhysics>
{
    public override void Init() { } // TODO
}
