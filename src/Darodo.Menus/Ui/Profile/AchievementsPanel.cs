namespace Darodo.Menus;

/// <summary>Announces the achievements screen.</summary>
public sealed class AchievementsPanel : MenuPanel<AchievementsPanel>;
