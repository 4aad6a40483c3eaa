namespace Darodo.Racing;

/// <summary>Edits a set of bindings: waits for the key, button or stick that the player wants for one action.</summary>
public sealed class ConfigControls : Component
{
    const float DoubleClickSeconds = 0.5f;

    public GameKeys keyWaiting = GameKeys.None;

    float listeningSince;

    public static event Action? keySet;

    /// <summary>The key does something that cannot be bound to another; the text key says what.</summary>
    public static event Action<Key, string>? keyRefused;

    public GameControls gameControls { get; private set; } = null!;

    bool IsWaitingForSteering => keyWaiting is GameKeys.SteerLeft or GameKeys.SteerRight;

    public void Init()
    {
        gameControls?.Dispose();
        gameControls = new GameControls();
        keyWaiting = GameKeys.None;
    }

    public void StartKeyListening(GameKeys gameKey)
    {
        keyWaiting = gameKey;
        listeningSince = Clock.RealNow;
    }

    public void SetKey(Key key) => Bind(gameControls.gameKeys, GameControls.DefaultKeys, key);

    public void SetPadKey(Key key)
    {
        gameControls.steerIsAxis &= !IsWaitingForSteering;
        Bind(gameControls.padKeys, GameControls.DefaultButtons, key);
    }

    public void SetPadAxis(string axis)
    {
        (gameControls.steerAxis, gameControls.steerIsAxis) = (axis, true);
        StopListening();
    }

    protected override void OnFrame()
    {
        // The releases of a player who turns to another window are no answer.
        if (keyWaiting == GameKeys.None || Keyboard.IsDeserted)
            return;
        if (IsWaitingForSteering && MathF.Abs(Pad.Read(PadAxis.LeftX)) > 0.5f)
            SetPadAxis(GameControls.axis0);
        for (int i = 0; i < Keyboard.Events.Count && keyWaiting != GameKeys.None; i++)
            Hear(Keyboard.Events[i]);
    }

    protected override void OnDestroyed() => gameControls?.Dispose();

    void Hear(KeyEvent heard)
    {
        Log.Info($"It updated: {(heard.IsMouse ? "Mouse" : "Key")}{(heard.Down ? "Down" : "Up")}");
        if (heard.IsMouse && Clock.RealNow - listeningSince < DoubleClickSeconds)
            return; // the end of the click, or double click, that chose the action
        if (heard.Down)
        {
            if (Keyboard.ShiftHeld)
                SetKey(Key.LeftShift);
        }
        else if (heard.Key == Key.Escape && keyWaiting != GameKeys.Pause)
            StopListening(); // it goes back here, too
        else if (GameControls.FixedUseOf(heard.Key) is { } use && !IsArrowForSteering(heard.Key))
            keyRefused?.Invoke(heard.Key, use);
        else if (heard.IsPad)
            SetPadKey(heard.Key);
        else if (heard.IsMouse)
            SetKey(heard.Key == Key.MouseLeft ? Key.MouseLeft : Key.MouseRight);
        else if (heard.Key != Key.Return)
            SetKey(heard.Key);
    }

    bool IsArrowForSteering(Key key) => IsWaitingForSteering && key is Key.Left or Key.Right;

    // An action that has the key already gets the other's old one, so that nothing is bound twice. An arrow is not passed on,
    // as it goes on steering.
    void Bind(Key[] bindings, Key[] defaults, Key key)
    {
        var old = bindings[(int)keyWaiting];
        if (Array.IndexOf(bindings, key) is >= 0 and var taken)
            bindings[taken] = GameControls.FixedUseOf(old) is null ? old : defaults.Except(bindings).First();
        bindings[(int)keyWaiting] = key;
        GameControls.UpdateStaticKeys(gameControls);
        StopListening();
    }

    void StopListening()
    {
        keyWaiting = GameKeys.None;
        keySet?.Invoke();
    }
}
