namespace Darodo.Engine;

/// <summary>A line of text that the player edits after clicking it. It needs a <see cref="HitBox"/>.</summary>
public sealed class TextField : Component
{
    const float BlinkSeconds = 0.5f;

    public Label Label { get; set; } = null!;

    /// <summary>Blinks after the text, which must be aligned left, while the player types.</summary>
    public Widget? Caret { get; set; }

    /// <summary>Shown while the field is empty and not being edited.</summary>
    public Node? Placeholder { get; set; }
    public int MaxLength { get; set; } = 64;
    public bool IsEditing { get; set; }

    /// <summary>Run after each edit by the player.</summary>
    public Callbacks Changed { get; } = [];

    /// <summary>Run when the player presses Enter or clicks elsewhere.</summary>
    public Callbacks Submitted { get; } = [];

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    protected internal override void OnClicked() => IsEditing = Enabled;

    protected override void OnDisabled() => IsEditing = false;

    protected override void OnFrame()
    {
        if (IsEditing)
            Edit();
        Placeholder?.Active = !IsEditing && Text.Length == 0;
        if (Caret is null)
            return;
        Caret.Enabled = IsEditing && Maths.Wrap(Clock.RealNow, 2 * BlinkSeconds) < BlinkSeconds;
        Caret.Place(
            Pivot.Left.Share(),
            Label.AreaIn(Caret.Node.Parent!).At(Pivot.Left.Share()) + new Vector2(Label.Layout.Size.X + 4, 0)
        );
    }

    void Edit()
    {
        string edited = Keyboard.Edit(Text, MaxLength);
        if (edited != Text)
        {
            Text = edited;
            Changed.Run();
        }
        if (
            Keyboard.Pressed(Key.Return)
            || Keyboard.Pressed(Key.KeypadEnter)
            || (Mouse.Pressed && Pointer.Hovered != Node)
        )
        {
            IsEditing = false;
            Submitted.Run();
        }
    }
}
