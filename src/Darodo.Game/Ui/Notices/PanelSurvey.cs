namespace Darodo.Game;

/// <summary>Invites the player to a survey.</summary>
public sealed class PanelSurvey : MenuPanel<PanelSurvey>;
