namespace Darodo.Menus;

public sealed partial class GlobalAnalytics
{
    public void SendPreference(string type, string name) => SendEvent(type, name);
}
