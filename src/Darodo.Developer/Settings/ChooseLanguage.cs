/*
 * Draws a choice of two languages on the debug GUI and, when the pick differs from the last one
 * handled, stores its index and has the label texts replaced.
 */
namespace Darodo.Developer;

/// <summary>A developer's language switch.</summary>
public sealed class ChooseLanguage : Component
{
    static readonly string[] selStrings = ["English", "Russian"];

    /// <summary>
    /// Starts at 0, so a stored 1 counts as a change on the first draw and is applied then, while a
    /// stored 0 does nothing.
    /// </summary>
    int previousLanguage;

    protected override void OnDebugGui()
    {
        int chosen = Gui.Choice(new(150, 100, 400, 40), LocalSettings.Int(Strings.LanguageKey), selStrings, 2);
        if (chosen == previousLanguage)
            return;
        TqDebug.Log("Selected language" + selStrings.ElementAtOrDefault(chosen));
        LocalSettings.Set(Strings.LanguageKey, previousLanguage = chosen);
        Strings.needsUpdate = true;
        Node.Root.Get<StringsReplacer>()?.ReplaceLabelContents();
    }
}
