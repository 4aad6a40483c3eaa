/*
 * Wires the HUD to the race while the component is enabled: OnEnabled subscribes to the mode
 * manager, the race, the player's car and its nitro, and OnDisabled undoes it. The handlers turn
 * the signals into labels, pop-ups, centre messages and effect icons. OnStart hides the HUD and
 * fills in the first lap, and a respawn of the player's car shows it once raceRunning is set. Car
 * index 0 stands for the player, and subclasses override the virtual handlers to show laps, places
 * or warnings their own way.
 */
namespace Darodo.Racing;

/// <summary>The base of the mode overlays: it turns the race's signals into labels, messages and the end sequence.</summary>
public abstract partial class UIMode : Component
{
    public float finishTime = 8;

    protected bool raceRunning;

    readonly HudSound lowHealthSound = new("LOW_HLTH");
    /// <summary>
    /// Kept as a plain field so that OnDisabled can test the race it subscribed to without looking
    /// up the current instance.
    /// </summary>
    SceneManager? race;
    bool raceFinished;
    bool raceAlreadyEnded;
    bool nitroActive;

    /// <summary>The screen is enabled before the race is set up, so an overlay waits until it is chosen.</summary>
    protected UIMode() => Enabled = false;

    protected static Strings Texts => Strings.Instance;

    protected SceneManager Race => race ??= SceneManager.Instance!;
    protected CarInfo Player => Race.carsInfo[0];
    protected guicontrollers Hud => field ??= Node.Require<guicontrollers>();
    protected UIGameplayElements gameplayElements => field ??= Node.Require<UIGameplayElements>();
    protected PopupTexts popupTexts => field ??= Node.Require<PopupTexts>();
    protected CenterMessage centerMessage => Hud.centerMessage;

    public virtual void Init() => raceAlreadyEnded = false;

    /// <summary>The start camera's shots are over.</summary>
    public virtual void PreStart() { }

    /// <summary>
    /// Once raceFinished is set, requests to show no longer reach the hidden objects, while
    /// requests to hide still do.
    /// </summary>
    public virtual void SetVisible(bool visible, bool showCenter)
    {
        if (!(visible && raceFinished))
            Hud.SetVisibleHiddenObjects(visible, showCenter);
        SetAimVisible(visible);
    }

    public void SetAimVisible(bool visible) => Hud.aimGUIDynamic.SetVisible(visible && Hud.hasFrontWeaopon());

    public void SetPrestartVisible(bool visible)
    {
        if (visible)
            gameplayElements.prestart.Active = true;
        else
            gameplayElements.ta_prestart.Restart();
    }

    public void FadeBlackWall(float from, float to, float duration) => Hud.FadeForward(from, to, duration);

    /// <summary>
    /// Player is carsInfo[0], so that list must be filled before the overlay is enabled.
    /// </summary>
    protected override void OnEnabled()
    {
        Race.modeManager.raceEnded += RaceEnded;
        Race.modeManager.fastestLapAchieved += FastestLapAchieved;
        Race.raceStarted += RaceStarted;
        Player.pickedRecharge += PickedRecharge;
        Player.lowHealth += LowHealth;
        Player.shieldBroken += ShieldBroken;
        Player.tookDamage += TookDamage;
        CarInfo.carRespawned += CarRespawned;
        var carNitro = Player.Node.Require<CarNitro>();
        carNitro.nitroActivated += NitroActivated;
        carNitro.nitroDeactivated += NitroDeactivated;
        carNitro.nitroRecharged += NitroRecharged;
        CarInfo.carKilled += CarKilled;
        CarInfo.lapCountChanged += LapCountChanged;
        Race.positionChangedListener += PlayerPositionChanged;
        centerMessage.messagesFinished += CenterMessageEndedTexts;
        // The listener reports only later changes, so the present place is drawn by hand.
        PlayerPositionChanged(Player.carPosition);
    }

    protected override void OnStart()
    {
        gameplayElements.ShowLaps(true);
        SetVisible(false, false);
        LapCountChanged(0, 1);
    }

    protected override void OnFrame() => RunDownCombo();

    protected override void OnDisabled()
    {
        // The static events and the HUD's own come first because they can be undone even when the
        // race is gone; left subscribed, the static ones would keep calling this overlay.
        CarInfo.carRespawned -= CarRespawned;
        CarInfo.carKilled -= CarKilled;
        CarInfo.lapCountChanged -= LapCountChanged;
        centerMessage.messagesFinished -= CenterMessageEndedTexts;
        // Race would look up an instance if the field were null, and Player needs at least one
        // car, so both are checked before either is used.
        if (!race.IsAlive() || race.carsInfo.Count == 0)
            return;
        Race.modeManager.raceEnded -= RaceEnded;
        Race.modeManager.fastestLapAchieved -= FastestLapAchieved;
        Race.raceStarted -= RaceStarted;
        Race.positionChangedListener -= PlayerPositionChanged;
        Player.pickedRecharge -= PickedRecharge;
        Player.lowHealth -= LowHealth;
        Player.shieldBroken -= ShieldBroken;
        Player.tookDamage -= TookDamage;
        if (Player.Node.Get<CarNitro>() is not { } carNitro)
            return;
        carNitro.nitroActivated -= NitroActivated;
        carNitro.nitroDeactivated -= NitroDeactivated;
        carNitro.nitroRecharged -= NitroRecharged;
    }

    protected virtual void LapCountChanged(int carId, int lapNumber)
    {
        if (carId != 0)
            return;
        int laps = Race.totalLaps;
        // Keeps the shown lap between 1 and the total: in a race of 3, lap 0 shows 1 and lap 4
        // shows 3.
        gameplayElements.l_lap.Text = $"{Math.Max(1, Math.Min(lapNumber, laps))}";
        gameplayElements.l_lap_max.Text = $"{laps}";
        // A one-lap race gets no message; otherwise the LapCountChanged(0, 1) in OnStart would
        // announce it at once.
        if (lapNumber == laps && laps >= 2)
            Announce(Texts.get_u("final lap!"), "", whiteFirst: true);
    }

    /// <param name="tPos">0 is first.</param>
    protected virtual void PlayerPositionChanged(int tPos) =>
        gameplayElements.ShowPlace(tPos, Race.activeCars + 1);

    protected void Announce(string text1, string text2, bool whiteFirst = false, bool large = false) =>
        centerMessage.AddMessage(text1, text2, whiteFirst, large, withBg: false);

    void PopUp(string key) => popupTexts.AddMessage(Texts.get_u(key));

    void RaceStarted() => raceRunning = true;

    void FastestLapAchieved() => PopUp("fastest lap");

    void ShieldBroken() => PopUp("shield broken");

    void LowHealth()
    {
        PopUp("low health");
        lowHealthSound.Play();
    }

    void PickedRecharge(ModuleType type, bool isFull, WeaponType whatWeapon)
    {
        // Types other than ammo and health count as nitro, so a partial nitro pickup gives "+ 50%"
        // and the nitro text.
        string key = type switch
        {
            ModuleType.Ammo => "ammo",
            ModuleType.Health => "health",
            _ => "nitro",
        };
        popupTexts.AddMessage($"+ {(isFull ? "100%" : "50%")} {Texts.get_u(key)}");
        Hud.PickedRecharge(type == ModuleType.Ammo);
        if (type == ModuleType.Ammo && whatWeapon != WeaponType.None)
            Announce(Texts.get_u("you've got"), Texts.get_weaponname(whatWeapon), whiteFirst: true);
    }

    void TookDamage()
    {
        Hud.s_health_effect_icon.Enabled = Hud.s_shield_effect_icon.Enabled = true;
        Tween.RestartAll(Hud.s_health_effect_icon.Node);
        Tween.RestartAll(Hud.s_shield_effect_icon.Node);
    }

    void NitroActivated()
    {
        nitroActive = Hud.s_nitro_effect_icon.Enabled = true;
        Tween.RestartAll(Hud.s_nitro_effect_icon.Node, TweenStyle.Loop);
        Hud.nitroFull.Active = false;
    }

    void NitroDeactivated()
    {
        nitroActive = false;
        // Changing the style lets the loop end by itself; the icon is neither stopped nor hidden
        // here.
        foreach (var tween in Hud.s_nitro_effect_icon.Node.GetAll<Tween>())
            tween.Style = TweenStyle.Once;
    }

    void NitroRecharged()
    {
        // A recharge during a boost must not bring back the marker that NitroActivated has hidden.
        if (!nitroActive)
            Hud.nitroFull.Active = true;
    }

    void CarRespawned(int carIndex)
    {
        // carRespawned is static and not tied to one car, and a respawn before the start must
        // leave the HUD hidden.
        if (carIndex == 0 && raceRunning)
            SetVisible(true, false);
    }
}
