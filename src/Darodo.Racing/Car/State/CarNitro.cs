/*
 * Keeps a tank measured in seconds and turns the button into a burn. Nitro passes a change of
 * state to Ignite or Release, which switch the boost, the flame and the sound together and raise
 * the events. OnFrame drains the tank through Burn, which calls Nitro(false) once it is empty.
 * FakeNitroPLay borrows the flame and sound but leaves isNitro and the tank alone, so EndFakePlay
 * puts the flame out only when no real burn is using it.
 */
namespace Darodo.Racing;

/// <summary>A car's nitro: the seconds of burn left, and the flame, sound and wind that go with a burn.</summary>
public sealed class CarNitro : CarExteriorModifier
{
    const float IgnitionKick = 100_000; // newtons, for one step
    const float limitForNitroWind = 20; // m/s

    public NitroBurn? newNitroEffect;
    public float nitroAmount = 1; // seconds
    public float nitroPowerCoef = 2;

    float maxNitro = 1;
    float limitForWind;
    int stepNitro;
    bool fakePlay;
    float timer; // when a flame that is only for show goes out
    WeatherController? weatherControl;
    AudioController? nitroExplSound;
    AudioController? nitroBurnSound;

    public event Action? nitroActivated;
    public event Action? nitroDeactivated;
    public event Action? nitroDepleted;
    public event Action? nitroRecharged;

    public bool isNitro { get; private set; }
    public bool IsPlayer { get; set; }
    public bool IsActive { get; set; }

    /// <summary>The nitro was switched off globally.</summary>
    public bool NonActiveFilter { get; set; }

    /// <summary>Setting it fills the tank.</summary>
    public float MaxNitro
    {
        get => maxNitro;
        set => nitroAmount = maxNitro = value;
    }

    CarHandler carHandler => field ??= Node.Require<CarHandler>();

    public bool NitroIsActivated() => isNitro;

    /// <summary>The share that is left.</summary>
    public float UsedNitroRatio() => nitroAmount / maxNitro;

    /// <summary>The nitro button: pressed or released.</summary>
    public void Nitro(bool b)
    {
        // An empty tank refuses a press but lets a release through, or a burn could not be ended
        // at zero.
        if (!IsActive || (b && nitroAmount <= 0))
            return;
        // A repeat of the present state must not kick the car or raise events again; it only moves
        // stepNitro, up to 2, and leaves the global value as it was.
        if (b == isNitro)
        {
            stepNitro = Math.Min(stepNitro + 1, 2);
            return;
        }
        if (b)
            Ignite();
        else
            Release();
        if (IsPlayer)
            GlobalClass.Instance.isNitro = stepNitro;
    }

    /// <summary>Flame and sound without the boost.</summary>
    public void FakeNitroPLay(float delay)
    {
        EnableNitroEffect(true);
        fakePlay = true;
        timer = Clock.Now + delay;
    }

    /// <returns>1 when there was room in the tank, else 0.</returns>
    public int Recharge(bool rechargeInFull)
    {
        int result = nitroAmount < maxNitro ? 1 : 0;
        // With a tank of 4 holding 3, a half refill gives 3 + 2 = 5, cut to 4. The event below is
        // raised even when the tank was already full.
        nitroAmount = rechargeInFull ? maxNitro : Maths.Clamp(nitroAmount + maxNitro / 2, 0, maxNitro);
        nitroRecharged?.Invoke();
        return result;
    }

    public void SetActive(bool b)
    {
        if (b)
        {
            // With the filter set, IsActive stays as it is, so this call cannot switch the nitro
            // on.
            IsActive |= !NonActiveFilter;
            return;
        }
        // Must come before IsActive is cleared: Nitro ignores calls while inactive, and the boost
        // would stay on.
        Nitro(false);
        EndFakePlay();
        IsActive = false;
        weatherControl?.EnableParticles(false, 0);
    }

    protected override void OnStart()
    {
        IsPlayer = carHandler.isPlayer;
        limitForWind = carHandler.MaxSpeed - 5;
        weatherControl = IsPlayer ? CameraControl.instance?.weatherController : null;
        nitroAmount = maxNitro;
        nitroExplSound = AudioFactory.Attach("NITRO_XPL", Node);
        nitroBurnSound = AudioFactory.Attach("NITRO_BRN", Node);
    }

    protected override void OnFrame()
    {
        // Also while the nitro is switched off: a show of flame may begin then, and must end.
        if (Clock.Now > timer)
            EndFakePlay();
        if (!IsActive)
            return;
        if (isNitro)
            Burn();
        if (weatherControl != null)
            ShowWind(weatherControl);
    }

    void Ignite()
    {
        stepNitro++;
        EnableNitroEffect(true);
        ApplyNitro(nitroPowerCoef);
        nitroActivated?.Invoke();
        Node.Require<RigidBody>().PushLocal(Direction.Forward * IgnitionKick);
        // Set after the event, so handlers of nitroActivated still read isNitro as false.
        isNitro = true;
        carHandler.carInfo.carAchievementStats?.numberOfNitroUsage += 1;
    }

    void Release()
    {
        stepNitro = 0;
        EnableNitroEffect(false);
        StopNitro();
        nitroDeactivated?.Invoke();
        isNitro = false;
    }

    void Burn()
    {
        fakePlay = false;
        if (nitroAmount > 0)
        {
            // May end slightly below zero: 0.01 left minus a frame of 0.02 gives -0.01, and the
            // burn stops on the next frame.
            nitroAmount -= Clock.Delta;
            return;
        }
        Nitro(false);
        nitroDepleted?.Invoke();
    }

    void EndFakePlay()
    {
        if (fakePlay && !isNitro)
            EnableNitroEffect(false);
        fakePlay = false;
    }

    void ShowWind(WeatherController weather)
    {
        float speed = carHandler.GetSpeed();
        float share = speed / carHandler.MaxSpeed;
        // With a MaxSpeed of 60, wind normally starts above 55, and at 60 its amount is 20 + 10 =
        // 30. In a burn it starts above 20, and at 30 the amount is 0.5 * 200 + 100 = 200.
        weather.EnableParticles(
            speed > (isNitro ? limitForNitroWind : limitForWind),
            isNitro ? share * 200 + 100 : share * 20 + 10
        );
    }

    void EnableNitroEffect(bool b)
    {
        PlayNitroSound(b);
        if (b)
            newNitroEffect?.AnimateNitro();
        else
            newNitroEffect?.StopNitro();
    }

    void PlayNitroSound(bool b)
    {
        if (b)
        {
            nitroExplSound?.Play();
            nitroBurnSound?.Play();
        }
        else
            nitroBurnSound?.Stop();
    }
}
