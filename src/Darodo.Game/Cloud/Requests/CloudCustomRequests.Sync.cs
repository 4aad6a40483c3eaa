namespace Darodo.Game;

// Sending the profile, and taking over what the server changed in it.
public sealed partial class CloudCustomRequests
{
    // What a profile leaves out reads as nothing, so one without these would wipe the player's progress.
    static readonly string[] careerKeys = ["cars", "weapons", "items", "progress", "cash", "plvl"];

    // What a profile that was worked out from an earlier one would undo. Balances and items are added to it instead.
    static readonly string[] achievementKeys =
    [
        "cars",
        "weapons",
        "rims",
        "collected",
        "progress",
        "plvl",
        "pexp",
        "tutpsd",
        "tutst",
    ];

    /// <summary>The credits right after the last sync; -1 before the first and after one that failed.</summary>
    public static long lastCreditsSynced = -1;

    public static event CloudDelegate? syncProfileSuccess;
    public static event CloudDelegateWithE? syncProfileException;
    public static event CloudDelegate? pregenUpgradeItemsSuccess;
    public static event CloudDelegateWithE? pregenUpgradeItemsException;

    static Json ClientProfile => Profile.GetPlayerProfileJSON(encodeSensitiveDataToBase64: true);

    public static void CloudRequestSyncProfile() =>
        new CallBackPlayerSync().Send(() => Body(new() { ["client_profile"] = ClientProfile }));

    /// <summary>Sends nothing and raises nothing: upgrade items are made by the game, not by the server.</summary>
    public static void CloudRequestPregenUpgradeItems() { }

    /// <exception cref="InvalidDataException">It is not a whole profile; the local one is untouched.</exception>
    /// <exception cref="IOException">The local one could not be kept, and is untouched.</exception>
    public static void UpdatePlayerProfWithSync(Json profile)
    {
        MakeWayFor(profile);
        Profile.SyncPlayerProfile(profile, decodeSensitiveDataFromBase64: true);
    }

    public static void UpdatePartialPlayerProfWithSync(Json changes)
    {
        if (changes["credits"].IsWhole)
            Profile.Credits = changes["credits"].Long;
        if (changes["xp"].IsWhole)
            Profile.Xp = changes["xp"].Long;
        if (changes["medals"].IsWhole)
            Profile.Medals = changes["medals"].Long;
        if (changes["cash"].IsWhole)
            Profile.Cash = changes["cash"].Long;
        if (changes["il"].IsWhole)
            Profile.InventoryLimit = changes["il"].Int;
        Profile.ReadStanding(changes);
    }

    static void MakeWayFor(Json successor)
    {
        if (!careerKeys.All(successor.Has) || !successor["progress"].Has("ceid"))
            throw new InvalidDataException("What the server sent is not a profile.");
        ProfileCheck.Repair(successor);
        ProfileFile.Keep(Profile.FileContent);
    }

    public sealed class CallBackPlayerSync() : CallBack(nameof(CloudRequestSyncProfile), "3")
    {
        readonly string achieved = Achievements;

        static string Achievements =>
            string.Join(' ', ClientProfile.Members.Where(member => achievementKeys.Contains(member.Key)));

        public override void OnExceptionToDo(Exception e)
        {
            lastCreditsSynced = -1;
            syncProfileException?.Invoke(e);
        }

        protected override void Apply(Json answer)
        {
            var successor = answer["updated_profile"];
            if (successor.Has("id") && successor["id"].Text != Profile.Id)
                throw new InvalidDataException("What the server sent is another player's profile.");
            if (successor.Exists && Achievements != achieved)
            {
                TqDebug.Log(
                    "The player has got further than the server's profile, which is passed over until the next sync"
                );
                successor = Json.Absent;
            }
            if (successor.Exists)
                MakeWayFor(successor); // while the balances are still the player's own
            Profile.PendingPremCurrency = 0;
            SetBalances(answer, "", "");
            if (successor.Exists)
                Profile.SyncPlayerProfile(successor, decodeSensitiveDataFromBase64: true);
            else
                UpdatePartialPlayerProfWithSync(answer["updated_profile_partial"]);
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
