using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>Puts the cloud client into the scenes.</summary>
static class CloudContent
{
    /// <summary>The start-up requests and the search for the player's country: once a launch, while the logos show.</summary>
    public static Node StartUp()
    {
        var countries = new CountryData();
        return new Node("Cloud start-up") { SurvivesSceneChange = true }
            .With(
                new CloudInitRequestsStart(),
                countries,
                new CountryDetection
                {
                    countryData = countries,
                    autoStart = true,
                    saveCountryCode = true,
                }
            )
            .Hidden();
    }

    /// <summary>The sign-in buttons of the profile screen, their popups and their listeners.</summary>
    public static void Add(MenuScene menu)
    {
        var login = menu.The<GoogleLogin>();
        login.butPlayLogin = SecondaryButton("sign_in", login.LoginClicked, "cloud");
        login.butPlayLogout = SecondaryButton("sign_out", login.LogoutClicked, "cloud").Hidden();
        login.popupLogged = menu.AddPopup(
            Notice("signed_in", Palette.Cyan, PrimaryButton("ok").With(new PopupClosed()))
        );
        login.popupFailed = menu.AddPopup(Notice("sign_in_failed", Palette.Muted, PrimaryButton("ok")));
        menu.Later(() => menu.The<ProfilePanel>().loginStuff.With(login.butPlayLogin, login.butPlayLogout));
        menu.Root.With(new Node("Accounts").With(login, new AccountLogin(), new GetMyLocation()));
    }

    static Node Notice(string titleKey, Color tint, Node button) =>
        Popup(titleKey, Emblem("cloud", tint), Paragraph(titleKey + "_text"), ButtonRow(button))
            .ClosedByButtons();
}
