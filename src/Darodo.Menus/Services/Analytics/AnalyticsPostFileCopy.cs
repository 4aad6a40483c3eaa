using Table = Darodo.Career.BalanceVersion.GlobalParam;

namespace Darodo.Menus;

/// <summary>Reports the versions of the game and its tables at each start, and times the first loading.</summary>
public sealed class AnalyticsPostFileCopy() : AnalyticsListener<AnalyticsPostFileCopy>(Subscribe)
{
    static readonly Table[] ReportedTables =
    [
        Table.economy2,
        Table.seasons12,
        Table.seasons22,
        Table.globals2,
        Table.items12,
        Table.items22,
        Table.experience2,
        Table.pvp2,
        Table.ai2,
        Table.difficulty2,
    ];

    static void Subscribe() => AppLoader.loadingTime += () => Active?.LoadingTime();

    protected override void OnStart()
    {
        SendEvent("version", "game_version", $"v_{Profile.GameRevision}");
        foreach (var table in ReportedTables)
            SendEvent("version", $"balance_{table}", $"bv_{BalanceVersion.Instance.Current(table)}");
    }

    void LoadingTime()
    {
        if (LocalSettings.Has(FirstLoadingKey))
            return;
        SendLoadingTime("loading_until_video");
        LocalSettings.Set(FirstLoadingKey, 1);
    }
}
