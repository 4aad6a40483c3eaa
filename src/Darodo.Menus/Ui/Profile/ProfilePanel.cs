/*
 * Shows the stored profile on the screen's widgets and writes edits of the name and address back
 * to it. Refresh copies the whole profile to the widgets in one pass; it runs when the panel is
 * enabled and again after a successful account sync while it stays enabled. The edit handlers work
 * the other way, from label to profile, and then raise static events.
 */
namespace Darodo.Menus;

/// <summary>The player's name, address, avatar and standing.</summary>
public sealed class ProfilePanel : MenuPanel<ProfilePanel>
{
    public Label l_name = null!;
    public TextField i_name = null!;
    public Label l_mail = null!;
    public TextField i_mail = null!;
    public Label l_rank = null!;
    public Label l_skill = null!;
    public FillBar pb_rating = null!;
    public FillBar pb_skill = null!;
    public Sprite s_avatar = null!;
    public Sprite s_flag = null!;
    public ChooseAvatarPanel chooseAvatarPanel = null!;

    /// <summary>Holds the sign-in buttons.</summary>
    public Node loginStuff = null!;

    public static event Action? usernameChanged;
    public static event Action? screenDeactivated;
    public static event Action? chooseAvatar;
    public static event Action? changedEmail;

    static UserSettings Profile => UserSettings.Instance;

    public void Refresh()
    {
        var texts = Strings.Instance;
        i_name.Text = l_name.Text = Profile.Username;
        // League counts from zero: league 0 is shown as rank 1, while the title is looked up with
        // the unshifted index.
        l_rank.Text = $"{texts.get_u("rank")} {Profile.League + 1} - {texts.get_rank_title(Profile.League)}";
        l_skill.Text = $"{texts.get_u("level")} {PlayerLevel.Level + 1}";
        s_flag.SpriteName = PictureNames.FlagOf(Profile.Country);
        s_avatar.SpriteName = PictureNames.AvatarOf(Profile.Avatar);
        // Without a stored address, the field and label keep the text they already have.
        if (Profile.Email != UserSettings.Unset)
            i_mail.Text = l_mail.Text = Profile.Email;
        chooseAvatarPanel.Init();
        pb_rating.Value = Profile.LeagueProgress;
        pb_skill.Value = PlayerLevel.Progress;
    }

    public void UserChangedName()
    {
        TqDebug.Log("NAME CHANGED!");
        Profile.Username = l_name.Text;
        // Reading the name back shows what the profile accepted, which may differ from what was
        // typed.
        i_name.Text = Profile.Username; // an empty name was ignored
        usernameChanged?.Invoke();
    }

    public void UserChangedMail()
    {
        TqDebug.Log("MAIL CHANGED CALLED!");
        // An empty address ends here, so it is not stored, announced or sent.
        if (l_mail.Text.Length == 0)
            return;
        Profile.Email = l_mail.Text;
        changedEmail?.Invoke();
        CloudCustomRequests.InTurn(CloudCustomRequests.CloudRequestSaveEmailAddress);
    }

    public void ChangeAvatarClicked() => chooseAvatarPanel.Node.Active = true;

    public void ConfirmAvatarClicked()
    {
        chooseAvatarPanel.Node.Active = false;
        chooseAvatar?.Invoke();
        // Read after the event, so a choice that a listener stores is shown as well.
        s_avatar.SpriteName = PictureNames.AvatarOf(Profile.Avatar);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The event is static, so OnDisabled must take this handler off again; otherwise a hidden
        // panel would go on refreshing.
        CloudCustomRequests.accountSyncSuccess += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        CloudCustomRequests.accountSyncSuccess -= Refresh;
        screenDeactivated?.Invoke();
    }
}
