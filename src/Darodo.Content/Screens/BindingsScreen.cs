using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The window in which the player rebinds the race's keys and pad buttons.</summary>
public static class BindingsScreen
{
    const int RowWidth = 1640;
    const int RowHeight = 82;
    const int CellWidth = 500;

    /// <summary>Starts hidden. Activating it opens it with the stored bindings; its buttons hide it again.</summary>
    public static Node Build()
    {
        var config = new ConfigControls();
        var view = new ConfigureControlsView
        {
            configControls = config,
            rowTemplate = new Template(ActionRow),
            t_waitingForKey = Prompt(),
        };
        Node popup = null!;
        popup = Popup(
            "bindings_title",
            1800,
            Column(
                    Cells(
                        key => Caption(key).Tinted(Palette.Muted),
                        "bindings_action",
                        "bindings_keyboard",
                        "bindings_pad"
                    ),
                    // The view hangs its seven rows round a point a little above their middle.
                    Box(RowWidth, 630, Group().Offset(0, 30).With(config, view)),
                    Divider(),
                    FixedRow("bindings_steer", "bindings_steer_keys", "bindings_steer_pad"),
                    FixedRow("bindings_brake", "bindings_brake_keys", "bindings_brake_pad"),
                    FixedRow("bindings_signature", "bindings_signature_keys", "bindings_signature_pad")
                )
                .Gap(8),
            ButtonRow(
                SecondaryButton("cancel", () => Close(view.CancelClicked)),
                SecondaryButton("bindings_defaults", view.DefaultsClicked),
                PrimaryButton("bindings_save", () => Close(view.ConfirmClicked))
            )
        );
        return popup.With(view.t_waitingForKey).Named("Bindings").Hidden();

        void Close(Action decision)
        {
            decision();
            popup.Active = false;
        }
    }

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

    static Node FixedRow(params string[] keys) =>
        Cells(key => key == keys[0] ? Caption(key) : Text(key, TextStyle.Body), keys);

    static Node Cells(Func<string, Node> text, params string[] keys) =>
        Row(keys.Select(key => Cell(text(key))))
            .Gap(Spacing)
            .Padded(new Edges(32, 0))
            .Aligned(Pivot.Left)
            .Size(RowWidth, 64);

    static Node Cell(Node label) => label.Size(CellWidth, 60).Aligned(Pivot.Left);

    static Node Prompt() =>
        FullScreen(
                "Waiting",
                Dimmer(0.9f),
                Plate(Emblem("keyboard", Palette.Cyan), Title("bindings_press").FontSize(64).Limited(1700))
                    .Padded(64)
                    .Opaque()
                    .Set<Widget>(plate => plate.Depth = 2)
            )
            .OnLayer(110)
            .Hidden();
}
