/*
 * Finds the preset named after the race mode, ignoring case.
 */
namespace Darodo.Career;

public sealed partial class AIModification
{
    public AISettings LoadAISettings(RaceType raceMode) => LoadAISettings(raceMode.ToString());
}
