namespace Darodo.Offline;

/// <summary>Stands in for the platform's player accounts: nobody can sign in.</summary>
public sealed class NoSignIn : ISignInService
{
    public bool IsSignedIn => false;
    public string UserId => "";
    public string DisplayName => "";
    public bool HasWebClientId => false;

    public void Activate(bool debugLog) { }

    public void SignIn(bool interactive, Action<string?> done) =>
        NextFrame.Run(() => done("No sign-in service is connected."));

    public void RequestServerAuthCode(Action<string?> done) => NextFrame.Run(() => done(null));
}
