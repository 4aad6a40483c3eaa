namespace Darodo.Menus;

/// <summary>Announces a story pop-up.</summary>
public sealed class StorylinePopUpPanel : MenuPanel<StorylinePopUpPanel>;
