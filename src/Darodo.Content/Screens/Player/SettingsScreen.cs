/*
 * Builds the settings page and registers it with the menu: four plates in two rows, plus the
 * popups that open over them. The builder methods return nodes and, on the way, store the widgets
 * that need later access in SettingsPanel or PanelControlsSelection, through Into and out
 * parameters. Those component objects hold the state; this class keeps none. A popup opened
 * through Shows has to exist before its button, because Shows takes the finished node.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The settings and their popups. What only a touch screen needs is hidden without one.</summary>
static class SettingsScreen
{
    /// <summary>
    /// Two plates and the gap of 40 make a row of 2 * 1250 + 40 = 2540 units, so a change here
    /// widens the whole page twice over.
    /// </summary>
    const int Width = 1250;
    const int Height = 550;
    /// <summary>
    /// Shared by the choice buttons and the bindings button. The sliders take 56 less, which makes
    /// 564.
    /// </summary>
    const int ControlWidth = 620;

    public static void Add(MenuScene menu)
    {
        // The same instance supplies the click handlers, receives the widgets and is attached to
        // the screen below, so what the builders store is what the handlers see.
        var panel = menu.The<SettingsPanel>();
        // Kept in locals because each popup is needed twice: by the button that shows it, and by
        // the With list that puts it into the screen.
        var credits = Reading("credits_title", "credits_text", Image(Logos.Atlas, "game", 900, 342));
        var policy = Reading("policy_title", "policy_text", Emblem("lock", Palette.Cyan));
        var about = Section(
            "settings_about",
            Row(
                SecondaryButton("credits_title", panel.CreditsClicked, "group").Wide(550).Shows(credits),
                SecondaryButton("policy_title", panel.PolicyClicked, "lock").Wide(550).Shows(policy)
            ),
            Value("", TextStyle.Small).Tall(108).Into(out panel.l_version)
        );
        // This has to run before AddScreen, since Controls hands out the touch popup that the With
        // list includes.
        var sections = Column(
                Row(Sound(panel), Controls(panel, out var schemes)).Gap(40),
                Row(General(panel), about).Gap(40)
            )
            .Gap(40);
        menu.AddScreen(
            MenuPage.Settings,
            ScreenFrame("Settings screen", "settings_title", sections)
                .OnBackdrop()
                .With(
                    credits,
                    policy,
                    schemes,
                    Languages(panel).Into(out panel.languageSelectPanel),
                    BindingsScreen.Build().Into(out panel.controlsPanel),
                    Calibration(panel).Into(out panel.calibrationPanel),
                    Reading("calibrate_title", "calibrate_done", Emblem("check", Palette.Green))
                        .Named("Calibrated")
                        .Into(out panel.calibratedPanel)
                ),
            panel,
            new TopBarAdd()
        );
    }

    /// <summary>
    /// The size is fixed whatever the number of rows, so the four plates line up. The spacers on
    /// both sides of the rows take up the height that is left.
    /// </summary>
    static Node Section(string key, params Node[] rows) =>
        Plate([SectionHeading(key), Spacer(), .. rows, Spacer()]).Padded(new Edges(64, 44)).Size(Width, Height);

    static Node Sound(SettingsPanel panel) =>
        Section(
            "settings_sound",
            SettingRow(
                "settings_music",
                Volume("Music volume", SliderSound.SoundType.music).Into(out panel.sl_music)
            ),
            SettingRow(
                "settings_effects",
                Volume("Sound volume", SliderSound.SoundType.sfx).Into(out panel.sl_sfx)
            )
        );

    /// <summary>
    /// One builder serves both sliders; the sound type on the attached SliderSound is what tells
    /// music from effects.
    /// </summary>
    static Node Volume(string name, SliderSound.SoundType type) =>
        SliderBar(ControlWidth - 56)
            .Tall(ButtonHeight)
            .Named(name)
            .With(new SliderSound { soundType = type, audioClip = UiSounds.Clip("slider") });

    /// <summary>
    /// Both buttons are made with an empty text. The panel receives l_language and l_units from
    /// them, so that it can reach what shows the current choice.
    /// </summary>
    static Node General(SettingsPanel panel) =>
        Section(
            "settings_general",
            SettingRow(
                "settings_language",
                Choice("Language", "globe", panel.SelectLanguageClicked).Into(out panel.l_language)
            ),
            SettingRow(
                "settings_units",
                Choice("Units", "part_speed", panel.UnitsClicked).Into(out panel.l_units)
            )
        );

    static Node Choice(string name, string icon, Action action) =>
        SecondaryButton("", action, icon).Wide(ControlWidth).Named(name);

    /// <summary>
    /// The steering component is filled step by step: TouchSchemes stores the check marks,
    /// Sensitivity the slider and its caption, and the switch comes last. It is attached to the
    /// section only when these are in place.
    /// </summary>
    static Node Controls(SettingsPanel panel, out Node schemes)
    {
        var steering = new PanelControlsSelection();
        schemes = TouchSchemes(steering, panel);
        var sensitivity = Sensitivity(steering);
        var assistant = Switch().Named("Assistant").Into(out Toggle toggle);
        // Stored before the handler is added, so the component already holds the toggle when a
        // change first calls ToggleDriveAssistant.
        steering.drivingToggle = toggle;
        toggle.Changed.Add(steering.ToggleDriveAssistant);
        // Without a touch screen only the tilt button is hidden; its popup is still built and
        // handed out. The flag is read once, while the page is being built. The caption row takes
        // steering.sliderValue, which Sensitivity must have set by now.
        return Section(
                "settings_controls",
                SettingRow(
                    "settings_bindings",
                    Row(
                        IconButton("tilt").Shows(schemes).Hidden(!GlobalClass.hasTouchScreen),
                        SecondaryButton("settings_change", panel.ControlsClicked, "keyboard").Wide(ControlWidth)
                    )
                ),
                Row(
                        Value("", TextStyle.Caption).Aligned(Pivot.Left).Grow().With(steering.sliderValue),
                        sensitivity
                    )
                    .Stretch(),
                SettingRow("settings_assistant", assistant)
            )
            .Gap(12)
            .With(steering);
    }

    static Node Sensitivity(PanelControlsSelection steering)
    {
        var slider = SliderBar(ControlWidth - 56).Named("Steering sensitivity").Into(out steering.uiSlider);
        // Takes the slider that the line above has just stored, so these two steps cannot change
        // places. Controls later attaches this object to the empty caption beside the slider.
        steering.sliderValue = new()
        {
            slider = steering.uiSlider,
            coeficient = 100,
            units = "%",
        };
        // One change of the slider has two effects: the caption is updated, and the steering takes
        // the new sensitivity.
        steering.uiSlider.Changed.Add(steering.sliderValue.UpdateValue);
        steering.uiSlider.Changed.Add(steering.UpdateSensitivity);
        return slider;
    }

    static Node TouchSchemes(PanelControlsSelection steering, SettingsPanel panel)
    {
        // Three things have to agree in each tile: the click handler, the field for its check mark
        // and the controlType of the attached component. A new scheme needs all three.
        return Popup(
                "settings_touch",
                Row(
                    Scheme("scheme_tilt", "tilt", steering.TiltClicked, out steering.s_check_tilt)
                        .With(new ChangeCarControl { controlType = ControlsType.Tilt }),
                    Scheme("scheme_wheel", "steering", steering.JoystickClicked, out steering.s_check_joystick)
                        .With(new ChangeCarControl { controlType = ControlsType.Joystick }),
                    Scheme("scheme_arrows", "hand", steering.ButtonsClicked, out steering.s_check_buttons)
                        .With(new ChangeCarControl { controlType = ControlsType.Buttons })
                ),
                ButtonRow(SecondaryButton("calibrate_title", panel.CalibrationClicked))
            )
            .Closable()
            .Hidden();

        // The selection frame is a child of the tile and is also handed out, so that the steering
        // component keeps hold of it.
        static Node Scheme(string key, string icon, Action choose, out Node check) =>
            TileButton(key, icon, choose).With(SelectionFrame().Into(out check));
    }

    /// <summary>
    /// There is one button for each LanguageType value, so a new value gets its button without a
    /// change here. Its text key is the name in lower case: a value called French would use
    /// "french", and that key must have a text.
    /// </summary>
    static Node Languages(SettingsPanel panel) =>
        Popup(
                "settings_language",
                1000,
                Enum.GetValues<LanguageType>()
                    .Select(language =>
                    {
                        // Each button has an entry of its own, which both handles the click and
                        // sits on the node as a component.
                        var entry = new LanguageSelectButton { language = language, settingsPanel = panel };
                        return SecondaryButton(language.ToString().ToLowerInvariant(), entry.Clicked)
                            .Wide(760)
                            .With(entry);
                    })
            )
            .Closable()
            .Hidden();

    /// <summary>
    /// The cancel button has no handler of its own; ClosedByButtons is what lets it dismiss the
    /// popup.
    /// </summary>
    static Node Calibration(SettingsPanel panel) =>
        Popup(
                "calibrate_title",
                Icon("tilt", 170),
                Paragraph("calibrate_text"),
                ButtonRow(SecondaryButton("cancel"), PrimaryButton("ok", panel.CalibrateClicked))
            )
            .ClosedByButtons()
            .Hidden();

    /// <summary>
    /// Used for the credits, the policy and the notice after calibration. The close button has no
    /// handler, so it too depends on ClosedByButtons.
    /// </summary>
    static Node Reading(string titleKey, string textKey, Node picture) =>
        Popup(titleKey, 1700, picture, Paragraph(textKey, 1500), ButtonRow(PrimaryButton("close")))
            .ClosedByButtons()
            .Hidden();
}
