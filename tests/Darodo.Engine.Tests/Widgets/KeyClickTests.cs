/*
 * Checks how key presses reach buttons that carry ButtonKeys, and when something else has the
 * first claim on them. Keyed places a button that notes its clicks in the inherited Clicked list,
 * and Press taps a key and runs the frame that handles it. A press that has been used no longer
 * shows in Keyboard.Pressed.
 */
namespace Darodo.Engine.Tests;

public class KeyClickTests : WidgetTest
{
    [Fact]
    public void A_key_clicks_one_button_in_reach_for_each_press_and_is_then_used_up()
    {
        Keyed("screen", ButtonKeys.Accept);
        var dialog = Place("Dialog", new Panel { Size = new(1000), Depth = 1 }).With(new HitBox());
        var ok = Keyed("ok", ButtonKeys.Accept | ButtonKeys.Cancel, dialog);
        ok.Clicks.Add(() => dialog.Active = false);

        InputFeed.Press(Key.Return);
        World.RunFrame();
        Assert.False(Keyboard.Pressed(Key.Return));
        // There was no release in between, so this must not count as a new press. Otherwise it
        // would click "screen", which came into reach when "ok" closed the dialog.
        InputFeed.Press(Key.Return); // as the system repeats a held key
        World.Run(1);
        Assert.Equal(["ok"], Clicked);

        InputFeed.Release(Key.Return);
        Press(Pad.South);
        Press(Pad.East);
        Assert.Equal(["ok", "screen"], Clicked);
        Assert.True(Keyboard.Pressed(Pad.East)); // nothing took it
    }

    [Fact]
    public void Keys_leave_buttons_alone_while_the_player_types()
    {
        Keyed("button", ButtonKeys.Accept);
        var field = new TextField { Label = new Label(), IsEditing = true };
        Place("Field", new Widget(), 900).With(field.Label, field);
        // Ending the edit uses up this Return; the next one reaches the button.
        Press(Key.Return);
        Assert.False(field.IsEditing);
        Assert.Empty(Clicked);
        Press(Key.Return);
        Assert.Single(Clicked);
    }

    Button Keyed(string name, ButtonKeys keys, Node? parent = null)
    {
        var button = PlaceButton(name, parent: parent).Require<Button>();
        button.Keys = keys;
        return button;
    }

    void Press(Key key)
    {
        InputFeed.Tap(key);
        World.RunFrame();
    }
}
