/*
 * Answers for a weapon slot as if it were empty: the type is None, Fire returns false, and
 * priority and probability are 0. The calls that would change the slot keep nothing.
 */
namespace Darodo.Game;

/// <summary>One weapon slot.</summary>
public sealed class WeaponFunctionality
{
    // TODO(carstate): everything but what the race hub needs.
    public WeaponType GetWeaponType() => WeaponType.None;

    public void SetActivity(bool b) { }

    public void ResetDamage(float dmg) { }

    public void IncreaseDamage(float percent) { }

    public void ResetShellCount(int num) { }

    public void MaximizeBodyDmg() { }

    public bool Fire(bool b) => false;

    public void ResetAimDistance(float distance) { }

    public float GetUsagePriority() => 0;

    public float GetUsageProbability() => 0;

    public void ConsiderAimedLanes(float considerTime) { }
}
