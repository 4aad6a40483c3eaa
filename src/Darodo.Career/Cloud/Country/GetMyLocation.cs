namespace Darodo.Career;

/// <summary>Finds the country of a player who has never had one, by their network address alone.</summary>
public sealed class GetMyLocation : Component
{
    const float PatienceSeconds = 10;

    protected override void OnStart()
    {
        if (UserSettings.Instance.Country == UserSettings.Unset)
            StartRoutine(Ask());
    }

    static IEnumerable<Wait> Ask()
    {
        using var call = CountryLookups.ByNetwork(PatienceSeconds);
        while (call?.Poll() == false)
            yield return Wait.Frame;
        if (call is { Succeeded: true })
            UserSettings.Instance.Country = CountryLookups.CodeOf(
                Json.ParseOrAbsent(call.Text)["country"].Text
            );
    }
}
