namespace Darodo.Menus;

/// <summary>Keeps the screen awake, or lets it sleep again after a while. The last one to be switched decides.</summary>
public sealed class SetWakeLock : Component
{
    public enum WakeLock
    {
        None,
        TurnOn,
        TurnOff,
    }

    const float ReleaseDelay = 15;

    public WakeLock onEnableLock;
    public WakeLock onDisableLock;

    static bool wakeLockRequired; // also true once the lock has been released: nothing is left to do
    static float timeToReleaseLock; // real seconds

    public static void TurnWakeLock(WakeLock wakeLock)
    {
        if (wakeLock == WakeLock.TurnOn)
            App.Current.KeepScreenOn = wakeLockRequired = true;
        else if (wakeLock == WakeLock.TurnOff)
        {
            wakeLockRequired = false;
            timeToReleaseLock = Clock.RealNow + ReleaseDelay;
        }
    }

    protected override void OnEnabled() => TurnWakeLock(onEnableLock);

    protected override void OnDisabled() => TurnWakeLock(onDisableLock);

    protected override void OnFrame()
    {
        if (!wakeLockRequired && Clock.RealNow > timeToReleaseLock)
        {
            App.Current.KeepScreenOn = false;
            wakeLockRequired = true;
        }
    }
}
