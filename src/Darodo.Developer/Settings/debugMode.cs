namespace Darodo.Developer;

/// <summary>A button that flips the stored debug flag. Once stored, the flag is on at every start.</summary>
public sealed class debugMode : Component
{
    const string Key = "debug";

    public bool isDebug;
    public Label _debugText = null!;

    protected override void OnStart()
    {
        if (SignedSettings.Has(Key))
            SignedSettings.Set(Key, 1);
        Show();
    }

    protected override void OnClicked()
    {
        SignedSettings.Set(Key, isDebug ? 0 : 1);
        Show();
    }

    void Show()
    {
        isDebug = SignedSettings.Int(Key) == 1;
        _debugText.Text = isDebug ? "DEBUG ON" : "DEBUG OFF";
    }
}
