/*
 * Announce raises gLoginStarted and then gLoginClosed, passing over either one that has no
 * listeners.
 */
namespace Darodo.Game;

/// <summary>Signs the player in.</summary>
public sealed class GoogleLogin : Component
{
    // TODO(cloud)
    public static event Action? gLoginStarted;
    public static event Action? gLoginClosed;

    internal static void Announce()
    {
        gLoginStarted?.Invoke();
        gLoginClosed?.Invoke();
    }
}
