/*
 * Counts the chain's stages, which is 0 until Init has run.
 */
namespace Darodo.Career;

public sealed partial class WeaponStageChainData
{
    public int stageCount => weaponStages.Length;
}
