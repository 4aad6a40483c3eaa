namespace Darodo.Game;

/// <summary>A computer driver's use of weapons.</summary>
public sealed class NewCarWeaponAI : Component
{
    // TODO(weapons): everything but what the race hub needs.
    public void Init() { }
}
