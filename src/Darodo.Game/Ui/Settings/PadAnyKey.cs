namespace Darodo.Game;

/// <summary>Runs its callbacks when the confirm or cancel button is let go.</summary>
public sealed class PadAnyKey : Component
{
    public Callbacks callbacks = [];

    protected override void OnFrame()
    {
        if (NamedInput.ButtonReleased("Submit") || NamedInput.ButtonReleased("Cancel"))
            callbacks.Run();
    }
}
