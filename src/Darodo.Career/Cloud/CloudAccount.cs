namespace Darodo.Career;

/// <summary>A profile on the server that is linked to the player's sign-in.</summary>
public sealed class CloudAccount
{
    public string lastLogin = UserSettings.Unset;
    public string id = UserSettings.Unset;
    public int level;
    public int prem;

    public void InitFromJSONObject(Json account)
    {
        lastLogin = account["llgn"].Text;
        id = account["id"].Text;
        level = account["level"].Int;
        prem = account["prem"].Int;
    }
}
