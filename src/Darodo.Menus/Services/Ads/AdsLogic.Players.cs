namespace Darodo.Menus;

// Who is shown what: interstitials only to a free loader, currency videos never to a payer.
public sealed partial class AdsLogic
{
    public enum PlayerType
    {
        FreeLoader,
        Newbie,
        Payer,
    }

    const string SessionsKey = "SessionsStarted";
    const string FuelAskedKey = "ShowedFuelVideoAd";
    const string StoreAskedKey = "ShowedStoreVideoAd";
    const string BoosterAskedKey = "ShowedBoosterVideoAd";
    const string TicketsAskedKey = "ShowedTicketsVideoAd";

    static long separateDaysSinceStart;

    public static bool IsPayer => LocalSettings.Int("FirstIAPPurchase") == 1;

    public static PlayerType GetPlayerType()
    {
        var type =
            IsPayer ? PlayerType.Payer
            : IsUsedToAds() ? PlayerType.FreeLoader
            : PlayerType.Newbie;
        TqDebug.Log($"Player type is: {type}");
        return type;
    }

    static bool IsUsedToAds() =>
        HasAsked(FuelAskedKey) || HasAsked(StoreAskedKey)
            ? HasPlayed(AdTimings.sessionsMin, AdTimings.daysMin)
            : HasAsked(BoosterAskedKey) || HasPlayed(AdTimings.sessionsMax, AdTimings.daysMax);

    static bool HasAsked(string key) => LocalSettings.Int(key) != 0;

    static bool HasPlayed(int races, int days) =>
        UserSettings.Instance.Races_comp >= races && separateDaysSinceStart > days;

    static void CountSession()
    {
        SignedSettings.Set(SessionsKey, LocalSettings.Int(SessionsKey) + 1);
        GlobalClass.Instance.IncrementPlaytimeSeparateDays();
        separateDaysSinceStart = GlobalClass.Instance.GetPlaytimeSeparateDays();
    }
}
