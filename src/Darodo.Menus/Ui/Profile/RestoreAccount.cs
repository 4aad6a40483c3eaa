namespace Darodo.Menus;

/// <summary>Pages through the saved games that the server holds for a sign-in, and restores one.</summary>
public sealed class RestoreAccount : MenuPanel<RestoreAccount>
{
    const string WarningKey = "_restore_downgrade_warn";
    const string BuiltInWarning =
        "Warning: the saved game is LEVEL {0}, lower than your current LEVEL {1}. Restoring will replace your current progress. Click RESTORE again to confirm.";

    public Label l_info = null!;
    public Label l_nr = null!;

    List<CloudAccount> accounts = [];
    int activeAcc;
    bool downgradeConfirmPending;

    CloudAccount Shown => accounts[activeAcc];

    public void Init(List<CloudAccount> accs)
    {
        accounts = accs;
        Turn(0);
    }

    public void UpdateInfo()
    {
        downgradeConfirmPending = false;
        l_nr.Text = $"{activeAcc + 1}/{accounts.Count}";
        l_info.Text = string.Format(
            Strings.Instance.get_o("_info_restore_acc"),
            Shown.level + 1,
            Shown.lastLogin,
            PlayerLevel.Level + 1
        );
    }

    public void EncreaseToAnotherProfile() => Turn(1);

    public void DecreaseToAnotherProfile() => Turn(-1);

    public void RestoreClicked()
    {
        var texts = Strings.Instance;
        if (!downgradeConfirmPending && Shown.level < PlayerLevel.Level)
        {
            downgradeConfirmPending = true;
            string warning = texts.get_o(WarningKey);
            l_info.Text = string.Format(
                warning == WarningKey ? BuiltInWarning : warning,
                Shown.level + 1,
                PlayerLevel.Level + 1
            );
            return;
        }
        // The server keeps this career, too, as the player leaves it.
        PopupConnecting.Ask("_syncing_profile", CloudCustomRequests.CloudRequestSyncProfile);
        Sync(Shown.id);
        TqDebug.Log("RestoreAccount closed! ");
        Node.Active = false;
        // Not through a PopupClosed on the button, whose first click may leave the popup open.
        PopupsManager.Instance.ClosedPopup(false);
    }

    public void CancelClicked() => Sync(UserSettings.Unset);

    // The popup comes up by itself, as the screen below may be asking for something.
    static void Sync(string id) =>
        CloudCustomRequests.InTurn(() => CloudCustomRequests.CloudRequestAccountSync(id));

    void Turn(int pages)
    {
        activeAcc = (activeAcc + pages + accounts.Count) % accounts.Count;
        UpdateInfo();
    }
}
