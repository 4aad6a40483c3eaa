/*
 * A shot loads the shell, lays its parts over the muzzle's children, and only then starts the
 * shell and the summoning of its parts. Shots that base.Fire refuses are not counted in the
 * statistics.
 */
namespace Darodo.Racing;

/// <summary>Launches an embalming shell, which gathers itself from the muzzle's children.</summary>
public sealed class SW_Oscar : AimedSignatureWeapon
{
    public override bool Fire(bool b)
    {
        bool fired = base.Fire(b);
        if (fired)
            carInfo.carAchievementStats?.numberOfShotsByWeapon[(int)WeaponType.Special] += 1;
        return fired;
    }

    protected override void Act() => InitLiquidMissle();

    void InitLiquidMissle()
    {
        if (Load<EmbalmingProjectile>() is not { } shell)
            return;
        var summon = shell.Node.Get<PartsSummon>();
        var muzzleChilds = muzzlePositions.Children;
        // Parts are placed only if there is one for every child; with 5 parts and 3 children, the
        // first 3 are placed.
        if (summon?.parts.Count >= muzzleChilds.Count)
            for (int i = 0; i < muzzleChilds.Count; i++)
                summon.parts[i].SetPose(muzzleChilds[i].Position, muzzleChilds[i].Rotation);
        shell.Generate();
        summon?.ActivateSummon();
    }
}
