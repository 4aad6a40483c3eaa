/*
 * Builds the popup around a ConfigureControlsView, which makes its rebindable rows from the
 * ActionRow template and shows the prompt while it waits for a key. Below those rows stand fixed
 * ones for controls that can't be changed here. Save and Cancel pass the decision to the view and
 * then hide the popup, while Defaults leaves it open.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The window in which the player rebinds the race's keys and pad buttons.</summary>
public static class BindingsScreen
{
    const int RowWidth = 1640;
    /// <summary>
    /// Seven rows of 82 come to 574, which fits the box of 630 that holds them.
    /// </summary>
    const int RowHeight = 82;
    /// <summary>
    /// Three cells take 1500 of the 1576 left inside a fixed row's side padding of 32, so the two
    /// gaps between them have 76 to share.
    /// </summary>
    const int CellWidth = 500;

    /// <summary>Starts hidden. Activating it opens it with the stored bindings; its buttons hide it again.</summary>
    public static Node Build()
    {
        var config = new ConfigControls();
        var view = new ConfigureControlsView { configControls = config, rowTemplate = new Template(ActionRow) };
        view.t_waitingForKey = Prompt(view);
        // The button lambdas reach popup through Close, so the compiler wants it assigned before
        // they are created. The null is replaced before a click can happen.
        Node popup = null!;
        popup = Popup(
            "bindings_title",
            1800,
            Column(
                    Cells(
                        ColumnName("bindings_action"),
                        ColumnName("bindings_keyboard"),
                        ColumnName("bindings_pad")
                    ),
                    // The view hangs its seven rows round a point a little above their middle.
                    Box(RowWidth, 630, Group().Offset(0, 30).With(config, view)),
                    Divider(),
                    FixedRow(
                        "bindings_steer",
                        Text("bindings_steer_keys", TextStyle.Body),
                        "bindings_steer_pad"
                    ),
                    FixedRow("bindings_brake", KeyName(Key.S, "bindings_brake_keys"), "bindings_brake_pad"),
                    FixedRow("bindings_signature", KeyName(SignatureMount.FireKey), "bindings_signature_pad"),
                    FixedRow("autopilot", Text("bindings_autopilot_keys", TextStyle.Body)),
                    Text("bindings_menus", TextStyle.Small).Size(RowWidth, 70)
                )
                .Gap(2),
            ButtonRow(
                SecondaryButton("cancel", () => Close(view.CancelClicked)),
                SecondaryButton("bindings_defaults", view.DefaultsClicked),
                PrimaryButton("bindings_save", () => Close(view.ConfirmClicked))
            )
        );
        return popup.With(view.t_waitingForKey).Named("Bindings").Hidden();

        // The view decides first, while the popup is still active, and only then is the popup
        // hidden. If the decision throws, the window stays open.
        void Close(Action decision)
        {
            decision();
            popup.Active = false;
        }
    }

    static Node ColumnName(string key) => Caption(key).Tinted(Palette.Muted);

    /// <summary>
    /// Runs once for each row made from the template, so each row owns its entry. The three labels
    /// start blank, and the entry keeps references to them for filling in later.
    /// </summary>
    static Node ActionRow()
    {
        var entry = new ConfigButtonEntry();
        var keyStyle = TextStyle.Body with { Color = Palette.Amber };
        return ListRow(
                RowWidth,
                entry.Clicked,
                Cell(Value("", TextStyle.Caption)).Into(out entry.l_name),
                Cell(Value("", keyStyle)).Into(out entry.l_key),
                Cell(Value("", keyStyle)).Into(out entry.l_pad_key)
            )
            .Tall(RowHeight)
            .With(entry);
    }

    static Node FixedRow(string action, Node keys, string pad = "") =>
        Cells(Caption(action), keys, Text(pad, TextStyle.Body));

    /// <summary>
    /// The label starts blank and the KeyPrompt attached to it carries the key. The brake row also
    /// passes a text key, while the signature row leaves it null.
    /// </summary>
    static Node KeyName(Key key, string? textKey = null) =>
        Value("", TextStyle.Body).With(new KeyPrompt { fixedKey = key, textKey = textKey });

    static Node Cells(params Node[] texts) =>
        Row(texts.Select(Cell)).Gap(Spacing).Padded(new Edges(32, 0)).Aligned(Pivot.Left).Size(RowWidth, 58);

    static Node Cell(Node label) => label.Size(CellWidth, 58).Aligned(Pivot.Left);

    /// <summary>
    /// The prompt is created before the popup but attached to it afterwards, on its own layer and
    /// hidden. Its cancel button only stops the listening and doesn't close the bindings window.
    /// </summary>
    static Node Prompt(ConfigureControlsView view) =>
        FullScreen(
                "Waiting",
                Dimmer(0.9f),
                Plate(
                        Emblem("keyboard", Palette.Cyan),
                        Title("bindings_press").FontSize(64).Limited(1700),
                        Value("", TextStyle.Body).Tinted(Palette.Amber).Size(1700, 60).Into(out view.l_refusal),
                        SecondaryButton("cancel", view.StopListening)
                    )
                    .Gap(36)
                    .Padded(64)
                    .Opaque()
                    .Set<Widget>(plate => plate.Depth = 2)
            )
            .OnLayer(110)
            .Hidden();
}
