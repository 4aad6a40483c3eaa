namespace Darodo.Racing;

/// <summary>Runs the shots before a race, each cut hidden by the black wall, and hands over to the race camera.</summary>
public sealed class StartCamera : Component
{
    public enum CameraSequence
    {
        PRESTART,
        BOOSTERS,
        THREE,
        TWO,
        ONE,
        GO,
    }

    const float sequenceNextDuration = 2; // seconds of every shot but the first
    const float TutorialFadeSeconds = 2;

    public BlackWall blackWallPlane = null!;
    public float sequenceDuration = 5; // seconds left of the current shot
    public float prestartUIDelay = 0.8f;

    bool sequenceStarted;
    bool mustShowPrestartUI;
    Component[] shots = []; // by CameraSequence

    /// <summary>The booster cards may be shown. Game time stands until the HUD lets it go on.</summary>
    public static event Action? showBooster;

    /// <summary>The countdown may begin.</summary>
    public event Action? numerationStarted;

    public CameraSequence sequence { get; private set; }

    static bool IsTutorial => ResourcesClass.instance!.tutorialMode;
    static UIMode? ModePanel => guicontrollers.instance?.uiMode;

    static bool OffersBoosters =>
        !IsTutorial && PlayerLevel.Level >= Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.Boosters);

    public void StartSequence()
    {
        // The tutorial's first shot lasts until its introduction has been read.
        sequenceStarted = !IsTutorial;
        blackWallPlane.Fade(IsTutorial ? TutorialFadeSeconds : null);
        shots[(int)CameraSequence.PRESTART].Enabled = true;
    }

    /// <summary>Ends the current shot.</summary>
    public void ChangeSequence()
    {
        if (sequence == CameraSequence.PRESTART && !IsTutorial)
            ModePanel?.SetPrestartVisible(false);
        blackWallPlane.Unfade();
        sequenceStarted = true;
        sequenceDuration = sequenceNextDuration;
    }

    protected override void OnStart()
    {
        mustShowPrestartUI = !IsTutorial;
        Node.Require<PreStartCamera>().tutorialMode = IsTutorial;
        shots =
        [
            Node.Require<PreStartCamera>(),
            Node.Require<StartCameraBoost>(),
            Node.Require<StartCamera3>(),
            Node.Require<StartCamera2>(),
            Node.Require<StartCamera1>(),
            Node.Require<CameraControl>(),
        ];
    }

    protected override void OnEnabled()
    {
        blackWallPlane.bwUnfaded += BWUnFaded;
        blackWallPlane.bwUnfaded += BWFaded;
        blackWallPlane.bwFaded += BWFadedIn;
    }

    protected override void OnDisabled()
    {
        blackWallPlane.bwUnfaded -= BWUnFaded;
        blackWallPlane.bwUnfaded -= BWFaded;
        blackWallPlane.bwFaded -= BWFadedIn;
    }

    protected override void OnFrame()
    {
        if (!sequenceStarted)
            return;
        sequenceDuration -= Clock.Delta;
        prestartUIDelay -= Clock.Delta;
        if (mustShowPrestartUI && prestartUIDelay <= 0)
        {
            mustShowPrestartUI = false;
            ModePanel?.SetPrestartVisible(true);
        }
        if (sequenceDuration <= 0)
            ChangeSequence();
    }

    /// <summary>Cuts to the next shot while the screen is black.</summary>
    void BWUnFaded()
    {
        bool wasFirst = sequence == CameraSequence.PRESTART;
        shots[(int)sequence].Enabled = false;
        sequence = wasFirst && !OffersBoosters ? CameraSequence.THREE : sequence + 1;
        shots[(int)sequence].Enabled = true;

        if (sequence == CameraSequence.THREE)
            numerationStarted?.Invoke();
        if (wasFirst)
            EffectZones.instance?.InitEffectZoneSystem();
        blackWallPlane.Fade();
    }

    /// <summary>After the cut to the race camera, hands over to the HUD.</summary>
    void BWFaded()
    {
        if (sequence != CameraSequence.GO)
            return;
        Enabled = false;
        ModePanel?.SetVisible(true, false);
        ModePanel?.PreStart();
    }

    /// <summary>Offers the boosters once their shot is in view.</summary>
    void BWFadedIn()
    {
        if (sequence != CameraSequence.BOOSTERS)
            return;
        Clock.Scale = 0;
        showBooster?.Invoke();
    }
}
