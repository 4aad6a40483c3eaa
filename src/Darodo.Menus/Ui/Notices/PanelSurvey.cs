namespace Darodo.Menus;

/// <summary>Invites the player to a survey.</summary>
public sealed class PanelSurvey : MenuPanel<PanelSurvey>;
