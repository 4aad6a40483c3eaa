/*
 * Answers which update details a client asked for and serves the balance tables from the shipped
 * folder. Check fills one answer, adding a section for each flag that is set.
 */
using System.Net;

namespace Darodo.Offline;

/// <summary>The update check and the balance tables. The server's tables are the shipped ones, and it makes no offers.</summary>
static class Updates
{
    /// <summary>
    /// The order counts: AddVersions pairs each name with the version entry at the same index.
    /// </summary>
    static readonly string[] Tables = Enum.GetNames<BalanceVersion.GlobalParam>();

    public static Json Check(Player player, Json body)
    {
        var answer = new Json();
        if (body["check_lottery"].IsOne)
            Crates.AddTimers(player, answer);
        if (body["check_updates"].IsOne)
            AddVersions(answer);
        if (body["check_ads"].IsOne)
            AdRewards.AddSettings(player, answer);
        return answer;
    }

    /// <summary>
    /// Only an exact table name plus ".json" is read; other names get NotFound.
    /// </summary>
    public static string Table(string fileName) =>
        Tables.Any(table => fileName == table + ".json")
            ? ShippedFolder.Open().ReadText(fileName)
            : throw new Refusal("No such table.", HttpStatusCode.NotFound);

    static void AddVersions(Json answer)
    {
        answer["need_appstore_update"] = 0;
        var versions = ShippedFolder.Open().ReadJson("versions2.json")["versions"];
        foreach (var (index, table) in Tables.Index())
            answer[table] = versions[index]["version"].Int;
    }
}
