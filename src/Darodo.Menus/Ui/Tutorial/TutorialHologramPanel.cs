namespace Darodo.Menus;

/// <summary>A tutorial view that speaks through the curator's dialog, whose button moves the tutorial on.</summary>
public sealed class TutorialHologramPanel : Component
{
    public string s_text_key = "";
    public string s_spriteName = HologramPanel.CuratorSprite;
    public string s_avatarNameKey = "curator";
    public float delay;

    /// <summary>For the end of the view's fade-in.</summary>
    public void Unfaded()
    {
        var texts = Strings.Instance;
        HologramPanel.Instance?.ShowPanel(
            texts.GetTutorialString(s_text_key),
            s_spriteName,
            texts.get_u(s_avatarNameKey),
            null,
            TutorialPanel.instance!.NextStep,
            delay,
            "next",
            -1
        );
    }
}
