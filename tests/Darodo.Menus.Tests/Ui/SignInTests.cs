/*
 * Signs a player in through the menu's login controls or the cloud requests themselves, and checks
 * which profile the game holds afterwards. The nested service plays the platform's sign-in and is
 * steered by its properties, while the cloud requests report their outcome as names in the shared
 * Events list. Many tests begin by linking a rich profile to the user "me" and then starting a new
 * game, so that a later login has something to offer. Order matters throughout: events are cleared
 * just before the step whose outcome is awaited, and the service is set up before the menu starts
 * its silent login.
 */
using Darodo.Offline;
using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Menus.Tests.Ui;

/// <summary>Signing in from the real menu, with a service that lets the player in.</summary>
public sealed class SignInTests : CloudTest
{
    readonly Service service = new();

    /// <summary>
    /// xUnit builds a new instance for each test case, so every case starts with a fresh service
    /// that is signed out as "me" and gives the code "code".
    /// </summary>
    public SignInTests()
    {
        PlatformServices.SignIn = service;
        Profile.TutorialPassed = true;
    }

    static GoogleLogin Login => Find.All<GoogleLogin>().Single();

    [Fact]
    public void A_new_game_gets_the_linked_profile_back_and_goes_on_as_that_player()
    {
        string first = LinkAProfileAndStartOver();
        OpenMenu();
        Login.LoginClicked();
        Assert.True(PopupConnecting.Instance!.Node.Active);
        Run(1);
        Assert.False(PopupConnecting.Instance.Node.Active);
        Assert.True(
            RestoreAccount.instance!.Node.Active && Login.butPlayLogout.Active && !Login.butPlayLogin.Active
        );
        // Level 12 and 77 credits are what the linking helper stored, which proves that the list
        // describes the old game and not the one now running.
        Assert.Equal(
            (first, 12, 77),
            Profile.listOfCloudAccounts!.Select(saved => (saved.id, saved.level, saved.prem)).Single()
        );

        // The id "-1" picks no saved account: the request succeeds and the new game goes on with
        // its 0 credits.
        Succeed(() => CloudRequestAccountSync("-1"));
        Assert.Equal(0, Profile.Credits);
        // Without this the wait below could be met by an event left from the sync just made.
        Events.Clear();
        string second = Profile.Id;
        // Five credits mark the new game's profile, so that it can be told apart once it has been
        // exchanged for the old one.
        Profile.Credits = 5;
        RestoreAccount.instance!.RestoreClicked();
        RunUntil(() => Events.Contains("accountSyncSuccess"));
        Assert.True(Login.popupLogged.Active);
        Assert.Equal(
            (first, "Вера", 12, 77),
            (Profile.Id, Profile.Username, PlayerLevel.Level, Profile.Credits)
        );
        Succeed(CloudRequestSyncProfile);

        // The restore swaps the two profiles. Signing in again as the same user now offers the one
        // that was left behind, with its own id and 5 credits.
        var left = Assert.Single(SignInAs("me"));
        Assert.Equal((second, 5), (left.id, left.prem));
    }

    [Fact]
    public void A_player_who_gets_a_profile_back_is_led_neither_through_the_new_games_lessons_nor_to_its_race()
    {
        const string Done = nameof(TutorialPanel.TutorialStep.Complete);
        // The finished step is set before linking, so it is saved with the old profile; the new
        // game then starts over with its own first step, which the menu opens with.
        Profile.TutorialStep = Done;
        LinkAProfileAndStartOver();
        OpenMenu(Profile.TutorialStep);
        Assert.True(TutorialPanel.instance!.Node.Active);
        // Picks a race in the new game. The selection is static and would outlive the change of
        // scene, which is why the end of the test expects it to be null.
        MenuController.Instance!.panelMap_new.CampaignEventClicked(SeasonController.Instance.GetEvent(0)!);
        Login.LoginClicked();
        Run(1);
        RestoreAccount.instance!.RestoreClicked();
        RunUntil(() => Events.Contains("accountSyncSuccess"));
        RunFrames();
        Assert.Equal(
            (AppLoader.StartScene, null, Done),
            (Scene.CurrentIndex, SeasonController.raceEventSelected, Profile.TutorialStep)
        );
    }

    /// <summary>
    /// The first case has the right user but no usable code, the second a code while somebody else
    /// is signed in at the service. Either one has to be refused.
    /// </summary>
    [Theory]
    [InlineData("me", "-1")]
    [InlineData("someone else", "code")]
    public void A_login_that_the_service_does_not_vouch_for_fails_and_reaches_nobodys_profile(
        string signedInAs,
        string token
    )
    {
        string first = LinkAProfileAndStartOver();
        Register();
        service.IsSignedIn = true;
        service.UserId = signedInAs;
        Assert.Equal("accountLoginException 0", Ask(() => CloudRequestAccountLogin("google", "me", token)));
        Assert.Empty(Profile.listOfCloudAccounts!);
        // A refused login must not open a side door: asking for the known id directly fails as
        // well.
        Assert.Equal("accountSyncException", Ask(() => CloudRequestAccountSync(first)));
    }

    [Fact]
    public void A_guest_who_signs_in_leaves_the_career_to_its_owner()
    {
        string owned = LinkAProfileAndStartOver();
        // The device still carries the owner's profile id while the guest signs in, so the id
        // alone must neither link the career to the guest nor hand it over.
        Profile.Id = owned;
        Assert.Empty(SignInAs("guest"));
        Register();
        Assert.Empty(SignInAs("guest"));
        Assert.Equal("accountSyncException", Ask(() => CloudRequestAccountSync(owned)));
        // The two guest logins changed nothing for the owner, who still finds exactly this profile
        // and can load its 77 credits.
        Assert.Equal(owned, Assert.Single(SignInAs("me")).id);
        Succeed(() => CloudRequestAccountSync(owned));
        Assert.Equal((owned, 77), (Profile.Id, Profile.Credits));
    }

    [Fact]
    public void The_silent_link_waits_for_the_start_up_requests()
    {
        service.IsSignedIn = true;
        OpenMenu();
        CloudInitRequests.Start();
        Run(1);
        // The login's success has to be the last event, after those of the start-up requests, and
        // none of them may have failed because the two overlapped.
        Assert.Equal("accountLoginSuccess google", Events[^1]);
        Assert.DoesNotContain(Events, name => name.Contains("Exception"));
        Assert.Equal("me", Profile.GoogleId);
    }

    [Fact]
    public void A_sign_out_is_not_undone_by_the_silent_link_that_was_waiting()
    {
        Register();
        service.IsSignedIn = true;
        // Holding the semaphore keeps the silent link waiting. The sign-out comes during that
        // wait, and the release afterwards must not let the link go ahead with the old intent.
        writeRequestSemaphore = true;
        OpenMenu();
        Login.LogoutClicked();
        writeRequestSemaphore = false;
        Run(1);
        Assert.Equal(("-1", true), (Profile.GoogleId, Login.butPlayLogin.Active));
    }

    /// <summary>
    /// Two moments are tried: true signs out while the login request is on its way, false when the
    /// user's id is already stored but no request has gone out yet.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sign_out_during_the_silent_login_is_followed_by_no_popup(bool isSent)
    {
        LinkAProfileAndStartOver();
        Register();
        service.IsSignedIn = true;
        Profile.TutorialStep = nameof(TutorialPanel.TutorialStep.Complete);
        // The scene is loaded directly because the OpenMenu helper runs half a second further,
        // past the moments that this test has to catch.
        Scene.Load(AppLoader.MenuScene);
        RunUntil(() => isSent ? anotherCloudRequestAccountLoginInProcess : Profile.GoogleId == "me");
        Login.LogoutClicked();
        Events.Clear();
        Run(2);
        // A request that was sent is still answered, so its success event arrives; one that was
        // not sent leaves no event. In both cases the id stays "-1" and no popup opens.
        Assert.Equal(isSent, Events.Contains("accountLoginSuccess google"));
        Assert.Equal(
            ("-1", true, false, false),
            (
                Profile.GoogleId,
                Login.butPlayLogin.Active,
                Login.popupLogged.Active,
                RestoreAccount.instance!.Node.Active
            )
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_login_without_a_code_links_nothing_and_only_tells_a_player_who_asked_for_it(bool asked)
    {
        Register();
        // A service that is already signed in lets the silent login through by itself; otherwise
        // the player has to press the button. Both ways then get no code.
        service.IsSignedIn = !asked;
        service.Code = null;
        OpenMenu();
        if (asked)
            Login.LoginClicked();
        Run(1);
        Assert.Equal("accountLoginException 0", Events[^1]);
        Assert.Equal(
            (false, true, asked),
            (Login.popupLogged.Active, Login.butPlayLogin.Active, PopupConnectionProblem.Instance!.Node.Active)
        );
    }

    [Fact]
    public void The_silent_link_and_the_map_it_opens_with_do_not_refuse_one_another()
    {
        Register();
        service.IsSignedIn = true;
        PlayerLevel.Init(27, 0);
        GlobalClass.Instance.panelToOpen = GlobalClass.Panel.Map;
        OnlineEventsManager.Instance.ResetEventsStatus(OnlineEventStatus.FetchRequired);
        Events.Clear();
        OpenMenu();
        Run(1);
        // The whole list is compared, so a refusal of either request would show up as an extra
        // event or a missing one.
        Assert.Equal(["accountLoginSuccess google", "getPvpRaceDataSuccess"], Events);
    }

    [Theory]
    [InlineData("-1")]
    [InlineData("42")]
    public void Without_a_server_the_button_ends_in_the_problem_popup_alone(string id)
    {
        // Nothing is expected to listen on port 1 of the own machine, so requests fail at once.
        // The test's sign-in service is set again after the installation, which leaves the server
        // as the one thing missing.
        OfflineServices.Install(new("http://127.0.0.1:1"));
        PlatformServices.SignIn = service;
        Profile.Id = id;
        OpenMenu();
        Login.LoginClicked();
        Run(1);
        Assert.False(PopupConnecting.Instance!.Node.Active);
        Assert.True(PopupConnectionProblem.Instance!.Node.Active && Login.butPlayLogin.Active);
        Assert.Equal("-1", Profile.GoogleId);
    }

    [Fact]
    public void A_restore_that_fails_keeps_the_profile_and_ends_in_the_problem_popup()
    {
        LinkAProfileAndStartOver();
        OpenMenu();
        Login.LoginClicked();
        Run(1);
        string id = Profile.Id;
        // The connection is cut after the saved profiles have been listed, so the login has worked
        // and the restore is the request that fails.
        OfflineServices.Install(new("http://127.0.0.1:1"));
        RestoreAccount.instance!.RestoreClicked();
        Run(1);
        Assert.Equal(
            (false, true),
            (PopupConnecting.Instance!.Node.Active, PopupConnectionProblem.Instance!.Node.Active)
        );
        Assert.Equal((id, 0), (Profile.Id, Profile.Credits));
    }

    [Fact]
    public void A_service_that_never_answers_lets_the_menu_go_after_a_minute()
    {
        Register();
        OpenMenu();
        service.IsSilent = true;
        Login.LoginClicked();
        // The timeout is bracketed: after 55 seconds the screen is still locked, and after 65 it
        // is free and the failure popup is open.
        Run(55);
        var sheet = Find.All<PanelFadeScreen>().Single();
        Assert.True(sheet.IsLocked);
        Run(10);
        Assert.Equal((false, true), (sheet.IsLocked, Login.popupFailed!.Active));

        Login.popupFailed.Active = false;
        Login.LoginClicked();
        Events.Clear();
        // This is the late answer to the first login, which has already been given up. It must not
        // unlock the screen or link anything while the second login is waiting.
        service.Answers[0](null);
        Run(1);
        Assert.Equal((true, false), (sheet.IsLocked, Login.popupFailed.Active));
        Assert.Empty(Events);
        service.IsSilent = false;
        service.IsSignedIn = true;
        // The second answer belongs to the login under way, so it alone leads to a link and
        // releases the screen.
        service.Answers[1](null);
        Run(1);
        Assert.Equal(["accountLoginSuccess google"], Events);
        Assert.False(sheet.IsLocked);
    }

    [Fact]
    public void A_saved_game_is_offered_once_the_guide_has_handed_back_the_menu()
    {
        LinkAProfileAndStartOver();
        Register();
        service.IsSignedIn = true;
        LocalSettings.Set("tutCutscene", 1);
        OpenMenu(nameof(TutorialPanel.TutorialStep.UpgradeWeaponInstalled));
        RunUntil(() => Events.Contains("accountLoginSuccess google"));
        Run(1);
        // Walks the guide to its end. The login has already succeeded, yet its popup has to stay
        // away for as long as a step is active.
        for (var guide = TutorialPanel.instance!; guide.HasActiveStep(); guide.NextStep())
            Assert.False(Login.popupLogged.Active);
        Assert.True(Login.popupLogged.Active);
        // Reports the "logged in" popup as closed, which makes room for the saved games queued
        // behind it.
        PopupsManager.Instance.ClosedPopup(false);
        Assert.True(RestoreAccount.instance!.Node.Active);
    }

    [Fact]
    public void A_second_login_is_told_that_the_first_is_still_under_way()
    {
        Register();
        service.IsSignedIn = true;
        CloudRequestAccountLogin("google", "me", "code");
        CloudRequestAccountLogin("google", "me", "code");
        Run(1);
        // No time passes between the two calls, so the second is turned down at once, before the
        // first gets its answer. The slice skips the event that was there before both.
        Assert.Equal(["accountLoginException 1", "accountLoginSuccess google"], Events[1..]);
    }

    /// <summary>
    /// Links the current profile to the user and returns the other profiles that the cloud holds
    /// for that user; it fails the test if the login is refused.
    /// </summary>
    List<CloudAccount> SignInAs(string user)
    {
        service.IsSignedIn = true;
        service.UserId = user;
        Succeed(() => CloudRequestAccountLogin("google", user, "code"));
        return Profile.listOfCloudAccounts!;
    }

    /// <summary>
    /// Leaves a profile with 77 credits at level 12 in the cloud, linked to "me", and a new
    /// signed-out game on the device. The login comes first and the sync then uploads the values;
    /// the id has to be read before the reset replaces the profile. The reset also clears the
    /// tutorial flag, so it is set again.
    /// </summary>
    string LinkAProfileAndStartOver()
    {
        Register();
        Profile.Username = "Вера";
        Profile.Credits = 77;
        service.IsSignedIn = true;
        PlayerLevel.Init(12, 0);
        Succeed(() => CloudRequestAccountLogin("google", "me", "code"));
        Succeed(CloudRequestSyncProfile);
        string id = Profile.Id;
        Profile.CreateDefaultSettingsFile();
        Profile.TutorialPassed = true;
        service.IsSignedIn = false;
        return id;
    }

    void OpenMenu(string tutorialStep = nameof(TutorialPanel.TutorialStep.Complete)) // it opens with a gift
    {
        Profile.TutorialStep = tutorialStep;
        Scene.Load(AppLoader.MenuScene);
        // The popup's instance appears some time after the scene is loaded, and the tests use it
        // without waiting themselves.
        RunUntil(() => RestoreAccount.instance != null);
        Run(0.5f);
    }

    /// <summary>
    /// Answers with null for success and with a message for failure, as the menu expects of a
    /// sign-in service.
    /// </summary>
    sealed class Service : ISignInService
    {
        public bool IsSignedIn { get; set; }
        public string UserId { get; set; } = "me";
        public string DisplayName => "Me";
        public bool HasWebClientId => true;

        /// <summary>Keeps the answers for the test to give.</summary>
        public bool IsSilent { get; set; }
        public List<Action<string?>> Answers { get; } = [];
        public string? Code { get; set; } = "code";

        public void Activate(bool debugLog) { }

        public void SignIn(bool interactive, Action<string?> done)
        {
            // An interactive attempt signs the player in and stays so; a silent one succeeds just
            // when IsSignedIn was true before. When silent, the callback is kept unanswered, in
            // order of the calls.
            if (IsSilent)
                Answers.Add(done);
            else
                done((IsSignedIn |= interactive) ? null : "not signed in");
        }

        public void RequestServerAuthCode(Action<string?> done) => done(Code);
    }
}
