/*
 * Listens to the static login and sync events while enabled, and closes the connecting popup when
 * an answer arrives. A login that found saved games leads on to RestoreAccount; failures lead to
 * the connection problem popup.
 */
using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Menus;

/// <summary>Shows how an account login or a restore ended, and offers the saved games that a login found.</summary>
public sealed class AccountLogin : Component
{
    protected override void OnEnabled()
    {
        accountLoginSuccess += CloudLoginSuccess;
        accountLoginException += CloudLoginException;
        accountSyncSuccess += SyncSuccess;
        accountSyncException += SyncException;
    }

    protected override void OnDisabled()
    {
        accountLoginSuccess -= CloudLoginSuccess;
        accountLoginException -= CloudLoginException;
        accountSyncSuccess -= SyncSuccess;
        accountSyncException -= SyncException;
    }

    void CloudLoginSuccess(string method)
    {
        PopupConnecting.Instance?.Close();
        var accounts = UserSettings.Instance.listOfCloudAccounts ?? [];
        TqDebug.Log($"The {method} login found {accounts.Count} saved games");
        // GoogleLogin resets GoogleId when the player signs out, which may happen before the
        // answer arrives. Games found for that login are then not offered.
        bool hasSignedOut = UserSettings.Instance.GoogleId == UserSettings.Unset;
        if (accounts.Count == 0 || hasSignedOut || RestoreAccount.instance is not { } popup)
            return;
        // Fills the popup before it is shown.
        popup.Init(accounts);
        PopupsManager.Instance.ShowPopup(popup.Node);
    }

    /// <summary>
    /// A code other than 0 means that an earlier login is still to be answered, so the connecting
    /// popup stays. That popup being open is also the sign that someone waits, so it is closed only
    /// after the check.
    /// </summary>
    void CloudLoginException(Exception error, int code)
    {
        // Nobody waits for a silent login.
        if (code != 0 || PopupConnecting.Instance is not { Node.Active: true })
            return;
        PopupConnectionProblem.Instance?.Show("", true);
        PopupConnecting.Instance?.Close();
    }

    void SyncSuccess() => PopupConnecting.Instance?.Close();

    /// <summary>
    /// Unlike a failed login, a failed sync is reported whether or not the connecting popup was
    /// open.
    /// </summary>
    void SyncException(Exception error)
    {
        PopupConnecting.Instance?.Close();
        PopupConnectionProblem.Instance?.Node.Active = true;
    }
}
