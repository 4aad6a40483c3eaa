namespace Darodo.Content;

// A button's node is named after its key or icon. Its action may be left out where a component on the node takes the click.
public static partial class Theme
{
    const int ButtonWidth = 500;
    const string ButtonRowName = "Buttons";
    const string SecondaryPlate = "button_secondary";

    /// <summary>These have colours of their own; all other icons are white, to be tinted.</summary>
    static readonly string[] ColouredIcons =
    [
        "cash",
        "credits",
        "xp",
        "medal",
        "fuel",
        "ticket",
        "crate",
        "star_gold",
        "trophy_gold",
    ];

    /// <summary>The one main action of a screen.</summary>
    public static Node PrimaryButton(string key, Action? action = null, string? icon = null) =>
        CaptionButton(ButtonKind.Primary, key, action, icon);

    public static Node SecondaryButton(string key, Action? action = null, string? icon = null) =>
        CaptionButton(ButtonKind.Secondary, key, action, icon);

    public static Node DangerButton(string key, Action? action = null, string? icon = null) =>
        CaptionButton(ButtonKind.Danger, key, action, icon);

    public static Node IconButton(
        string icon,
        Action? action = null,
        int size = ButtonHeight,
        ButtonKind kind = ButtonKind.Secondary
    ) => ButtonOf(kind, action, Icon(icon, size * 9 / 16)).Padded(0).Size(size, size).Named(icon);

    /// <summary>A large button with its icon above its caption.</summary>
    public static Node TileButton(
        string key,
        string icon,
        Action? action = null,
        ButtonKind kind = ButtonKind.Secondary
    ) => TileButton(key, Icon(icon, 112), action, kind);

    /// <summary>The picture becomes the child "Icon".</summary>
    public static Node TileButton(
        string key,
        Node picture,
        Action? action = null,
        ButtonKind kind = ButtonKind.Secondary
    ) =>
        ButtonOf(kind, action, picture.Named("Icon"), Heading(key).FontSize(42))
            .Set<Flow>(flow => flow.Axis = Axis.Vertical)
            .Gap(12)
            .Padded(20)
            .Size(360, 240)
            .Named(key);

    /// <summary>A caption, then a price; the price is the child "Value". With an empty key there is only the price.</summary>
    public static Node PriceButton(
        string key,
        string icon,
        string price = "0",
        Action? action = null,
        ButtonKind kind = ButtonKind.Primary
    ) =>
        ButtonOf(
                kind,
                action,
                Heading(key).FontSize(48).Limited(280).Hidden(key.Length == 0),
                Icon(icon),
                Value(price).FontSize(48).Limited(190)
            )
            .Wide(key.Length > 0 ? 640 : 360)
            .Named(key.Length > 0 ? key : "buy");

    /// <summary>A button round a row of anything. The labels and white icons in it take the button's caption colour.</summary>
    public static Node ButtonOf(ButtonKind kind, Action? action, params IEnumerable<Node> content)
    {
        string plate = "button_" + kind.ToString().ToLowerInvariant();
        var node = Line("Button", Sliced(plate), Axis.Horizontal, new(32, 0, 32, 4), content)
            .Gap(18)
            .Size(ButtonWidth, ButtonHeight);
        var button = AddButton(
            node,
            node.Require<Sprite>(),
            [plate, plate + "_hover", plate + "_pressed", "button_disabled"],
            action
        );
        button.TintTarget = button.SpriteTarget;
        if (kind != ButtonKind.Row)
            ColourCaptions(button, kind == ButtonKind.Primary ? Palette.Ink : Palette.White);
        return node;
    }

    public static Node ButtonRow(params IEnumerable<Node> buttons) =>
        Row(buttons).Gap(40).Padded(new Edges(0, 0, 0, 16)).Named(ButtonRowName);

    /// <summary>A line of a list, its content from the left. Without an action it does not react to the pointer.</summary>
    public static Node ListRow(int width, Action? action, params IEnumerable<Node> content) =>
        (
            action is null
                ? Line("Row", Sliced("button_row"), Axis.Horizontal, new(32, 0), content)
                : ButtonOf(ButtonKind.Row, action, content)
        )
            .Gap(Spacing)
            .Aligned(Pivot.Left)
            .Size(width, 112)
            .Named("List row");

    /// <summary>Its lit look is the inactive child "Selected": for code to switch, or for <see cref="Tabs"/>.</summary>
    public static Node Tab(string key, Action? action = null, string? icon = null)
    {
        var selected = Shape("tab_on", 0, 0).Cover().Named("Selected").Hidden();
        var node = Line(
                key,
                Sliced("tab"),
                Axis.Horizontal,
                new(44, 0),
                [selected, .. IconAndCaption(icon, key, 44)]
            )
            .Gap(16)
            .Size(440, 108);
        ColourCaptions(
            AddButton(node, node.Require<Sprite>(), ["tab", "tab_hover", "tab_pressed", "tab"], action),
            Palette.White
        );
        return node;
    }

    /// <summary>A row of tabs of which the one clicked last is lit, at first the first. Each gets a <see cref="Toggle"/>.</summary>
    public static Node Tabs(params Node[] tabs)
    {
        List<Toggle> group = [];
        foreach (var tab in tabs)
            group.Add(tab.Add(new Toggle { OnLook = tab.Child("Selected"), Group = group }));
        group[0].IsOn = true;
        return Row(tabs).Gap(-16).Named("Tabs");
    }

    /// <summary>Makes any piece a button, with a frame that lights up under the pointer.</summary>
    public static Node Clickable(this Node node, Action? action = null)
    {
        var veil = Shape("veil_hover", 0, 0).Cover().Named("Veil");
        AddButton(
            node.With(veil).Settled(),
            veil.Require<Sprite>(),
            ["", "veil_hover", "veil_pressed", "veil_disabled"],
            action
        );
        return node;
    }

    /// <summary>Adds to the node's click list. A node that is no button becomes one, with the sound but no change of look.</summary>
    public static Node OnClick(this Node node, Action action)
    {
        (node.Get<Button>() ?? AddButton(node, null, [], null)).Clicks.Add(action);
        return node;
    }

    static Node CaptionButton(ButtonKind kind, string key, Action? action, string? icon) =>
        ButtonOf(kind, action, IconAndCaption(icon, key, 50)).Named(key);

    static Node[] IconAndCaption(string? icon, string key, int fontSize)
    {
        var caption = Heading(key).FontSize(fontSize).Named("Caption");
        return icon is null ? [caption] : [Icon(icon, fontSize * 5 / 4), caption];
    }

    static Button AddButton(Node node, Sprite? look, string[] sprites, Action? action)
    {
        node.GetOrAdd<HitBox>();
        var button = node.Add(
            new Button
            {
                SpriteTarget = look,
                SpriteNames = sprites,
                Sound = ClickSound,
                DisabledColor = Color.White,
            }
        );
        button.SetState(ButtonState.Normal, instant: true);
        if (action is not null)
            button.Clicks.Add(action);
        return button;
    }

    static void ColourCaptions(Button button, Color color)
    {
        button.CaptionColor = color;
        button.DisabledCaptionColor = Palette.Disabled;
        button.Captions.AddRange(button.Node.GetAllBelow<Widget>(includeInactive: true).Where(IsCaption));
        button.Captions.ForEach(caption => caption.Color = color);
    }

    static bool IsCaption(Widget widget) =>
        widget.Color == Color.White
        && (
            widget is Label
            || (widget is Sprite { Node.Name: "Icon" } icon && !ColouredIcons.Contains(icon.SpriteName))
        );
}
