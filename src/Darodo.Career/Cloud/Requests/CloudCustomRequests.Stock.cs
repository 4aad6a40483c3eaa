namespace Darodo.Career;

// The free-crate timers and the stock of the two markets.
public sealed partial class CloudCustomRequests
{
    public const int CrateTimersType = 0;
    public const int CupStoreType = 1;
    public const int JunkyardType = 2;

    /// <summary>The call source of a request that a screen waits for. Whatever else the game fetches must open none.</summary>
    public const int ScreenCall = 1;

    public static event CloudDelegateWithA? getOnlineItemsSuccess;
    public static event CloudDelegateWithEI? getOnlineItemsException;

    /// <param name="param2">1 when the free classic crate was just opened, 2 for the free premium one, else 0.</param>
    /// <param name="callSourceFlag">Handed back by both events.</param>
    public static void CloudRequestGetOnlineItems(int requestType, int param2, int callSourceFlag) =>
        new CallBackGetOnlineItems(requestType, param2, callSourceFlag).Send(() =>
        {
            var body = new Json();
            SetOS(body);
            body["id"] = Profile.Id;
            body["version"] = Profile.GameRevision;
            body["type"] = Json.Quoted(requestType);
            body["freereset"] = Json.Quoted(param2);
            if (requestType == JunkyardType)
                body["extra0"] = Lottery.Instance.GetElevatedItemsList(includeR0Items: true);
            body["pve_progress"] = Json.Quoted(Profile.eventProgress.LastPlayedEventID);
            return body;
        });

    // An unstated time is unknown; read as 0 it would give a crate away.
    static void ReadCrateTimings(Json answer) =>
        Lottery.InitCrateTimings(answer["classictime"].IntOr(-1), answer["viptime"].IntOr(-1));

    public sealed class CallBackGetOnlineItems(int requestType, int crateReported, int callSourceFlag)
        : CallBack(nameof(CloudRequestGetOnlineItems))
    {
        public override void OnExceptionToDo(Exception e)
        {
            Apply(Json.Absent);
            getOnlineItemsException?.Invoke(e, callSourceFlag);
        }

        protected override void Apply(Json answer)
        {
            if (requestType == JunkyardType)
                Junkyard.Instance.InitializeStock(
                    answer["jkitems"],
                    answer["jkitemsso"],
                    answer["jkitemspr"],
                    answer["jkrefreshtime"].IntOr(-1)
                );
            else if (requestType == CupStoreType)
                OnlineCupStore.Instance.InitializeStock(
                    answer["items"],
                    answer["itemsso"],
                    answer["refreshtime"].IntOr(-1)
                );
            else if (requestType == CrateTimersType)
                ReadCrateTimings(answer);
        }

        protected override void Announce(Json answer)
        {
            if (crateReported != 0 && crateReported == Profile.Owed.FreeCrate)
                Profile.Owed.FreeCrate = 0;
            getOnlineItemsSuccess?.Invoke(callSourceFlag);
        }
    }
}
