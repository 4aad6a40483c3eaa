/*
 * Counts the shot, then loads a shell, poses its parts on the muzzle's children and sets it going.
 */
namespace Darodo.Game;

/// <summary>Launches an embalming shell, which gathers itself from the muzzle's children.</summary>
public sealed class SW_Oscar : AimedSignatureWeapon
{
    public override void FireProjectile()
    {
        carInfo.carAchievementStats?.numberOfShotsByWeapon[(int)WeaponType.Special] += 1;
        if (Load<EmbalmingProjectile>() is not { } shell)
            return;
        var (summon, starts) = (shell.Node.Get<PartsSummon>(), muzzlePositions.Children);
        // All or nothing: with fewer parts than muzzle children, or no summon at all, no part is
        // posed.
        if (summon?.parts.Count >= starts.Count)
            for (int i = 0; i < starts.Count; i++)
                summon.parts[i].SetPose(starts[i].Position, starts[i].Rotation);
        shell.Generate();
        summon?.ActivateSummon();
    }
}
