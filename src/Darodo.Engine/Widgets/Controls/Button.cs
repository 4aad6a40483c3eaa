namespace Darodo.Engine;

/// <summary>
/// Runs its click list, and shows its state by tinting a widget or changing a sprite. It needs a <see cref="HitBox"/>. A
/// node may have several, each dressing another widget.
/// </summary>
public sealed class Button : Component
{
    const float FadeSeconds = 0.08f;

    Color fadeStart;
    float fade = 1;
    bool litByPointer;

    public Callbacks Clicks { get; } = [];

    /// <summary>The widget that takes the state's colour, keeping its own alpha; none to leave colours alone.</summary>
    public Widget? TintTarget { get; set; }
    public Color NormalColor { get; set; } = Color.White;
    public Color HoverColor { get; set; } = Color.White;
    public Color PressedColor { get; set; } = Color.White;
    public Color DisabledColor { get; set; } = Color.Grey;

    /// <summary>The sprite that shows <see cref="SpriteNames"/>.</summary>
    public Sprite? SpriteTarget { get; set; }

    /// <summary>One for each <see cref="ButtonState"/>.</summary>
    public string[] SpriteNames { get; set; } = [];

    /// <summary>The caption and icon, which change colour when the button is disabled and back again afterwards.</summary>
    public List<Widget> Captions { get; } = [];
    public Color CaptionColor { get; set; } = Color.White;
    public Color DisabledCaptionColor { get; set; } = Color.Grey;

    /// <summary>Asked at each click for the volume that the player has chosen.</summary>
    public static Func<float> SoundVolume { get; set; } = () => 1;

    /// <summary>The keys that click it as the pointer does.</summary>
    public ButtonKeys Keys { get; set; }

    /// <summary>The resource path of the sound of a click.</summary>
    public string? Sound { get; set; }
    public ButtonState State { get; private set; }

    /// <summary>Switches the hit box and the look together, for all the buttons of the node.</summary>
    public bool Usable
    {
        get => Enabled && Node.Get<HitBox>() is { Enabled: true };
        set
        {
            Node.Get<HitBox>()?.Enabled = value;
            foreach (var button in Node.GetAll<Button>())
                button.SetState(value ? ButtonState.Normal : ButtonState.Disabled, instant: true);
        }
    }

    Color StateColor =>
        State switch
        {
            ButtonState.Hover => HoverColor,
            ButtonState.Pressed => PressedColor,
            ButtonState.Disabled => DisabledColor,
            _ => NormalColor,
        };

    public void SetState(ButtonState state, bool instant = false)
    {
        if (state == ButtonState.Disabled != (State == ButtonState.Disabled))
            foreach (var caption in Captions)
                caption.Color = state == ButtonState.Disabled ? DisabledCaptionColor : CaptionColor;
        State = state;
        litByPointer = false;
        if (SpriteTarget is not null && SpriteNames.Length > (int)state)
            SpriteTarget.SpriteName = SpriteNames[(int)state];
        fadeStart = TintTarget?.Color ?? default;
        Fade(instant || !IsRunning ? 1 : 0);
    }

    protected internal override void OnClicked()
    {
        if (!Enabled)
            return;
        if (Sound is not null && Assets.Load<SoundClip>(Sound) is { } clip)
            FlatSound.Play(clip, SoundVolume());
        Clicks.Run();
    }

    protected internal override void OnHovered(bool over) =>
        React(over ? ButtonState.Hover : ButtonState.Normal);

    protected internal override void OnPressed(bool down) =>
        React(
            down ? ButtonState.Pressed
            : Pointer.Hovered == Node ? ButtonState.Hover
            : ButtonState.Normal
        );

    protected override void OnLateFrame()
    {
        if (fade < 1)
            Fade(fade + Clock.RealDelta / FadeSeconds);
    }

    // A screen that closes under the pointer must not come back with the button still lit.
    protected override void OnDisabled()
    {
        if (litByPointer)
            SetState(ButtonState.Normal, instant: true);
    }

    void React(ButtonState state)
    {
        // Without its hit box a button keeps a look that code gave it, but not one that the pointer did.
        if (!Enabled || State == ButtonState.Disabled || !(Usable || litByPointer))
            return;
        SetState(state);
        litByPointer = state != ButtonState.Normal;
    }

    void Fade(float factor)
    {
        fade = factor;
        TintTarget?.Color = Color.Lerp(fadeStart, StateColor, factor).WithAlpha(TintTarget.Alpha);
    }
}
