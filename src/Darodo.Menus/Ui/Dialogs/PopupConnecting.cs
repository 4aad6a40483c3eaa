namespace Darodo.Menus;

/// <summary>Shown while a request to the server is under way.</summary>
public sealed class PopupConnecting() : MessageDialog<PopupConnecting>("_connecting")
{
    /// <summary>Sends what a click asks for. The game's own requests may be under way, and go first.</summary>
    public static void Ask(string textKey, Action request)
    {
        Instance?.Show(Strings.Instance.get_o(textKey), withAnimation: true);
        CloudCustomRequests.InTurn(request);
    }

    public static void Register() => Ask("_registering_player", CloudCustomRequests.RegisterOnce);
}
