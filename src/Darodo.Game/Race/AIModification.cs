namespace Darodo.Game;

/// <summary>The computer drivers' presets.</summary>
public sealed class AIModification : BalanceTable<AIModification>
{
    public override void Init() { } // TODO
}
