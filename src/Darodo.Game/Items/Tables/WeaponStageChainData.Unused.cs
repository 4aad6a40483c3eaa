/*
 * Derives the stage count from weaponStages, so the two cannot disagree.
 */
namespace Darodo.Game;

public sealed partial class WeaponStageChainData
{
    public int stageCount => weaponStages.Length;
}
