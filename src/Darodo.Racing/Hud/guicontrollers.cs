/*
 * Sets up and tears down the part of the race screen that is the same in each mode. OnCreated
 * publishes the static instance and fetches the tween of the black wall, so the fades work only
 * after it. init reads the event from SceneManager and puts the overlay for the race mode on this
 * node, while OnStart hooks the weapon event and scales widgets to the physical screen. Both look
 * up the player's car, and whichever runs first finds it for the other. EndOfRace gathers the
 * results, closes the wall and hands over to ResourcesClass.
 */
namespace Darodo.Racing;

/// <summary>The root of the race screen: it owns everything on it that does not depend on the race mode.</summary>
public sealed partial class @guicontrollers : Component
{
    const float SmallestScreenInches = 4.2f;
    const float LargestScreenInches = 10.1f;

    public static guicontrollers? instance { get; private set; }

    public Camera guiCam = null!;
    public Node _speedometer = null!;
    public Node _guiRespawn = null!;
    public Label _guiFinish = null!;
    public Node _guiWrongWay = null!;
    public Node?[] objectsToHide = [];
    public Node centerObject = null!;
    public Node?[] objectsToResize = [];
    public CenterMessage centerMessage = null!;
    public Node sBlackWall = null!;
    public AimGUIDynamic aimGUIDynamic = null!;
    public Sprite s_health_effect_icon = null!;
    public Sprite s_shield_effect_icon = null!;
    public Sprite s_nitro_effect_icon = null!;
    public UIMode uiMode = null!;
    public Node nitroFull = null!;
    public PreRaceAnimation? preraceAnimation;

    public SceneManager? script_CarInput;
    public SeasonController.RaceEvent? eventInfo;

    /// <summary>Race input is off: before the start and after the end.</summary>
    public bool menuIsOff = true;

    /// <summary>
    /// Cached from the node tagged as the player; stays null if there is no such car or it carries
    /// no weapon component.
    /// </summary>
    CarWeapon? carWeapon;
    CarNitro? _script_CarNitro;
    PopupTexts popupTexts = null!;
    float timeScale;

    public static event Action? raceStarted;

    public static guicontrollers? Instance => instance;

    public AlphaTween blackwallTween { get; private set; } = null!;

    /// <summary>Called by the bootstrap once the cars stand on the grid.</summary>
    public void init()
    {
        var race = SceneManager.Instance!;
        FindPlayerCar();
        SetWeapons();
        if (!race.isSpeedMeter)
            _speedometer.Active = false;
        eventInfo = race.EventInfo;
        InitUIForCurrentMode(eventInfo!);
        InitInput();
    }

    public SeasonController.RaceEvent? getEventInfo() => eventInfo;

    public void SetVisibleHiddenObjects(bool visible, bool showCenter)
    {
        // The centre object is switched on after the whole list is hidden, so it ends up visible
        // even if it is in that list.
        objectsToHide.SetActive(visible);
        if (visible)
            InitCarControls();
        else if (showCenter)
            centerObject.Active = true;
    }

    /// <summary>The messages only turn transparent: the end of a race waits for their queue to run on.</summary>
    public void ShowMessages(bool shown) => centerObject.Require<Widget>().Alpha = shown ? 1 : 0;

    public void setWrongWay(bool b) => _guiWrongWay.Active = b;

    /// <summary>Fades the black wall. Callers activate it.</summary>
    public void FadeForward(float from, float to, float duration)
    {
        // The start value is set first, because PlayTo sets off from the alpha that the wall has
        // at that moment.
        blackwallTween.Value = from;
        blackwallTween.PlayTo(to, duration);
    }

    /// <summary>Shows the black wall and fades it on from the alpha that it has.</summary>
    public void FadeTo(float alpha, float duration)
    {
        sBlackWall.Active = true;
        blackwallTween.PlayTo(alpha, duration);
    }

    public void EndOfRace()
    {
        MusicPlayer.instance?.Node.Active = false;
        ResourcesClass.instance!.PauseMenuObject?.Active = false;
        // Results are gathered at once, before the routine starts, so the fade and the handover
        // come after them.
        RaceResults.GatherResults();
        StartRoutine(FadeOutAndLeave(0.5f));
    }

    protected override void OnCreated()
    {
        timeScale = Clock.Scale;
        instance = this;
        aimGUIDynamic.Init();
        blackwallTween = sBlackWall.Require<AlphaTween>();
        popupTexts = Node.Require<PopupTexts>();
    }

    protected override void OnEnabled()
    {
        raceStarted?.Invoke();
        StartCamera.showBooster += ShowBooster;
    }

    protected override void OnStart()
    {
        FindPlayerCar();
        // Needs FindPlayerCar first: with no weapon found, the subscription is simply skipped.
        carWeapon?.weaponsInitialized += WeaponsInitialized;
        SetUIActivityColor_Weapon(false, false);
        ResizeIfNeeded();
        menuIsOff = true;
    }

    protected override void OnDisabled()
    {
        StartCamera.showBooster -= ShowBooster;
        SetBrake(false);
    }

    protected override void OnDestroyed()
    {
        // A newer screen may have replaced this one in the static field, and its entry must
        // survive this one's end.
        if (instance == this)
            instance = null;
        carWeapon?.weaponsInitialized -= WeaponsInitialized;
        StopCountingShots();
        gameControls.Dispose();
        CarControlData.Clean();
    }

    void FindPlayerCar()
    {
        // Called from init and from OnStart; a weapon that is still alive ends the second search
        // early.
        if (carWeapon.IsAlive())
            return;
        var car = Find.Tagged(Tags.Player);
        carWeapon = car?.Get<CarWeapon>();
        _script_CarNitro = car?.Get<CarNitro>();
    }

    void InitUIForCurrentMode(SeasonController.RaceEvent raceEvent)
    {
        TqDebug.Log("RACE MODE: " + raceEvent.raceMode);
        preraceAnimation?.Init(raceEvent);
        uiMode = ModeParts.Of(raceEvent.raceMode).OverlayOn(Node);
        uiMode.Enabled = true;
        uiMode.Init();
    }

    void ResizeIfNeeded()
    {
        // The diagonal in inches decides the scale: the smallest screens get 1.4, the largest 1.
        // For example, 1920 by 1080 at 440 dpi is about 5.0 inches, 0.14 of the way from 4.2 to
        // 10.1, which gives about 1.35. Sizes outside the range are clamped to its ends.
        float inches = new Vector2(Screen.Width, Screen.Height).Length() / Screen.Dpi;
        float clamped = Maths.Clamp(inches, SmallestScreenInches, LargestScreenInches);
        float scale = Maths.Lerp(1.4f, 1, Maths.Unlerp(SmallestScreenInches, LargestScreenInches, clamped));
        TqDebug.Log("Size: " + inches);
        TqDebug.Log("Clamped Size: " + clamped);
        TqDebug.Log("resizeCoef: " + scale);
        foreach (var node in objectsToResize)
            node?.LocalScale = new(scale, scale, 1);
    }

    IEnumerable<Wait> FadeOutAndLeave(float seconds)
    {
        // The fade begins one frame after the call, and the scene is handed over only when the
        // wall has had its full time to close.
        yield return Wait.Frame;
        FadeTo(1, seconds);
        yield return Wait.Seconds(seconds);
        ResourcesClass.instance!.RaceEndedSequence();
    }
}
