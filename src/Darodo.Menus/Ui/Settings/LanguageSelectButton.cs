namespace Darodo.Menus;

/// <summary>One entry of the language list.</summary>
public sealed class LanguageSelectButton : Component
{
    public LanguageType language;
    public SettingsPanel settingsPanel = null!;

    public void Clicked() => settingsPanel.LanguageClicked(language);
}
