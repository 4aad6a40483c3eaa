namespace Darodo.Menus;

/// <summary>The opening animation of the curator's dialog alone, for a cut-scene's speaker.</summary>
public sealed partial class HologramCutscenes : Component
{
    public AlphaTween ta_effects = null!;
    public TweenSize ts_border = null!;
    public TweenSize ts_lines = null!;

    protected override void OnEnabled()
    {
        ta_effects.Restart();
        ts_border.Restart();
        ts_lines.Restart();
    }
}
