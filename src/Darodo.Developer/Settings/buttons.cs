/*
 * Draws a debug screen of buttons that step through stored settings. Each Setting pairs a key with
 * its captions and holds the current value in memory. OnStart loads them all, and OnDebugGui draws
 * them and stores them all again once one has changed. The sound setting also starts or stops the
 * sound on the background node. The shader quality and the button that loads the game are handled
 * outside this cycle.
 */
#pragma warning disable CS8981 // an all lower-case name
namespace Darodo.Developer;

/// <summary>The developers' settings screen: a button for each device or game setting.</summary>
public sealed class buttons : Component
{
    const int scaleDisplay = Screen.Width <= 1024 ? 1 : 2;

    static readonly string[] szShaderLods =
    [
        "Shader quality: Low",
        "Shader quality: Mid",
        "Shader quality: High",
    ];

    readonly Setting isSound = new(GlobalClass.SoundKey, 0, ["Sound off", "Sound on"]);
    readonly Setting isRaceStartType = new(
        GlobalClass.StartTypeKey,
        1,
        ["Start Type: Standing", "Start Type: Delayed", "Start Type: Rolling"],
        signed: true
    );
    /// <summary>
    /// Takes the values 1 and -1 instead of 0 and 1, so DrawSettings flips it by hand and does not
    /// call Cycle.
    /// </summary>
    readonly Setting carTypes = new("carTypes", 1, ["One car", "Different cars"]);
    readonly Setting isPRO = new("pro", 0, ["No PRO", "PRO"]);
    readonly Setting isAccelerometr = new(
        GlobalClass.AccelerometerKey,
        1,
        ["Accelerometr off", "Accelerometr on"]
    );
    readonly Setting isHD = new(
        "quality",
        0,
        ["Quality Full", "Quality Half", "Quality Quarter", "Quality Eighth"]
    );
    readonly Setting isShadows = new(GlobalClass.ShadowsKey, 1, ["Shadows off", "Shadows on"]);
    readonly Setting isTextureHQ = new(GlobalClass.TexturesKey, 0, ["Car HQ Off", "Car HQ On"]);
    readonly Setting isBloom = new(GlobalClass.BloomKey, 0, ["Bloom Off", "Bloom On"]);
    readonly Setting isRain = new(GlobalClass.RainKey, 0, ["Rain off", "Rain on"]);
    readonly Setting weapon_system = new(
        GlobalClass.WeaponSystemKey,
        0,
        ["Weapons Swipeable", "Weapons Clickable", "Weapons Clickable 1B"],
        signed: true
    );

    /// <summary>
    /// An index into szShaderLods. It is not a Setting, so it is neither loaded nor stored here and
    /// begins at "High" unless it is set from outside.
    /// </summary>
    public int shaderLODindex = 2;
    public Texture? _textureScreen;

    /// <summary>Its sound plays while the sound setting is on.</summary>
    public Node? _bg;

    Rect _bgRect;

    /// <summary>
    /// Both loading and storing go through this list, so a new setting must be added here or its
    /// value will not be kept.
    /// </summary>
    Setting[] All =>
        [
            isSound,
            isRaceStartType,
            carTypes,
            isPRO,
            isAccelerometr,
            isHD,
            isShadows,
            isTextureHQ,
            isBloom,
            isRain,
            weapon_system,
        ];

    /// <summary>
    /// The rectangle is worked out only here, so this has to be called again after the texture or
    /// the screen size changes. Without a texture the rectangle stays as it was, and OnDebugGui
    /// draws no background.
    /// </summary>
    public void setBacgroundTexture()
    {
        if (_textureScreen == null)
            return;
        int aspect = _textureScreen.Width / _textureScreen.Height;
        Vector2 size =
            aspect > Screen.Width / Screen.Height
                ? new(Screen.Width, Screen.Width / aspect * 0.5f)
                : new(aspect * Screen.Height * 0.5f, Screen.Height);
        _bgRect = new((Screen.Width - size.X) / 2, (Screen.Height - size.Y) / 2, size.X, size.Y);
    }

    protected override void OnStart()
    {
        foreach (var setting in All)
            setting.Load();
        // Gives a first value to keys that are absent and leaves stored ones alone.
        foreach (
            var (key, blank) in new (string, Json)[]
            {
                ("weapons", ""),
                (GlobalClass.CurrentCarKey, 0),
                (LoadingManager.LevelKey, 0),
            }
        )
            if (!LocalSettings.Has(key))
                LocalSettings.Set(key, blank);
        // Has to come after the loading loop, as it acts on the loaded sound value.
        FollowSoundSetting();
        setBacgroundTexture();
    }

    protected override void OnDebugGui()
    {
        if (_textureScreen != null)
            Gui.Image(_bgRect, _textureScreen);
        // Cleared just before the settings are drawn and read just after, so that only their
        // controls lead to a store. The buttons further down are outside this window.
        Gui.Changed = false;
        DrawSettings();
        if (Gui.Changed)
            Store();
        // The caption shows the level in force before the press. The assignment inside the call
        // moves the index on, 2 to 0 to 1 to 2, and passes the new one along.
        if (Gui.Button(Place(-250, 0, 160), szShaderLods[shaderLODindex]))
            PerformanceSettings.SetPerformanceSettigs(
                shaderLODindex = (shaderLODindex + 1) % szShaderLods.Length
            );
        if (Gui.Button(AtFoot(-100), "GAME"))
            GlobalClass.Instance.loadLevel(LoadingManager.LoaderScene);
        // The replaced Y is not multiplied by scaleDisplay, so the text stands 300 units above the
        // middle at either scale, while its X and size do follow the scale.
        Gui.Label(Place(300, 0, 160) with { Y = Screen.Height / 2 - 300 }, Hardware.Current.GraphicsName);
        Gui.Label(Place(300, 0, 160) with { Y = Screen.Height / 2 - 250 }, Hardware.Current.GraphicsVendor);
    }

    /// <summary>From the screen's centre, before scaling.</summary>
    static Rect Place(int x, int y, int width = 120) =>
        new(
            Screen.Width / 2 + x * scaleDisplay,
            Screen.Height / 2 + y * scaleDisplay,
            width * scaleDisplay,
            35 * scaleDisplay
        );

    /// <summary>
    /// Replaces the Y and height that Place gives. At scale 2 the button starts 180 above the
    /// bottom edge and is 120 high, which leaves 60 below it.
    /// </summary>
    static Rect AtFoot(int x) =>
        Place(x, 0, 200) with
        {
            Y = Screen.Height - 90 * scaleDisplay,
            Height = 60 * scaleDisplay,
        };

    void DrawSettings()
    {
        if (Gui.Button(Place(-60, -260), "Reset User Settings"))
            UserSettings.Instance.CreateDefaultSettingsFile();
        isSound.Cycle(Place(-60, -220));
        isRaceStartType.Cycle(Place(-75, -180, 150));
        // The value -1 lies outside the captions, so Caption falls back to the first, "One car",
        // while 1 gives "Different cars".
        if (Gui.Button(Place(-75, -135, 150), carTypes.Caption))
            carTypes.value = carTypes.value == -1 ? 1 : -1;
        isPRO.Cycle(Place(-60, -90));
        isAccelerometr.Cycle(Place(-60, -45));
        if (isHD.Cycle(Place(-60, 0)))
            TqDebug.Log("Quality level = " + Quality.Current.Level);
        isShadows.Cycle(Place(-60, 45));
        isTextureHQ.Cycle(Place(70, 0));
        isBloom.Cycle(Place(200, 0));
        weapon_system.Cycle(AtFoot(-320));
    }

    /// <summary>
    /// Writes every setting, whichever one changed, and then brings the sound into line.
    /// </summary>
    void Store()
    {
        foreach (var setting in All)
            setting.Store();
        FollowSoundSetting();
    }

    void FollowSoundSetting()
    {
        // Any value but 1 stops the sound. Since this follows each store, Play is called again
        // when another setting changes while sound is on. A missing node or source is passed over.
        if (isSound.value == 1)
            _bg?.Get<SoundSource>()?.Play();
        else
            _bg?.Get<SoundSource>()?.Stop();
    }

    /// <param name="signed">The game reads it through the signed store, and would not see a plain value.</param>
    sealed class Setting(string key, int initial, string[] captions, bool signed = false)
    {
        public int value;

        /// <summary>
        /// A value outside the list shows the first caption if there are two, and otherwise the
        /// last: a start type of 7 reads "Start Type: Rolling".
        /// </summary>
        public string Caption => captions.ElementAtOrDefault(value) ?? captions[captions.Length == 2 ? 0 : ^1];

        public void Load()
        {
            // The value is written back at once, so a key that was absent holds its initial value
            // from then on.
            value = signed ? SignedSettings.Int(key, initial) : LocalSettings.Int(key, initial);
            Store();
        }

        public void Store()
        {
            if (signed)
                SignedSettings.Set(key, value);
            else
                LocalSettings.Set(key, value);
        }

        public bool Cycle(Rect area)
        {
            bool pressed = Gui.Button(area, Caption);
            // Steps to the next caption and wraps to 0 after the last; a negative or too large
            // value also goes to 0. The change is only in memory until Store runs.
            if (pressed)
                value = value >= 0 && value + 1 < captions.Length ? value + 1 : 0;
            return pressed;
        }
    }
}
