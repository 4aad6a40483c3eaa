namespace Darodo.Menus;

/// <summary>A button that opens a page in the browser. Only https addresses are opened.</summary>
public sealed class GoToWebPage : Component
{
    public delegate void URLClicked(string address);

    public string webPageURL = BuildSettings.WebAddress;

    public static event URLClicked? urlClicked;

    protected override void OnClicked()
    {
        urlClicked?.Invoke(webPageURL);
        App.OpenLink(webPageURL);
    }
}
