/*
 * Builds the pause menu: main panel, quit and restart questions, the no-fuel offer and the
 * controls panel, all under one root. Buttons that lead to another panel are noted by panel name
 * during the build and joined to the real panels once all of them exist. The tutorial flag, the
 * event type and the kind of device are read while building and decide which buttons and settings
 * are hidden. PauseMenu, the component, receives the blockers and the camera and is attached last.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

public static partial class RaceScreens
{
    /// <summary>
    /// Only the method is handed over here; the game state it depends on is read when it runs.
    /// </summary>
    public static Template PauseMenu { get; } = new(BuildPauseMenu);

    static Node BuildPauseMenu()
    {
        var menu = new PauseMenu();
        // One tween with two users: it sits on the black sheet at the end of the tree, and
        // GUIReload on the restart button gets it as tcBlackWall. It starts disabled and clear, so
        // the sheet is not seen.
        var toBlack = new ColorTween
        {
            From = Color.Clear,
            To = Color.Black,
            Enabled = false,
        };
        // Panels point at each other, main to restart and restart back to main, so a target may
        // not exist yet when its button is made. The links wait here until the tree is complete.
        List<(SwitchToPausePanel Button, string Panel)> links = [];
        var root = Root("Pause menu", depth: 3);
        // Layers keep the order: the fade blocker at PopupDepth + 50 lies over the panels and the
        // no-fuel popup at + 10, and the black sheet at + 60 covers even that. The sheet is 8
        // units larger than the design size, 4 on each side, so that no edge shows.
        root.With(
            FullScreen("Screen blocker").Blocking().Hidden().Into(out menu.blockScreenPanel),
            MainPanel(menu, LeadsTo),
            Popup(
                    "hud_quit_title",
                    Paragraph("hud_quit_text"),
                    ButtonRow(LeadsTo(SecondaryButton("no"), "PausePanel"), DangerButton("yes", menu.Quit))
                )
                .Named("QuitPanel")
                .Hidden(),
            RestartPanel(toBlack, LeadsTo),
            ControlsPanel(menu),
            FullScreen("Fade blocker")
                .Blocking()
                .OnLayer(PopupDepth + 50)
                .Hidden()
                .Into(out menu.blockPausePanel),
            Group(
                    Shape("solid", WidgetRoot.DesignWidth + 8, WidgetRoot.DesignHeight + 8)
                        .Tinted(Color.Clear)
                        .With(toBlack)
                )
                .OnLayer(PopupDepth + 60)
        );
        // The race screen's black wall does the dimming.
        foreach (var panel in root.Children)
            panel.Child("Dimmer")?.Faded(0.2f);
        // Looks among the root's own children for the name given with Named. A misspelt or renamed
        // panel makes the build fail here, not at the click.
        foreach (var (button, panel) in links)
            button.panelToSwitchTo = root.Child(panel)!.Require<Panel>();
        // Hidden from the start, so the menu is not drawn until its camera is shown.
        menu.localCamera = root.Require<WidgetRoot>().Camera.Node.Hidden();
        return root.With(menu);

        // Returns the same button, so that calls can be chained on it. The name must be that of a
        // panel directly under the root.
        Node LeadsTo(Node button, string panel)
        {
            links.Add((button.Add(new SwitchToPausePanel()), panel));
            return button;
        }
    }

    /// <summary>
    /// Gets LeadsTo as an argument because that function, with its list of links, is local to
    /// BuildPauseMenu.
    /// </summary>
    static Node MainPanel(PauseMenu menu, Func<Node, string, Node> leadsTo)
    {
        const int Width = 900;
        // Without an instance this is false, and the menu is built as for a normal race.
        bool tutorial = ResourcesClass.instance is { tutorialMode: true };
        // Training shows resume, controls and skip. A single-player race shows resume, restart,
        // controls and quit, and a multiplayer one the same without restart. The other buttons are
        // still built, only hidden.
        bool restarts = !tutorial && !EnumHandler.IsMultiplayer(SeasonController.eventType);
        return Popup(
                "pause",
                Width + 144,
                Column(
                    PrimaryButton("hud_resume", menu.Resume, "play")
                        .Wide(Width)
                        .PressedBy(ButtonKeys.Accept | ButtonKeys.Cancel),
                    leadsTo(SecondaryButton("hud_restart", icon: "refresh"), "RestartPanel")
                        .Wide(Width)
                        .Hidden(!restarts),
                    SecondaryButton("hud_controls", menu.ActivateControls, "keyboard").Wide(Width),
                    leadsTo(DangerButton("hud_quit", icon: "exit"), "QuitPanel").Wide(Width).Hidden(tutorial),
                    DangerButton("hud_skip_training", menu.SkipTutorial, "forward")
                        .Wide(Width)
                        .Hidden(!tutorial)
                ),
                Column(
                        Volume("music", GUISoundLevel.SoundType.music),
                        Volume("sound", GUISoundLevel.SoundType.sfx)
                    )
                    .Gap(0)
            )
            .With(new PausePanel())
            .Named("PausePanel")
            .Hidden();

        // The slider gets 900 - 160 = 740 units, which leaves room for the icon.
        static Node Volume(string icon, GUISoundLevel.SoundType type) =>
            Row(
                Icon(icon).Tinted(Palette.Cyan),
                SliderBar(Width - 160).With(new GUISoundLevel { soundType = type }).Named(icon)
            );
    }

    static Node RestartPanel(ColorTween toBlack, Func<Node, string, Node> leadsTo)
    {
        var offer = new FuelOffer();
        // Built before the restart popup, because GUIReload in there needs it as fuelOfferPopup.
        // It then becomes a child of that popup, on a higher layer so that it covers it.
        var noFuel = Popup(
                "hud_no_fuel_title",
                Icon("fuel", 160),
                Paragraph("hud_no_fuel_text"),
                Row(Icon("clock", 64), Value().Into(out offer.l_time)).Gap(18),
                ButtonRow(PrimaryButton("ok"))
            )
            .ClosedByButtons()
            .With(offer)
            .OnLayer(PopupDepth + 10)
            .Hidden();
        return Popup(
                "hud_restart_title",
                Paragraph("hud_restart_text"),
                ButtonRow(
                    leadsTo(SecondaryButton("no"), "PausePanel"),
                    PriceButton("yes", "fuel", "1")
                        .With(
                            new GUIReload { tcBlackWall = toBlack, fuelOfferPopup = noFuel },
                            new SwitchUIElements()
                        )
                )
            )
            .With(noFuel)
            .Named("RestartPanel")
            .Hidden();
    }

    static Node ControlsPanel(PauseMenu menu)
    {
        // Both the key list and the tilt settings are built, and this decides which of them is
        // hidden.
        bool touch = GlobalClass.Instance.DeviceIsMobile();
        // The index of a name is cast to GameKeys, so the list must keep the order of the enum:
        // the first name belongs to the value 0. A name put in between would show wrong keys for
        // all that follow.
        var bound = GameControls.names.Select(
            (name, action) =>
                Line(
                    name,
                    KeyCap((GameKeys)action, 72),
                    Value("", TextStyle.Caption)
                        .With(new KeyPrompt { action = (GameKeys)action, forPad = true })
                )
        );
        // The rows after the bound ones are for controls outside GameControls.names. Brake is
        // written as S by hand, so it has to follow any change of that key.
        return Popup(
                "hud_controls",
                1700,
                Column([
                        .. bound,
                        Line("bindings_brake", KeyCap(Key.S, 72), Caption("bindings_brake_pad")),
                        Line("bindings_signature", SignatureKeyCap(72), Caption("bindings_signature_pad")),
                        Line("autopilot", Icon("autopilot", 72), Caption("hud_click_robot"), "hand")
                            .Hidden(!AutopilotUnlocked()),
                    ])
                    .Gap(10)
                    .Hidden(touch),
                Column(
                        Column(
                                Setting("hud_sensitivity", new GUISensitivity()),
                                Setting("hud_dead_zone", new GUIDeadZone()),
                                Setting("hud_linearity", new GUILinearity())
                            )
                            .Wide(1500)
                            .Into(out menu.accelCtrl)
                    )
                    .Hidden(!touch),
                ButtonRow(SecondaryButton("back", menu.HideControls, "back"))
            )
            .Named("ControlsPanel")
            .With(
                ResourcesClass.instance is { tutorialMode: true }
                    ? new TutControlsPanel()
                    : new RaceControlsPanel()
            )
            .Hidden();

        // The columns take 600 + 300 + 52 + 420 = 1372 of the 1540 units; the rest is for gaps.
        // The device icon tells what the last column is about, a gamepad unless the caller names
        // another.
        static Node Line(string key, Node cap, Node pad, string device = "gamepad") =>
            ListRow(
                    1540,
                    null,
                    Caption(key).Aligned(Pivot.Left).Size(600, 60),
                    Box(300, 72, cap),
                    Icon(device, 52).Tinted(Palette.Muted),
                    pad.Aligned(Pivot.Left).Size(420, 60)
                )
                .Tall(80);

        // The slider's component also gets the label beside it, so it can write its value there.
        static Node Setting(string key, StoredSlider setting) =>
            SettingRow(key, Row(SliderBar().With(setting), Value().Size(130, 60).Into(out setting.valueLabel)));
    }
}
