namespace Darodo.Career;

/// <summary>The built-in online-events answer, whose races the map shows when the server gives none.</summary>
public sealed class FakePvpResponse : BalanceTable<FakePvpResponse>
{
    public Json fakePvpResponseJson = Json.Absent;

    public override void Init() => fakePvpResponseJson = TableFile.Read("fallbackresponse.json");

    public Json GetFakePvpResponseJson() => fakePvpResponseJson;
}
