namespace Darodo.Engine;

/// <summary>Turns fresh presses of the <see cref="ButtonKeys"/> into clicks. Nothing else hears of a press that clicked.</summary>
sealed class KeyClicker(WidgetSystem widgets)
{
    public void Update()
    {
        var input = InputState.Current;
        foreach (var press in input.events)
        {
            if (press is not { Down: true, Repeat: false } || Find(MeaningOf(press.Key)) is not { } button)
                continue;
            input.Withhold(press.Key);
            PointerTracker.TellClick(button);
            return; // what the click has opened must wait for another press
        }
    }

    static ButtonKeys MeaningOf(Key key) =>
        key switch
        {
            Key.Return or Key.KeypadEnter or Pad.South => ButtonKeys.Accept,
            Key.Escape or Pad.East => ButtonKeys.Cancel,
            _ => ButtonKeys.None,
        };

    /// <summary>The first button in reach that answers to the key; none while the player types.</summary>
    Node? Find(ButtonKeys meaning)
    {
        if (meaning == ButtonKeys.None)
            return null;
        Node[] roots = [.. widgets.Roots.Where(root => root.IsShown).Select(root => root.Node)];
        return
            Gui.IsTyping
            || Array.Exists(roots, root => root.GetAllBelow<TextField>().Exists(field => field.IsEditing))
            ? null
            : roots
                .SelectMany(root => root.GetAllBelow<Button>())
                .Where(button => button.Keys.HasFlag(meaning))
                .Select(button => button.Node)
                .FirstOrDefault(node => WidgetProbe.ClickPoint(node) is not null);
    }
}
