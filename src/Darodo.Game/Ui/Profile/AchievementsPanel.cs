namespace Darodo.Game;

/// <summary>Announces the achievements screen.</summary>
public sealed class AchievementsPanel : MenuPanel<AchievementsPanel>;
