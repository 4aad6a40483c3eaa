/*
 * Gives race code one place to find the announcer sounds assigned to a scene. The holder publishes
 * itself through Instance when created and withdraws when destroyed, so Instance is null outside
 * that span. Any sound may be unassigned, so callers must allow for null.
 */
namespace Darodo.Spare;

/// <summary>A scene's announcer sounds, by name.</summary>
public sealed class SoundHolder : Component
{
    public Sound? singleKill;
    public Sound? doubleKill;
    public Sound? tripleKill;
    public Sound? godlikeKill;
    public Sound? revengeKill;
    public Sound? fight;
    public Sound? threeCountdown;
    public Sound? twoCountdown;
    public Sound? oneCountdown;
    public Sound? goCountdown;
    public Sound? respawn;
    public Sound? emptyWeapon;
    public Sound? emptyHealth;
    public Sound? emptyNitro;
    public Sound? rechargeHalfWeapon;
    public Sound? rechargeHalfHealth;
    public Sound? rechargeHalfNitro;
    public Sound? rechargeFullWeapon;
    public Sound? rechargeFullHealth;
    public Sound? rechargeFullNitro;
    public Sound? firstPlace;
    public Sound? notBad;
    public Sound? youFailed;
    public Sound? lapPassed;
    public Sound? weaponCoolDown;
    public Sound? rocketsActivated;
    public Sound? rocketsDisabled;
    public Sound? mortarActivated;
    public Sound? mortarDisabled;
    public Sound? minesActivated;
    public Sound? minesDisabled;

    public static SoundHolder? Instance { get; private set; }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        // Another holder may have been created before this one is destroyed; its registration must
        // survive.
        if (Instance == this)
            Instance = null;
    }
}
