/*
 * Builds the profile page: a portrait plate beside a form, with an avatar picker and a reset
 * question hidden over them. The builders write their controls into the shared ProfilePanel, and
 * Add subscribes to the text boxes once these exist. The picker has its own component, which is
 * linked with the panel in both directions.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The player's card, and the avatar picker over it.</summary>
static class ProfileScreen
{
    /// <summary>
    /// With the portrait's 860 and the gap of 40, the whole page is 2500 wide.
    /// </summary>
    const int FormWidth = 1600;
    const int Height = 1060;

    public static void Add(MenuScene menu)
    {
        var panel = menu.The<ProfilePanel>();
        // Must be set before Picker is called below, which fills this object's fields.
        panel.chooseAvatarPanel = new() { profilePanel = panel };
        // Built ahead of the form, because the form's reset button needs the node it shows; the
        // same node is then added to the page.
        var reset = ResetQuestion();
        menu.AddScreen(
            MenuPage.Profile,
            ScreenFrame(
                    "Profile screen",
                    "profile_title",
                    Row(Portrait(panel), Form(menu, panel, reset)).Gap(40)
                )
                .OnBackdrop()
                .With(Picker(panel.chooseAvatarPanel), reset),
            panel,
            new TopBarAdd { deactivate = [TopBar.ButtonTypes.Profile] }
        );
        // The boxes are created inside Form, so these fields are not set until the screen has been
        // added.
        panel.i_name.Submitted.Add(panel.UserChangedName);
        panel.i_mail.Submitted.Add(panel.UserChangedMail);
    }

    /// <summary>
    /// The flag lies over the avatar's lower left corner, 20 in from each edge. The button has the
    /// picture's width of 720.
    /// </summary>
    static Node Portrait(ProfilePanel panel) =>
        Plate(
                Group(
                    Image(Portraits.Avatars, "1", 720, 720).Into(out panel.s_avatar),
                    Image(CountryBadges.Atlas, "XX", 150, 100)
                        .At(Pivot.BottomLeft, 20, 20)
                        .Into(out panel.s_flag)
                ),
                SecondaryButton("profile_avatar", panel.ChangeAvatarClicked, "edit").Wide(720)
            )
            .Gap(56)
            .Size(860, Height);

    /// <summary>
    /// Each text box goes into two panel fields, one for input and one for its text. Achievements
    /// opens as a detour, so its back button can return to the profile.
    /// </summary>
    static Node Form(MenuScene menu, ProfilePanel panel, Node reset) =>
        Plate(
                SectionHeading("profile_driver"),
                SettingRow(
                    "profile_name",
                    TextBox("profile_name_hint", 1050, 16).Into(out panel.i_name).Into(out panel.l_name)
                ),
                SettingRow(
                    "profile_mail",
                    TextBox("profile_mail_hint", 1050, 64).Into(out panel.i_mail).Into(out panel.l_mail)
                ),
                SectionHeading("profile_standing"),
                Standing("steering", Palette.Cyan, out panel.l_skill, out panel.pb_skill),
                Standing("crown", Palette.Violet, out panel.l_rank, out panel.pb_rating),
                Spacer(),
                Row(
                        Row().With(new FacebookLogin()).Named("Sign-in").Into(out panel.loginStuff),
                        Spacer(),
                        SecondaryButton("profile_reset").Wide(360).Shows(reset),
                        PrimaryButton("achievements_title", icon: "trophy")
                            .Wide(540)
                            .Opens(menu[MenuPage.Achievements], primary: false)
                    )
                    .Stretch()
            )
            .Padded(64)
            .Gap(32)
            .Size(FormWidth, Height);

    static Node Standing(string icon, Color color, out Label label, out FillBar bar)
    {
        // Takes off the plate's padding of 64 at each side, then 120 for the icon of 96 and a gap
        // of 24, which leaves 1352.
        const int Width = FormWidth - 128 - 120;
        return Row(
            Icon(icon, 96).Tinted(color),
            Column(
                    Value().Aligned(Pivot.Left).Size(Width, 64).Into(out label),
                    Bar(color, Width, 34).Into(out bar)
                )
                .Gap(8)
        );
    }

    /// <summary>
    /// Both buttons close the question, and ResetProfile sits on the red one only. It is hidden
    /// here because it does not go through AddPopup, which would do that.
    /// </summary>
    static Node ResetQuestion() =>
        Popup(
                "profile_reset_title",
                Emblem("warning", Palette.Red),
                Paragraph("profile_reset_text"),
                ButtonRow(SecondaryButton("cancel"), DangerButton("profile_reset").With(new ResetProfile()))
            )
            .ClosedByButtons()
            .ConfirmedByPointer()
            .Hidden();

    /// <summary>
    /// The grid starts empty: the picker gets a factory for avatar cells and the container to put
    /// them in.
    /// </summary>
    static Node Picker(ChooseAvatarPanel picker)
    {
        picker.avatar_prefab = new(Avatar);
        var grid = Scroller(
                Axis.Vertical,
                1840,
                960,
                new Node("Avatars").Offset(10, 0).Into(out picker.avatars_container)
            )
            .Into(out picker.scrollView);
        var popup = Popup(
            "avatar_title",
            2060,
            grid,
            ButtonRow(
                SecondaryButton("cancel").Into(out Node cancel),
                PrimaryButton("avatar_confirm", picker.ConfirmClicked)
            )
        );
        // Only cancel is wired to hide the popup; confirm just calls ConfirmClicked, so any
        // closing after a choice has to come from there.
        cancel.Hides(popup);
        return popup.With(picker).Hidden();
    }

    /// <summary>
    /// Runs once per cell, so each has its own AvatarData with its own picture and selection frame,
    /// and a click reaches that cell's data.
    /// </summary>
    static Node Avatar()
    {
        var avatar = new AvatarData();
        return Group(
                Image(Portraits.Avatars, "1", 390, 390).Into(out avatar.s_avatar),
                SelectionFrame().Into(out avatar.s_selection)
            )
            .Clickable(avatar.Clicked)
            .With(avatar);
    }
}
