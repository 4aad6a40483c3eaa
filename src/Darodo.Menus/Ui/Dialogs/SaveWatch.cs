namespace Darodo.Menus;

/// <summary>Tells the player in the menu what has happened to the saves.</summary>
public sealed class SaveWatch : Component
{
    const float Patience = 3; // a file may be held for a moment, and the next save then makes up for it

    public PopupSaveNews popup = null!;

    float unsavedSeconds;

    protected override void OnFrame()
    {
        unsavedSeconds = SaveQueue.IsFailing ? unsavedSeconds + Clock.RealDelta : 0;
        if (unsavedSeconds > Patience)
            SaveNews.Add(SaveNews.NotSaved);
        if (!popup.Node.Active && SaveNews.Next() is { } news)
            popup.Show(string.Format(Strings.Instance.get_o(news), DataFolder.Path), withAnimation: true);
    }
}
