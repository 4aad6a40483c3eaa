/*
 * Builds its grid on the first enabling and marks the profile's avatar on each one. A click only
 * moves the mark; the profile changes in ConfirmClicked.
 */
namespace Darodo.Menus;

/// <summary>A grid of avatars, of which the player picks one and confirms it.</summary>
public sealed class ChooseAvatarPanel : MenuPanel<ChooseAvatarPanel>
{
    const int Columns = 4;
    const int Pitch = 440;

    public Template avatar_prefab = null!;
    public Node avatars_container = null!;
    public ScrollView scrollView = null!;
    public int nAvatars = 25;
    public int selectedAvatar;
    public AvatarData[] avatars = [];
    public ProfilePanel profilePanel = null!;

    public static event Action? avatarChanged;

    public void Init()
    {
        // Builds once, so a later change of nAvatars has no effect on a filled grid.
        if (avatars.Length == 0)
            avatars = [.. Enumerable.Range(0, nAvatars).Select(MakeAvatar)];
    }

    public void AvatarClicked(int id)
    {
        // Unmarks the old picture before marking the new one, so that clicking the selected
        // picture leaves it marked. Ids out of range are clamped: with 25 avatars, 30 selects 24.
        avatars[selectedAvatar].SetSelected(false);
        selectedAvatar = Math.Clamp(id, 0, avatars.Length - 1);
        avatars[selectedAvatar].SetSelected(true);
    }

    public void ConfirmClicked()
    {
        // Written before the calls below, so that listeners such as TopBar find the new avatar in
        // the profile.
        UserSettings.Instance.Avatar = selectedAvatar;
        profilePanel.ConfirmAvatarClicked();
        avatarChanged?.Invoke();
    }

    protected override void OnCreated()
    {
        instance = this;
        scrollView.Axis = Axis.Vertical;
    }

    protected override void OnEnabled()
    {
        Init();
        AvatarClicked(UserSettings.Instance.Avatar);
    }

    protected override void OnStart() => scrollView.ScrollToStart();

    AvatarData MakeAvatar(int id)
    {
        var avatar = avatar_prefab.Instantiate(avatars_container).Require<AvatarData>();
        // Fills rows from left to right and downwards. Id 6 is column 2 of row 1, so x is 2 * 440
        // - 670 = 210 and y is 260 - 440 = -180.
        avatar.Node.LocalPosition = new(id % Columns * Pitch - 670, 260 - id / Columns * Pitch, 0);
        avatar.Node.Name = $"Avatar {id + 1}";
        avatar.id = id;
        avatar.s_avatar.SpriteName = PictureNames.AvatarOf(id);
        avatar.SetSelected(false);
        return avatar;
    }
}
