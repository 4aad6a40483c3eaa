/*
 * Shows the stored settings and saves changes to them. OnEnabled reloads units, language, volumes
 * and version line, and the click handlers change one of them and rewrite the labels concerned.
 * The units button also serves as a hidden developer switch: CountDeveloperClick opens a timed
 * window and counts clicks, and the CountingWindow routine judges the count when the time is up.
 */
namespace Darodo.Menus;

/// <summary>The settings screen: units, language, volumes, and the way to the controls.</summary>
public sealed class SettingsPanel : MenuPanel<SettingsPanel>
{
    public Label l_units = null!;
    public Label l_language = null!;
    public Label l_version = null!;
    public Node languageSelectPanel = null!;
    public Node calibrationPanel = null!;
    public Node calibratedPanel = null!;
    public Node controlsPanel = null!;
    public Slider sl_music = null!;
    public Slider sl_sfx = null!;

    /// <summary>This many clicks on the units within <see cref="timeToTap"/> seconds turn the developer flag on.</summary>
    public int counterSteps = 10;
    public float timeToTap = 3;

    VelocityUnits units;
    /// <summary>
    /// True while a counting window runs, which keeps a further click from starting a second one.
    /// </summary>
    bool counterIsOn;
    int curCounterSteps;

    public static event Action? screenDeactivated;
    public static event Action? languageSelect;
    public static event Action? calibration;

    static LanguageType Language => (LanguageType)Strings.Instance.LanguageIndex;

    public void UnitsClicked()
    {
        CountDeveloperClick();
        units = units == VelocityUnits.Kmph ? VelocityUnits.Mph : VelocityUnits.Kmph;
        UpdateUnits();
    }

    public void SelectLanguageClicked()
    {
        languageSelectPanel.Active = true;
        languageSelect?.Invoke();
    }

    public void LanguageClicked(LanguageType language)
    {
        languageSelectPanel.Active = false;
        // Picking the current language only closes the list.
        if (language == Language)
            return;
        LocalSettings.Set(Strings.LanguageKey, (int)language);
        // The choice is stored and flagged before the labels are translated anew.
        Strings.needsUpdate = true;
        Node.Root.Get<StringsReplacer>()?.ReplaceLabelContents();
        // The replacer passes over labels whose text was set by code, so this panel rewrites its
        // own three.
        UpdateLanguage();
        UpdateUnits();
        UpdateVersion();
    }

    public void ControlsClicked() => controlsPanel.Active = true;

    public void CalibrationClicked() => calibrationPanel.Active = true;

    public void CalibrateClicked()
    {
        calibration?.Invoke();
        CalibrateAccelerometer.Calibrate();
        calibratedPanel.Active = true;
    }

    public void CreditsClicked() { }

    public void PolicyClicked() { }

    /// <summary>
    /// Stores the units as well as showing them, also when it is called only to refresh the label.
    /// Each call clears speedDataInitialized.
    /// </summary>
    public void UpdateUnits()
    {
        l_units.Text = Strings.Instance.get_u(units == VelocityUnits.Mph ? "mph" : "km/h");
        LocalSettings.Set(GlobalClass.UnitsKey, units.ToString());
        GlobalClass.Instance.speedDataInitialized = false;
    }

    public void UpdateLanguage() => l_language.Text = Strings.Instance.get_u(Language.ToString());

    public void UpdateLevels()
    {
        sl_music.Value = UserSettings.Instance.MusicVolume;
        sl_sfx.Value = UserSettings.Instance.SoundVolume;
    }

    /// <summary>
    /// The closing dot marks the developer flag. As the line is rewritten only on enabling or a
    /// language change, the dot does not appear at the moment the flag turns on.
    /// </summary>
    public void UpdateVersion() =>
        l_version.Text = ShowBuildTime.VersionLine + (GlobalClass.isDevFlagOn ? "." : "");

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Drops a count left over from an earlier visit.
        counterIsOn = false;
        curCounterSteps = 0;
        units = GlobalClass.StoredUnits;
        UpdateUnits();
        UpdateLanguage();
        UpdateLevels();
        UpdateVersion();
    }

    protected override void OnDisabled()
    {
        // Closes the controls along with this screen, so they are not still open when it is shown
        // again.
        controlsPanel.Active = false;
        screenDeactivated?.Invoke();
    }

    void CountDeveloperClick()
    {
        // Once the flag is on, no new window starts. The routine sets counterIsOn before its first
        // wait, and the click that opens the window is counted only if that part has already run.
        if (!counterIsOn && !GlobalClass.isDevFlagOn)
            StartRoutine(CountingWindow());
        if (counterIsOn)
            curCounterSteps++;
    }

    IEnumerable<Wait> CountingWindow()
    {
        counterIsOn = true;
        curCounterSteps = 0;
        yield return Wait.Seconds(timeToTap);
        // Judged only when the window ends: with the default 10, nine clicks leave the flag as it
        // was and ten set it. The |= means a later, slower window cannot clear it.
        GlobalClass.isDevFlagOn |= curCounterSteps >= counterSteps;
        counterIsOn = false;
    }
}
