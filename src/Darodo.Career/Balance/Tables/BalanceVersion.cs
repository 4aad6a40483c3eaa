/*
 * Tracks two version numbers per table in two arrays that share GlobalParam as their index. Init
 * loads the stored numbers into both, UpdateBalanceVersion turns one pending number into the
 * current one, and SaveToFile writes the current ones back. A pending number reaches the file only
 * by that step, so a download that was not completed is forgotten at the next read.
 */
namespace Darodo.Career;

/// <summary>The version of each table that the server can replace: the current one, and the one being downloaded.</summary>
public sealed class BalanceVersion : BalanceTable<BalanceVersion>
{
    const string FileName = "versions2.json";

    /// <summary>The tables by name, in the order of the versions file.</summary>
    public enum GlobalParam
    {
        /// <summary>
        /// Each value is the table's row in the file and its index in both arrays, so inserting or
        /// moving a member would shift the versions of those after it. UpdateBalanceVersion also
        /// compares the names as text.
        /// </summary>
        ai2,
        boosters2,
        difficulty2,
        economy2,
        experience2,
        globals2,
        items12,
        items22,
        physics2,
        pvp2,
        seasons12,
        seasons22,
        weapons2,
        vendralux_texts_cloud2,
    }

    readonly int[] current = new int[Enum.GetValues<GlobalParam>().Length];
    readonly int[] pending = new int[Enum.GetValues<GlobalParam>().Length];

    /// <summary>
    /// These return references into the array, so assigning to one changes the stored version.
    /// </summary>
    public ref int ai2 => ref Current(GlobalParam.ai2);
    public ref int boosters2 => ref Current(GlobalParam.boosters2);
    public ref int difficulty2 => ref Current(GlobalParam.difficulty2);
    public ref int economy2 => ref Current(GlobalParam.economy2);
    public ref int experience2 => ref Current(GlobalParam.experience2);
    public ref int globals2 => ref Current(GlobalParam.globals2);
    public ref int items12 => ref Current(GlobalParam.items12);
    public ref int items22 => ref Current(GlobalParam.items22);
    public ref int physics2 => ref Current(GlobalParam.physics2);
    public ref int pvp2 => ref Current(GlobalParam.pvp2);
    public ref int seasons12 => ref Current(GlobalParam.seasons12);
    public ref int seasons22 => ref Current(GlobalParam.seasons22);
    public ref int weapons2 => ref Current(GlobalParam.weapons2);
    public ref int vendralux_texts_cloud2 => ref Current(GlobalParam.vendralux_texts_cloud2);

    /// <summary>
    /// The leading underscore marks the pending version of the same table.
    /// </summary>
    public ref int _ai2 => ref Pending(GlobalParam.ai2);
    public ref int _boosters2 => ref Pending(GlobalParam.boosters2);
    public ref int _difficulty2 => ref Pending(GlobalParam.difficulty2);
    public ref int _economy2 => ref Pending(GlobalParam.economy2);
    public ref int _experience2 => ref Pending(GlobalParam.experience2);
    public ref int _globals2 => ref Pending(GlobalParam.globals2);
    public ref int _items12 => ref Pending(GlobalParam.items12);
    public ref int _items22 => ref Pending(GlobalParam.items22);
    public ref int _physics2 => ref Pending(GlobalParam.physics2);
    public ref int _pvp2 => ref Pending(GlobalParam.pvp2);
    public ref int _seasons12 => ref Pending(GlobalParam.seasons12);
    public ref int _seasons22 => ref Pending(GlobalParam.seasons22);
    public ref int _weapons2 => ref Pending(GlobalParam.weapons2);
    public ref int _vendralux_texts_cloud2 => ref Pending(GlobalParam.vendralux_texts_cloud2);

    public ref int Current(GlobalParam table) => ref current[(int)table];

    public ref int Pending(GlobalParam table) => ref pending[(int)table];

    public override void Init()
    {
        var versions = TableFile.Read(FileName)["versions"];
        foreach (var table in Enum.GetValues<GlobalParam>())
            Current(table) = Pending(table) = versions[(int)table]["version"].Int;
    }

    /// <summary>Makes a table's pending version current, once its download is stored.</summary>
    public void UpdateBalanceVersion(string balanceCollectionName)
    {
        // With "pvp2" at current 3 and pending 4, current becomes 4 and is saved. An unknown name
        // changes no version, but the file is still written.
        foreach (var table in Enum.GetValues<GlobalParam>())
            if (table.ToString() == balanceCollectionName)
                Current(table) = Pending(table);
        SaveToFile();
    }

    public void SaveToFile()
    {
        // Starts from the stored document, so that its other members survive the rewrite.
        var document = TableFile.Read(FileName);
        if (!document["versions"].IsArray)
            document["versions"] = Json.Array();
        var versions = document["versions"];
        foreach (var table in Enum.GetValues<GlobalParam>())
        {
            // Indexes rise from 0, so this appends each missing row just before it is used: a file
            // of 12 rows gains rows 12 and 13.
            if (versions.Count == (int)table)
                versions.Add(new Json());
            versions[(int)table]["version"] = Json.Quoted(Current(table));
        }
        ShippedToPersistentCopy.WriteAllText(DataFolder.File(FileName), document.ToString());
    }
}
