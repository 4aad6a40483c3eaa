/*
 * Runs two particle effects. At the start it picks a weather template by race and track, spawns it
 * and plays its sound for a few seconds; each frame it then carries that emitter ahead of and
 * above its own node, and stops it where the air is not open. The speed streaks are driven by
 * callers through SetWindOrientation and EnableParticles, and take their resting pose from what
 * OnCreated stored.
 */
namespace Darodo.Racing;

/// <summary>Keeps snow or rain around the race camera, and sends streaks past it at speed.</summary>
public sealed class WeatherController : Component
{
    const float SoundSeconds = 4;
    const float Ahead = 10,
        Above = 7; // metres from the camera

    public Template? rain;
    public Template? snow;
    public ParticleEmitter? speedParticles;

    EffectZones? zoneController;
    Color spColor = Color.White;
    Quaternion orientation;
    Vector3 localPos;

    /// <summary>None in a race without weather.</summary>
    public ParticleEmitter? weatherSystem { get; private set; }

    /// <param name="direct">The camera looks ahead. Looking back turns the streaks from wherever they point.</param>
    public void SetWindOrientation(bool direct)
    {
        if (speedParticles?.Node is not { } wind)
            return;
        // Negating X and Z is a half turn about the vertical: (1, 2, 5) becomes (-1, 2, -5).
        wind.LocalPosition = direct ? localPos : new(-localPos.X, localPos.Y, -localPos.Z);
        if (direct)
            wind.LocalRotation = orientation;
        else
            wind.Turn(Direction.Right, 180);
    }

    /// <param name="rate">Streaks a second.</param>
    public void EnableParticles(bool on, float rate)
    {
        if (speedParticles is null)
            return;
        // The last fog colour used is remembered, so the material is written just when the colour
        // changes.
        if (zoneController?.FogColor is { } fog && fog != spColor)
        {
            spColor = fog;
            // Hue and saturation stay and brightness goes to full: fog of (0.2, 0.1, 0.1) tints
            // the streaks (1, 0.5, 0.5).
            Utils.RGBToHSV(fog, out float hue, out float saturation, out _);
            speedParticles.Material.Set("_TintColor", Utils.HSVToRGB(hue, saturation, 1));
        }
        speedParticles.Rate = rate;
        if (on && !speedParticles.IsEmitting)
            speedParticles.Play();
        else if (!on && speedParticles.IsEmitting)
            speedParticles.Stop();
    }

    public static IEnumerable<Wait> ShortSound(SoundSource source, float deltaTime)
    {
        source.Volume = UserSettings.Instance.SoundVolume;
        source.Play();
        yield return Wait.Seconds(deltaTime);
        source.Stop();
    }

    // Not left to the start: the camera may set the wind before that.
    protected override void OnCreated()
    {
        if (speedParticles?.Node is { } wind)
            (localPos, orientation) = (wind.LocalPosition, wind.LocalRotation);
    }

    protected override void OnStart()
    {
        zoneController = EffectZones.instance;
        var weather = WeatherOf(ResourcesClass.instance!.EventInfo)?.Instantiate();
        weatherSystem = weather?.Get<ParticleEmitter>();
        if (weather?.Get<SoundSource>() is { } sound)
            StartRoutine(ShortSound(sound, SoundSeconds));
    }

    protected override void OnFrame()
    {
        // Covers both a race without weather and an emitter that has been destroyed.
        if (!weatherSystem.IsAlive())
            return;
        weatherSystem.Node.Position = Node.Position + Node.Forward * Ahead + Direction.Up * Above;
        // Without a zone controller the air counts as open.
        if (zoneController?.IsAirOpen ?? true)
            weatherSystem.Play();
        else
            weatherSystem.Stop();
    }

    /// <summary>
    /// The flag is tested first, so any value but 1 means no weather, whatever the track.
    /// </summary>
    Template? WeatherOf(SeasonController.RaceEvent race) =>
        (City)race.trackID switch
        {
            _ when race.weatherFlag != 1 => null,
            City.NorthSteel when PerformanceSettings.snowEffect => snow,
            City.DowntownSlums when PerformanceSettings.rainEffect => rain,
            _ => null,
        };
}
