namespace Darodo.Racing;

/// <summary>Writes the name of a key into the label of its node, as the player's keyboard shows it.</summary>
public sealed class KeyPrompt : Component
{
    public GameKeys action;

    /// <summary>Shows the pad's button instead.</summary>
    public bool forPad;

    /// <summary>Shown whatever is bound to the action.</summary>
    public Key? fixedKey;

    /// <summary>A text in which the name takes the place of {0}.</summary>
    public string? textKey;

    public static string NameOf(GameControls controls, GameKeys action) =>
        NameOf(controls.gameKeys[(int)action]).ToUpperInvariant();

    /// <summary>The pad's button for the action, or the stick that steers.</summary>
    public static string PadNameOf(GameControls controls, GameKeys action) =>
        controls.steerIsAxis && action is GameKeys.SteerLeft or GameKeys.SteerRight
            ? Strings.Instance.GetControl(controls.steerAxis)
            : NameOf(controls.padKeys[(int)action]);

    public static string NameOf(Key key) =>
        Keyboard.PrintedOn(key) ?? Strings.Instance.GetControl(key.ToString());

    protected override void OnEnabled()
    {
        Keyboard.LayoutChanged += Write;
        Write();
    }

    protected override void OnDisabled() => Keyboard.LayoutChanged -= Write;

    void Write()
    {
        using var controls = new GameControls();
        string name =
            fixedKey is { } key ? NameOf(key)
            : forPad ? PadNameOf(controls, action).ToUpperInvariant()
            : NameOf(controls, action);
        Node.Require<Label>().Text = textKey is null
            ? name
            : string.Format(Strings.Instance.get_o(textKey), name);
    }
}
