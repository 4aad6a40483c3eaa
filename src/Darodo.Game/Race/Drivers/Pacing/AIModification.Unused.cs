/*
 * Uses the race type's text form as the preset name, so that text decides which settings are asked
 * for.
 */
namespace Darodo.Game;

public sealed partial class AIModification
{
    public AISettings LoadAISettings(RaceType raceMode) => LoadAISettings(raceMode.ToString());
}
