/*
 * Supplies the computer drivers' weapon settings by preset name. LoadAISettings makes a new object
 * on each call, with each value at 50 whatever the name, so changing one result does not alter
 * another.
 */
namespace Darodo.Game;

/// <summary>The computer drivers' presets.</summary>
public sealed class AIModification : BalanceTable<AIModification>
{
    public sealed class AISettings
    {
        // TODO(carstate): everything but what the weapons need.
        public int machinegunagr = 50,
            mortaragr = 50,
            laseragr = 50,
            minesagr = 50,
            exploderagr = 50,
            draingunagr = 50,
            missleagr = 50,
            funnybombsagr = 50,
            oilagr = 50;
    }

    public override void Init() { } // TODO

    public AISettings LoadAISettings(string name) => new();

    public bool HasPreset(string name) => false;
}
