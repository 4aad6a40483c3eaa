namespace Darodo.Menus;

/// <summary>Announces a cut-scene.</summary>
public sealed class CutsceneSubPanel : MenuPanel<CutsceneSubPanel>;
