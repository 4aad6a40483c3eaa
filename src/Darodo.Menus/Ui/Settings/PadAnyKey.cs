namespace Darodo.Menus;

/// <summary>Runs its callbacks when the confirm or cancel button is let go, if it was also pressed here.</summary>
public sealed class PadAnyKey : Component
{
    public Callbacks callbacks = [];

    bool pressed;

    protected override void OnEnabled() => pressed = false;

    protected override void OnFrame()
    {
        pressed |= NamedInput.ButtonPressed("Submit") || NamedInput.ButtonPressed("Cancel");
        if (!pressed || !(NamedInput.ButtonReleased("Submit") || NamedInput.ButtonReleased("Cancel")))
            return;
        pressed = false;
        callbacks.Run();
    }
}
