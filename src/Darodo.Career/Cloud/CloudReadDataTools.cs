using static Darodo.Career.BalanceVersion;

namespace Darodo.Career;

/// <summary>Downloads balance tables into the data folder.</summary>
public sealed partial class CloudReadDataTools
{
    public static CloudReadDataTools Instance => field ??= new();

    /// <summary>Has the table's owner read its file again when it is next used.</summary>
    public static void RaiseReloadFlag(GlobalParam table) => OwnerOf(table).RaiseReloadFlag();

    public void DownloadSheet(string table) =>
        CloudTransport.GetBalance(table, text => Store(table, text), Report);

    static Owner OwnerOf(GlobalParam table) =>
        table switch
        {
            GlobalParam.ai2 => Owner.Of<AIModification>(),
            GlobalParam.boosters2 => Owner.Of<BoosterController>(),
            GlobalParam.difficulty2 => Owner.Of<Difficulty>(),
            GlobalParam.economy2 => Owner.Of<Economy>(),
            GlobalParam.experience2 => Owner.Of<Experience>(),
            GlobalParam.globals2 => Owner.Of<GlobalClass>(),
            GlobalParam.items12 or GlobalParam.items22 => Owner.Of<Items>("items12.json", "items22.json"),
            GlobalParam.physics2 => Owner.Of<CarPhysics>(),
            GlobalParam.pvp2 => Owner.Of<Pvp>(),
            GlobalParam.seasons12 or GlobalParam.seasons22 => Owner.Of<SeasonController>(
                "seasons12.json",
                "seasons22.json"
            ),
            GlobalParam.weapons2 => Owner.Of<Weapons>(),
            GlobalParam.vendralux_texts_cloud2 => Owner.Of<Strings>(Strings.LocalFile, Strings.CloudFile),
            _ => throw new ArgumentOutOfRangeException(nameof(table)),
        };

    static void Report(Exception error) => TqDebug.LogWarning($"Exception : {error}");

    static void Store(string table, string text)
    {
        string fileName = table + ".json";
        try
        {
            // Once its version is current a table is never fetched again, so a bad one would stay for good.
            var content = Json.Parse(text);
            TableShape.Demand(ReadShipped(fileName), content);
            // Tables arrive singly, and the stored one that is read along with this may be missing or bad.
            var owner = OwnerOf(Enum.Parse<GlobalParam>(table));
            var tables = owner.Files.ToDictionary(name => name, ReadShipped);
            tables[fileName] = content;
            TableFile.Try(tables, owner.Rehearse);
        }
        catch (Exception error)
        {
            TqDebug.LogWarning(
                $"What was downloaded as {table} is of no use, and the old table stays: {error.Message}"
            );
            return;
        }
        try
        {
            ShippedToPersistentCopy.WriteAllText(DataFolder.File(fileName), text);
            BalanceVersion.Instance.UpdateBalanceVersion(table);
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            Report(error);
        }
    }

    static Json ReadShipped(string fileName) => ShippedFolder.Open().ReadJson(fileName);

    /// <param name="Files">All that the owner reads, if there are several.</param>
    readonly record struct Owner(Action RaiseReloadFlag, Action Rehearse, string[] Files)
    {
        public static Owner Of<T>(params string[] files)
            where T : BalanceTable<T>, new() =>
            new(() => BalanceTable<T>.needsUpdate = true, BalanceTable<T>.Rehearse, files);
    }
}
