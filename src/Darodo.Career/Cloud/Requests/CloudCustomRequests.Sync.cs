namespace Darodo.Career;

// Sending the profile, and taking over what the server changed in it.
public sealed partial class CloudCustomRequests
{
    // What a profile leaves out reads as nothing, so one without these would wipe the player's progress.
    static readonly string[] careerKeys = ["cars", "weapons", "items", "progress", "cash", "plvl"];

    // In the order of the profile's currency codes.
    static readonly string[] balanceKeys = ["cash", "credits", "xp", "medals"];

    /// <summary>The credits right after the last sync; -1 before the first and after one that failed.</summary>
    public static long lastCreditsSynced = -1;

    public static event CloudDelegate? syncProfileSuccess;
    public static event CloudDelegateWithE? syncProfileException;
    public static event CloudDelegate? pregenUpgradeItemsSuccess;
    public static event CloudDelegateWithE? pregenUpgradeItemsException;

    static Json ClientProfile => Profile.GetPlayerProfileJSON(encodeSensitiveDataToBase64: true);

    public static void CloudRequestSyncProfile()
    {
        var profile = ClientProfile;
        new CallBackPlayerSync(profile).Send(() => Body(new() { ["client_profile"] = profile }));
    }

    /// <summary>Sends nothing and raises nothing: upgrade items are made by the game, not by the server.</summary>
    public static void CloudRequestPregenUpgradeItems() { }

    /// <exception cref="InvalidDataException">It is not a whole profile; the local one is untouched.</exception>
    /// <exception cref="IOException">The local one could not be kept, and is untouched.</exception>
    public static void UpdatePlayerProfWithSync(Json profile)
    {
        if (!careerKeys.All(profile.Has) || !profile["progress"].Has("ceid"))
            throw new InvalidDataException("What the server sent is not a profile.");
        ProfileCheck.Repair(profile);
        // Some servers answer each sync with the whole profile, and have changed no more than balances, if anything.
        if (ClientProfile.Members.Any(member => profile[member.Key].ToString() != member.Value.ToString()))
            ProfileFile.Keep(Profile.FileContent);
        string player = Profile.Id;
        Profile.SyncPlayerProfile(profile, decodeSensitiveDataFromBase64: true);
        if (Profile.Id == player)
            return;
        // Not before it has proved sound. Leaving also touches what it brought, so that is read again.
        Profile.LeaveCareer();
        Profile.SyncPlayerProfile(profile, decodeSensitiveDataFromBase64: true);
    }

    public static void UpdatePartialPlayerProfWithSync(Json changes)
    {
        foreach (var (code, key) in balanceKeys.Index())
            if (changes[key].IsWhole)
                Profile.SetCurrency(changes[key].Long, code, "");
        if (changes["il"].IsWhole)
            Profile.InventoryLimit = changes["il"].Int;
        Profile.ReadStanding(changes);
    }

    static string WithoutBalances(Json profile) =>
        string.Join(' ', profile.Members.Where(member => !balanceKeys.Contains(member.Key)));

    /// <summary>The server works from the profile that it was sent, while the player goes on.</summary>
    public sealed class CallBackPlayerSync(Json sent) : CallBack(nameof(CloudRequestSyncProfile), "3")
    {
        public override void OnExceptionToDo(Exception e)
        {
            lastCreditsSynced = -1;
            syncProfileException?.Invoke(e);
        }

        protected override void Apply(Json answer)
        {
            var current = ClientProfile;
            var successor = answer["updated_profile"];
            if (successor.Has("id") && successor["id"].Text != Profile.Id)
                throw new InvalidDataException("What the server sent is another player's profile.");
            if (successor.Exists && WithoutBalances(current) != WithoutBalances(sent))
            {
                TqDebug.Log("The player has gone on since the server's profile, which is passed over");
                successor = Json.Absent;
            }

            var changes = Joined(
                new()
                {
                    ["credits"] = answer["prem"],
                    ["xp"] = answer["xp"],
                    ["medals"] = answer["medals"],
                },
                successor.Exists ? successor : answer["updated_profile_partial"]
            );
            foreach (string key in balanceKeys)
            {
                if (changes[key].IsWhole)
                    changes[key] = Math.Max(0, changes[key].Long + current[key].Long - sent[key].Long);
                if (successor.Exists)
                    successor[key] = current[key]; // until the changes are set
            }
            if (successor.Exists)
                UpdatePlayerProfWithSync(successor);
            else
                Profile.PendingPremCurrency = 0;
            UpdatePartialPlayerProfWithSync(changes);
        }

        protected override void Announce(Json answer)
        {
            lastCreditsSynced = Profile.Credits;
            syncProfileSuccess?.Invoke();
        }
    }

    public sealed class CallBackPregenUpgradeItems() : CallBack(nameof(CloudRequestPregenUpgradeItems))
    {
        public override void OnExceptionToDo(Exception e) => pregenUpgradeItemsException?.Invoke(e);

        protected override void Announce(Json answer) => pregenUpgradeItemsSuccess?.Invoke();
    }
}
