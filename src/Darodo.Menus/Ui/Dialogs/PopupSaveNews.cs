namespace Darodo.Menus;

/// <summary>Shown when the saves have come to harm, or cannot be written.</summary>
public sealed class PopupSaveNews() : MessageDialog<PopupSaveNews>(SaveNews.NotSaved);
