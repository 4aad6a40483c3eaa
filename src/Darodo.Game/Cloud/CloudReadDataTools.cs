/*
 * Fetches balance tables by name and keeps them as JSON files. Each Download method passes its
 * table's name to DownloadSheet, which has CloudTransport hand the text to Store or the error to
 * Report. Store checks the text against the table shipped with the game, writes the file and then
 * records the new version. RaiseReloadFlag is a separate step, which Store does not call itself.
 */
using static Darodo.Game.BalanceVersion;

namespace Darodo.Game;

/// <summary>Downloads balance tables into the data folder.</summary>
public sealed class CloudReadDataTools
{
    public static CloudReadDataTools Instance => field ??= new();

    /// <summary>Has the table's owner read its file again when it is next used.</summary>
    public static void RaiseReloadFlag(GlobalParam table) =>
        _ = table switch
        {
            GlobalParam.ai2 => AIModification.needsUpdate = true,
            GlobalParam.boosters2 => BoosterController.needsUpdate = true,
            GlobalParam.difficulty2 => Difficulty.needsUpdate = true,
            GlobalParam.economy2 => Economy.needsUpdate = true,
            GlobalParam.experience2 => Experience.needsUpdate = true,
            GlobalParam.globals2 => GlobalClass.needsUpdate = true,
            GlobalParam.items12 or GlobalParam.items22 => Items.needsUpdate = true,
            GlobalParam.physics2 => CarPhysics.needsUpdate = true,
            GlobalParam.pvp2 => Pvp.needsUpdate = true,
            GlobalParam.seasons12 or GlobalParam.seasons22 => SeasonController.needsUpdate = true,
            GlobalParam.weapons2 => Weapons.needsUpdate = true,
            GlobalParam.vendralux_texts_cloud2 => Strings.needsUpdate = true,
            _ => throw new ArgumentOutOfRangeException(nameof(table)),
        };

    /// <summary>
    /// The name serves both as the request's key and, with .json added, as the file's name: ai2 is
    /// stored as ai2.json.
    /// </summary>
    public void DownloadSheet(string table) =>
        CloudTransport.GetBalance(table, text => Store(table, text), Report);

    /// <summary>
    /// A new table needs a call here, a method of its own and a case in RaiseReloadFlag, which
    /// throws for a table it does not know.
    /// </summary>
    public void DownloadAll()
    {
        DownloadSeasons12();
        DownloadSeasons22();
        DownloadWeapons2();
        DownloadPvp2();
        DownloadExperience2();
        DownloadPhysics2();
        DownloadAI2();
        DownloadGlobals2();
        DownloadEconomy2();
        DownloadItems12();
        DownloadItems22();
        DownloadDifficulty2();
        DownloadBoosters2();
        DownloadTexts2();
    }

    public void DownloadAI2() => DownloadSheet(nameof(GlobalParam.ai2));

    public void DownloadBoosters2() => DownloadSheet(nameof(GlobalParam.boosters2));

    public void DownloadDifficulty2() => DownloadSheet(nameof(GlobalParam.difficulty2));

    public void DownloadEconomy2() => DownloadSheet(nameof(GlobalParam.economy2));

    public void DownloadExperience2() => DownloadSheet(nameof(GlobalParam.experience2));

    public void DownloadGlobals2() => DownloadSheet(nameof(GlobalParam.globals2));

    public void DownloadItems12() => DownloadSheet(nameof(GlobalParam.items12));

    public void DownloadItems22() => DownloadSheet(nameof(GlobalParam.items22));

    public void DownloadPhysics2() => DownloadSheet(nameof(GlobalParam.physics2));

    public void DownloadPvp2() => DownloadSheet(nameof(GlobalParam.pvp2));

    public void DownloadSeasons12() => DownloadSheet(nameof(GlobalParam.seasons12));

    public void DownloadSeasons22() => DownloadSheet(nameof(GlobalParam.seasons22));

    public void DownloadWeapons2() => DownloadSheet(nameof(GlobalParam.weapons2));

    /// <summary>
    /// The one table whose enum name does not follow its method's name.
    /// </summary>
    public void DownloadTexts2() => DownloadSheet(nameof(GlobalParam.vendralux_texts_cloud2));

    static void Report(Exception error) => TqDebug.Log($"Exception : {error}");

    static void Store(string table, string text)
    {
        var fileName = table + ".json";
        try
        {
            // Once its version is current a table is never fetched again, so a bad one would stay for good.
            if (!HasShapeOf(ShippedTable(fileName), Json.ParseOrAbsent(text)))
                throw new InvalidDataException($"What was downloaded as {table} is not that table.");
            // The file goes first: should writing it fail, the version is not updated and the
            // table can be fetched again.
            ShippedToPersistentCopy.WriteAllText(DataFolder.File(fileName), text);
            BalanceVersion.Instance.UpdateBalanceVersion(table);
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            // The failure is only logged; DownloadSheet's caller gets no word of it.
            Report(error);
        }
    }

    /// <summary>
    /// Gives Json.Absent when the game ships no file of that name.
    /// </summary>
    static Json ShippedTable(string fileName)
    {
        var folder = ShippedFolder.Open();
        return folder.FileNames().Contains(fileName) ? Json.Parse(folder.ReadText(fileName)) : Json.Absent;
    }

    /// <summary>
    /// Compares the top level only: each shipped key must be there and be an array, an object or
    /// neither, as in the shipped table. Against {a: [1], b: 2}, the table {a: [], b: "x", c: 3}
    /// passes, while {a: {}, b: 2} fails on a.
    /// </summary>
    static bool HasShapeOf(Json shipped, Json table) =>
        table.IsObject
        && shipped.Members.All(member =>
            table[member.Key] is { Exists: true } own
            && (own.IsArray, own.IsObject) == (member.Value.IsArray, member.Value.IsObject)
        );
}
