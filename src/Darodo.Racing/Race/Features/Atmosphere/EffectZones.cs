/*
 * Creates a fog and light set per zone in OnStart, where a zone's id is its index in both script
 * lists. InitEffectZoneSystem must come later, once the player's car exists: it finds the car's
 * zone and lights the cars. From then on OnLateFrame eases the car light and the sky colour
 * towards the current zone. SetEffectZoneByID only changes those targets, while the fog script
 * runs a blend of its own.
 */
namespace Darodo.Racing;

/// <summary>Blends fog, sky and the cars' light as the player drives through the track's atmosphere zones.</summary>
public sealed class EffectZones : Component
{
    const string SkyFogName = "_FogColor";
    const float FastSpeed = 70; // m/s

    public static EffectZones? instance { get; private set; }

    public Node? skyBox;

    /// <summary>The zone shown before the race starts.</summary>
    public int beautyZoneIndx;

    /// <summary>How fast the cars take on a new light, per second: at standstill, and when driving fast.</summary>
    public float lowDumping = 1,
        highDumping = 5;

    /// <summary>One for each zone, with a fog script, a zone light or both.</summary>
    public List<Template> effectControls = [];
    public Color currentSkyBoxColor;
    public bool considerFog = true;

    readonly List<MaterialHolder> materialHolders = [];
    readonly List<EffectsAtmosfericScripting?> atmosEffectsScripts = [];
    readonly List<ZoneLight?> zoneLightScripts = [];
    Material? skyBoxMaterial;
    float delayForConversion = 1;
    ZoneLight? zoneLight;
    RigidBody? playerCar;
    LightController resultant_LC = new();

    public bool sceneIsReady => playerCar != null;
    public Color FogColor { get; private set; }
    /// <summary>
    /// Counts as open until the player's car is known.
    /// </summary>
    public bool IsAirOpen => !sceneIsReady || resultant_LC.openAirGlobal;

    public void AddMaterialHolder(MaterialHolder? holder)
    {
        if (holder != null)
            materialHolders.Add(holder);
    }

    public void InitEffectZoneSystem()
    {
        var hub = SceneManager.Instance!;
        // Boundaries come first, because DetectZone compares their distances.
        foreach (var boundary in Node.GetAllBelow<EffectZoneController>())
            boundary.Initialize();
        // DetectZone skips every boundary when the distance is 0 or less, so a car behind the
        // start line is raised to 0.01.
        DetectZone(MathF.Max(hub.GetCurrentCarDistance(0), 0.01f));
        playerCar = hub.PlayerCar.Require<RigidBody>();
        LightCars(playerCar.Node.Position, share: 1);
    }

    /// <summary>Switches at once to the zone that ends at the next boundary.</summary>
    public void DetectZone(float playerDisance)
    {
        // With boundaries at 100 and 300, a car at 150 gets the ZoneBefore of the one at 300; past
        // the last boundary it gets zone 0.
        var ahead = Node.GetAllBelow<EffectZoneController>()
            .Where(boundary => playerDisance > 0 && boundary.GetZoneDistance() > playerDisance)
            .MinBy(boundary => boundary.GetZoneDistance());
        SetEffectZoneByID(ahead?.ZoneBefore ?? 0, immediate: true);
    }

    /// <summary>
    /// A zone without fog leaves the previous fog and sky colours standing, and one without a light
    /// leaves the cars as last lit.
    /// </summary>
    public void SetEffectZoneByID(int id, bool immediate)
    {
        if (considerFog && atmosEffectsScripts[id] is { } fog)
        {
            fog.StartScript(immediate);
            FogColor = fog._fogColor;
            currentSkyBoxColor = fog.skyBoxFogColor;
            delayForConversion = fog._delayForConversion;
        }
        zoneLight = zoneLightScripts[id];
    }

    protected override void OnCreated() => instance = this;

    protected override void OnStart()
    {
        var sun = Find.Named("Directional light");
        foreach (var template in effectControls)
        {
            var zone = template.Instantiate(Node);
            zone.LocalScale = Vector3.One;
            var fog = zone.Get<EffectsAtmosfericScripting>();
            fog?._directionalLight = sun;
            // Nulls are added too, so that both lists keep the template's index as the zone's id.
            atmosEffectsScripts.Add(fog);
            zoneLightScripts.Add(zone.Get<ZoneLight>());
        }
        // The sky starts in the colour set on the component; the zone chosen next only becomes its
        // target.
        skyBoxMaterial = skyBox?.Get<Renderer>()?.Material.Set(SkyFogName, currentSkyBoxColor);
        SetEffectZoneByID(beautyZoneIndx, immediate: true);
    }

    protected override void OnLateFrame()
    {
        if (!playerCar.IsAlive())
            return;
        // At 35 m/s the defaults give 1 + 4 * 0.5 = 3 per second, so a frame of 0.02 s passes a
        // share of 0.06. Above 70 m/s the rate goes on rising.
        float rate = lowDumping + (highDumping - lowDumping) * playerCar.Velocity.Length() / FastSpeed;
        LightCars(playerCar.Node.Position, rate * Clock.Delta);
        skyBoxMaterial?.Set(
            SkyFogName,
            Color.Lerp(
                skyBoxMaterial.GetColor(SkyFogName),
                currentSkyBoxColor,
                Clock.Delta * delayForConversion
            )
        );
    }

    protected override void OnDestroyed()
    {
        // A successor may already have registered itself and must not be cleared.
        if (instance == this)
            instance = null;
    }

    void LightCars(Vector3 playerPosition, float share)
    {
        if (zoneLight is null)
            return;
        resultant_LC = zoneLight.GetLightController(playerPosition);
        foreach (var holder in materialHolders)
            holder.ModifyAll(resultant_LC, share);
    }
}
