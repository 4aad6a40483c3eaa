namespace Darodo.Career;

// The player's identity on the server, and moving a profile between devices.
public sealed partial class CloudCustomRequests
{
    public static bool anotherCloudRequestAccountLoginInProcess;

    public static event CloudDelegate? playerRegisterSuccess;
    public static event CloudDelegateWithE? playerRegisterException;
    public static event CloudDelegateS? accountLoginSuccess;

    /// <summary>Code 1 says that an earlier login is still under way; otherwise it is 0.</summary>
    public static event CloudDelegateWithEI? accountLoginException;
    public static event CloudDelegate? accountSyncSuccess;
    public static event CloudDelegateWithE? accountSyncException;

    public static void CloudRequestRegisterPlayer() => new CallBackRegPlayer().Send(() => Body());

    /// <summary>For a request that has waited: someone else's may have registered the player by now, and a second would make another.</summary>
    public static void RegisterOnce()
    {
        if (!Profile.IsRegistered)
            CloudRequestRegisterPlayer();
    }

    public static void CloudRequestAccountLogin(string method, string authId, string authToken) =>
        new CallBackAccountLogin(method).Send(() =>
            PlayerBody(
                new()
                {
                    ["auth_method"] = method,
                    ["auth_id"] = authId,
                    ["auth_token"] = authToken,
                }
            )
        );

    /// <param name="sync_id">The linked profile to take over, or "-1" to keep the local one.</param>
    public static void CloudRequestAccountSync(string sync_id) =>
        new CallBackAccountSync().Send(() => PlayerBody(new() { ["sync_id"] = sync_id }));

    public sealed class CallBackRegPlayer() : CallBack(nameof(CloudRequestRegisterPlayer))
    {
        public override void OnExceptionToDo(Exception e)
        {
            Profile.Id = UserSettings.Unset;
            playerRegisterException?.Invoke(e);
        }

        protected override void Apply(Json answer)
        {
            if (answer["id"].Text is "" or UserSettings.Unset)
                throw new InvalidDataException("The answer holds no player id.");
            if (answer["token"].Text.Any(letter => letter is < ' ' or > '~'))
                throw new InvalidDataException("The token cannot be sent in a header.");

            Profile.Id = answer["id"].Text;
            if (answer.Has("token"))
                CloudTransport.PlayerToken = answer["token"].Text;
            // A player whom the server has lost registers again, and one carried over from the older game has a former id.
            // Both keep their name.
            if (
                Profile.Username == UserSettings.DefaultUsername
                && Profile.Fid.Length <= UserSettings.Unset.Length
            )
                Profile.Username = Utils.FromBase64(answer["name"].Text);
        }

        protected override void Announce(Json answer) => playerRegisterSuccess?.Invoke();
    }

    public sealed class CallBackAccountLogin(string loginMethod) : CallBack(nameof(CloudRequestAccountLogin))
    {
        public override void OnExceptionToDo(Exception e) =>
            OnExceptionToDo(e, anotherCloudRequestAccountLoginInProcess ? 1 : 0);

        public void OnExceptionToDo(Exception e, int code)
        {
            Profile.FillInCloudAccounts(null);
            accountLoginException?.Invoke(e, code);
        }

        protected override void Take() =>
            writeRequestSemaphore = anotherCloudRequestAccountLoginInProcess = true;

        protected override void Release() =>
            writeRequestSemaphore = anotherCloudRequestAccountLoginInProcess = false;

        protected override void Apply(Json answer) => Profile.FillInCloudAccounts(answer["accounts"]);

        protected override void Announce(Json answer) => accountLoginSuccess?.Invoke(loginMethod);
    }

    public sealed class CallBackAccountSync() : CallBack(nameof(CloudRequestAccountSync))
    {
        public override void OnExceptionToDo(Exception e) => accountSyncException?.Invoke(e);

        protected override void Apply(Json answer)
        {
            OnlineEventsManager.Instance.ResetEventsStatus(OnlineEventStatus.FetchRequired);
            if (answer.Has("updated_profile"))
                UpdatePlayerProfWithSync(answer["updated_profile"]);
        }

        protected override void Announce(Json answer) => accountSyncSuccess?.Invoke();
    }
}
