using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Menus;

/// <summary>Signs the player in to the platform's accounts, by itself or on request, and links the server's player to that account.</summary>
public sealed class GoogleLogin : Component
{
    const string LoggedInKey = "google_loggedIn";
    const string LinkedIdKey = "google_id";
    const string LoginMethod = "google";
    const string NoAnswer = "The service does not answer.";
    const float AutoLinkSeconds = 10;
    const float ServiceSeconds = 60;

    public Node butPlayLogin = null!;
    public Node butPlayLogout = null!;

    /// <summary>Shown after the first link on this device.</summary>
    public Node popupLogged = null!;

    /// <summary>Shown when the button was pressed in vain.</summary>
    public Node? popupFailed;

    bool signingIn; // waiting for the player's registration
    int question; // the last one that the service was asked

    /// <summary>These two are raised around the service's own dialog.</summary>
    public static event Action? gLoginStarted;
    public static event Action? gLoginClosed;

    static ISignInService Service => PlatformServices.SignIn;

    public void LoginClicked()
    {
        if (UserSettings.Instance.IsRegistered)
        {
            PerformLogin();
            return;
        }
        signingIn = true;
        PopupConnecting.Register();
    }

    /// <summary>The player stays signed in to the service itself.</summary>
    public void LogoutClicked()
    {
        question++;
        StopListeningToLogin();
        LocalSettings.Set(LoggedInKey, UserSettings.Unset);
        UserSettings.Instance.GoogleId = UserSettings.Unset;
        UpdateGPInfo(false);
    }

    protected override void OnCreated()
    {
        Service.Activate(debugLog: false);
        Ask(
            answer => Service.SignIn(interactive: false, answer),
            silence: NoAnswer,
            failure =>
            {
                if (TakeResult(failure))
                    StartRoutine(AutoCloudLink());
            }
        );
    }

    protected override void OnEnabled()
    {
        signingIn = false;
        playerRegisterSuccess += PlayerRegisterSuccess;
        playerRegisterException += PlayerRegisterException;
    }

    protected override void OnDisabled()
    {
        playerRegisterSuccess -= PlayerRegisterSuccess;
        playerRegisterException -= PlayerRegisterException;
    }

    protected override void OnDestroyed() => StopListeningToLogin();

    static void ShowConnecting(string textKey) =>
        PopupConnecting.Instance?.Show(Strings.Instance.get_o(textKey), true);

    /// <summary>
    /// Hands on what the service answers, or its silence after a minute. An answer that comes later is dropped, as is one to
    /// an earlier question, or for a menu that has gone.
    /// </summary>
    void Ask(Action<Action<string?>> service, string? silence, Action<string?> next)
    {
        int asked = ++question;
        service(Take);
        CallAfter(ServiceSeconds, () => Take(silence));

        void Take(string? answer)
        {
            if (asked != question || !this.IsAlive())
                return;
            question++;
            next(answer);
        }
    }

    bool TakeResult(string? failure)
    {
        if (failure != null)
            TqDebug.Log($"Sign-in failed: {failure}");
        UpdateGPInfo(failure == null);
        return failure == null;
    }

    // The start-up requests are usually under way just now, and a login sent among them would be refused.
    IEnumerable<Wait> AutoCloudLink()
    {
        static bool ServerIsFree() =>
            UserSettings.Instance.IsRegistered
            && !writeRequestSemaphore
            && ReachabilityChecker.Current.IsVerified;

        int asked = question;
        for (
            float waited = 0f;
            waited < AutoLinkSeconds && (RestoreAccount.instance == null || !ServerIsFree());
            waited += Clock.RealDelta
        )
            yield return Wait.Frame;
        // The player may have signed out in the meantime.
        if (asked == question && ServerIsFree())
            OnSignedIn(silent: true);
    }

    void UpdateGPInfo(bool success)
    {
        butPlayLogin.Active = !success;
        butPlayLogout.Active = success;
        if (success)
            TqDebug.Log($"Signed in as {Service.DisplayName} ({Service.UserId})");
    }

    void PerformLogin()
    {
        if (Service.IsSignedIn)
        {
            OnSignedIn(silent: false);
            return;
        }
        gLoginStarted?.Invoke();
        Ask(
            answer => Service.SignIn(interactive: true, answer),
            silence: NoAnswer,
            failure =>
            {
                gLoginClosed?.Invoke();
                if (TakeResult(failure))
                    OnSignedIn(silent: false);
                else
                    popupFailed?.Active = true;
            }
        );
    }

    void OnSignedIn(bool silent)
    {
        LocalSettings.Set(LoggedInKey, "1");
        UserSettings.Instance.GoogleId = Service.UserId;
        UpdateGPInfo(true);
        if (Service.HasWebClientId)
        {
            Ask(
                Service.RequestServerAuthCode,
                silence: null,
                code => GooglePlayCloudLogin(string.IsNullOrEmpty(code) ? UserSettings.Unset : code, silent)
            );
            return;
        }
        TqDebug.Log("No web client id is configured, so the server gets no auth code");
        GooglePlayCloudLogin(UserSettings.Unset, silent);
    }

    void GooglePlayCloudLogin(string authCode, bool silent)
    {
        StopListeningToLogin();
        accountLoginSuccess += CloudLoginSuccess;
        accountLoginException += CloudLoginException;
        // Before the request: a refusal comes inside the call, and nothing would close a popup shown after it.
        if (!silent)
            ShowConnecting("_signing_in");
        int asked = question;
        // Beside another login it is told to take that one's answer.
        if (anotherCloudRequestAccountLoginInProcess)
            Login();
        else
            InTurn(Login);

        void Login()
        {
            if (asked == question) // the player may have signed out while it waited
                CloudRequestAccountLogin(LoginMethod, Service.UserId, authCode);
        }
    }

    void StopListeningToLogin()
    {
        accountLoginSuccess -= CloudLoginSuccess;
        accountLoginException -= CloudLoginException;
    }

    void CloudLoginSuccess(string method)
    {
        StopListeningToLogin();
        if (LocalSettings.Text(LinkedIdKey, UserSettings.Unset) != UserSettings.Unset)
            return;
        PopupsManager.Instance.ShowPopup(popupLogged);
        LocalSettings.Set(LinkedIdKey, UserSettings.Instance.GoogleId);
    }

    void CloudLoginException(Exception error, int code)
    {
        if (code != 0)
            return; // an earlier login is still to be answered
        LogoutClicked();
    }

    void PlayerRegisterSuccess()
    {
        if (EndRegistration())
            PerformLogin();
    }

    void PlayerRegisterException(Exception error)
    {
        if (!EndRegistration())
            return;
        TqDebug.Log("Register Exception");
        PopupConnectionProblem.Instance?.Node.Active = true;
    }

    /// <summary>False when the registration was someone else's.</summary>
    bool EndRegistration()
    {
        if (!signingIn)
            return false;
        signingIn = false;
        PopupConnecting.Instance?.Close();
        return true;
    }
}
