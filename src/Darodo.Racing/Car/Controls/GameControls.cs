namespace Darodo.Racing;

/// <summary>One key and one pad button for each race action. It follows saved changes until its owner disposes it.</summary>
public sealed class GameControls : IDisposable
{
    public const string axis0 = "JoyAxis0";

    const string KeyPrefix = "Controls_key_";
    const string PadPrefix = "Controls_pad_";
    const string SteerIsAxisKey = "Steer_is_axis";
    const string SteerAxisKey = "Steer_axis";

    // All of these are indexed by GameKeys.
    public static readonly string[] names =
    [
        "STEER LEFT",
        "STEER RIGHT",
        "NITRO",
        "FORWARD FIRE",
        "BACKWARD FIRE",
        "LOOK BEHIND",
        "PAUSE",
    ];
    public static readonly Key[] DefaultKeys = [Key.A, Key.D, Key.Space, Key.Q, Key.E, Key.C, Key.Escape];
    public static readonly Key[] DefaultButtons =
    [
        Pad.Left,
        Pad.Right,
        Pad.South,
        Pad.West,
        Pad.North,
        Pad.East,
        Pad.Start,
    ];
    static readonly string[] StoredNames =
    [
        "steer_left",
        "steer_right",
        "nitro",
        "fire_forward",
        "fire_backward",
        "look_back",
        "pause",
    ];

    // The set that was last loaded or edited, saved or not.
    public static Key[] _gameKeys = [.. DefaultKeys];
    public static Key[] _padKeys = [.. DefaultButtons];
    public static bool _steerIsAxis = true;
    public static string _steerAxis = axis0;

    public Key[] gameKeys = [.. DefaultKeys];
    public Key[] padKeys = [.. DefaultButtons];
    public bool steerIsAxis = true;
    public string steerAxis = axis0;

    public GameControls()
    {
        Load();
        controlsChanged += Load;
    }

    public static event Action? controlsChanged;

    /// <summary>S, Down or the left trigger; the brake cannot be rebound.</summary>
    public static bool IsBrakeHeld => NamedInput.Axis("Brake") > 0.3f;

    /// <summary>-1 (left) to 1. Left wins over right, both over the axis, and the arrow keys always count.</summary>
    public float Steering =>
        Held(GameKeys.SteerLeft) ? -1
        : Held(GameKeys.SteerRight) ? 1
        : NamedInput.Axis(steerIsAxis ? steerAxis : "Arrows");

    /// <summary>What a key does in every race, whatever is bound to it, as a text key; none for a key that is free.</summary>
    public static string? FixedUseOf(Key key) =>
        key switch
        {
            Key.Left or Key.Right => "bindings_steer",
            Key.S or Key.Down => "bindings_brake",
            SignatureMount.FireKey or SignatureMount.FireButton => "bindings_signature",
            _ => null,
        };

    public static void UpdateStaticKeys(GameControls refObj)
    {
        _gameKeys = [.. refObj.gameKeys];
        _padKeys = [.. refObj.padKeys];
        (_steerAxis, _steerIsAxis) = (refObj.steerAxis, refObj.steerIsAxis);
    }

    public bool Held(GameKeys action) => Either(action, Keyboard.Held);

    public bool Pressed(GameKeys action) => Either(action, Keyboard.Pressed);

    /// <summary>Its key or button was let go, and the other is not held either.</summary>
    public bool Released(GameKeys action) =>
        Either(action, Keyboard.Released)
        && !Either(action, static key => Keyboard.Held(key) && !Keyboard.Released(key));

    /// <summary>Replaces the bindings with the stored ones, and with the defaults where none is stored.</summary>
    public void Load()
    {
        for (int i = 0; i < StoredNames.Length; i++)
        {
            gameKeys[i] = (Key)LocalSettings.Int(KeyPrefix + StoredNames[i], (int)DefaultKeys[i]);
            padKeys[i] = (Key)LocalSettings.Int(PadPrefix + StoredNames[i], (int)DefaultButtons[i]);
        }
        steerIsAxis = LocalSettings.Int(SteerIsAxisKey, 1) == 1;
        steerAxis = LocalSettings.Text(SteerAxisKey, axis0);
        UpdateStaticKeys(this);
    }

    public void Save()
    {
        for (int i = 0; i < StoredNames.Length; i++)
        {
            LocalSettings.Set(KeyPrefix + StoredNames[i], (int)gameKeys[i]);
            LocalSettings.Set(PadPrefix + StoredNames[i], (int)padKeys[i]);
        }
        LocalSettings.Set(SteerIsAxisKey, steerIsAxis ? 1 : 0);
        LocalSettings.Set(SteerAxisKey, steerAxis);
        controlsChanged?.Invoke();
    }

    /// <summary>Does not save.</summary>
    public void Defaults()
    {
        gameKeys = [.. DefaultKeys];
        padKeys = [.. DefaultButtons];
        (steerAxis, steerIsAxis) = (axis0, true);
        UpdateStaticKeys(this);
    }

    public void Dispose() => controlsChanged -= Load;

    bool Either(GameKeys action, Func<Key, bool> test) =>
        test(gameKeys[(int)action]) || test(padKeys[(int)action]);
}
