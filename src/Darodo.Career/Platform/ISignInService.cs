namespace Darodo.Career;

/// <summary>The platform's player accounts. Results come on the main thread.</summary>
public interface ISignInService
{
    bool IsSignedIn { get; }
    string UserId { get; }
    string DisplayName { get; }

    /// <summary>Without a web client id the service cannot vouch for its user to the game server.</summary>
    bool HasWebClientId { get; }

    void Activate(bool debugLog);

    /// <param name="done">Gets null on success, otherwise what went wrong.</param>
    void SignIn(bool interactive, Action<string?> done);

    /// <summary>Asks for a code of the open-id scope, without forcing a refresh. There may be none.</summary>
    void RequestServerAuthCode(Action<string?> done);
}
