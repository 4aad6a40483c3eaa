namespace Darodo.Game;

/// <summary>Writes the key that is bound to an action into the label of its node.</summary>
public sealed class KeyPrompt : Component
{
    public GameKeys action;

    /// <summary>Shows the pad's button instead.</summary>
    public bool forPad;

    public static string NameOf(GameControls controls, GameKeys action, bool forPad = false) =>
        Strings
            .Instance.GetControl((forPad ? controls.padKeys : controls.gameKeys)[(int)action].ToString())
            .ToUpperInvariant();

    protected override void OnEnabled()
    {
        using var controls = new GameControls();
        Node.Require<Label>().Text = NameOf(controls, action, forPad);
    }
}
