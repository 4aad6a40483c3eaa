/*
 * Runs one effect at a time on a stack of shells, described by type and by lifeTime, the seconds
 * since it began. Hit and Recharge begin only when IsFree allows it, while Respawn cuts in on
 * whatever is running. OnFrame advances the time, shows the shells while an effect lasts, and has
 * Sweep or Ripple work out the values that Paint writes to each shell's material. The break is
 * separate: Boom plays its own explosion and leaves type and lifeTime alone.
 */
namespace Darodo.Racing;

/// <summary>The bubble round a race car: it ripples at a hit, pulses on recharging and is swept by light during a respawn.</summary>
public sealed partial class Shield : Component
{
    public enum ShildType
    {
        ST_NONE,
        ST_BOOM,
        ST_PROTECTION,
        ST_RESPAWN,
        ST_RECHARGE,
    }

    /// <summary>One shell of the bubble.</summary>
    public readonly record struct Impact(Node shieldObject, DrawnMesh shieldRenderer);

    const float Unending = 9999;
    const float SweepReach = 4.6f;

    public float playerMultiplier = 1;
    public float enemyMultiplier = 3;
    public Material materialPrefab = null!;
    public Template shieldPrefab = null!;
    public float timeRespawnCycle;
    public float timeRespawnFade;
    public float timeEffect;
    public float timeFade;
    public float shineIntensity;
    public float dotRadius;
    public int numLayers;
    public float rechargeTime;
    public float boomDelay;
    public float boomTime;
    public List<Color> layerColors = [];

    /// <summary>Set it to see the break once.</summary>
    public bool debugBoom;
    public Template? breakExplosion;

    readonly List<Impact> impacts = [];
    ShieldExplosion? shExplosion;
    AudioController? hitSound;
    AudioController? activationSound;
    /// <summary>
    /// The lifeTime at which a respawn begins to fade. Stopping rounds it to a whole cycle: with a
    /// cycle of 2, a stop at 2.2 gives 2 * Round(1.62) = 4, the end of the pass under way. A stop
    /// in the last few hundredths of a cycle adds another pass.
    /// </summary>
    float timeRespawn;
    /// <summary>
    /// Zero counts as free, so a second effect requested before the next frame replaces the first.
    /// </summary>
    float lifeTime;
    Vector3 hitPoint;
    ShildType type;
    float actualMultiplier = 1;
    bool disabled;

    /// <summary>Whether a new effect may begin.</summary>
    public bool IsFree() =>
        lifeTime == 0
        || type switch
        {
            ShildType.ST_BOOM => lifeTime > boomDelay + boomTime,
            ShildType.ST_PROTECTION => lifeTime > timeEffect + timeFade,
            ShildType.ST_RESPAWN => lifeTime > timeRespawn + timeRespawnFade,
            ShildType.ST_RECHARGE => lifeTime > rechargeTime,
            _ => true,
        };

    public void Hit(Vector3 point)
    {
        if (!IsFree())
            return;
        // Kept in the shield's own space, so the ripple stays in place on the bubble as the car
        // moves.
        hitPoint = Node.PointToLocal(point);
        type = ShildType.ST_PROTECTION;
        lifeTime = 0;
        hitSound.IfAlive()?.Play();
    }

    public void Recharge()
    {
        if (!IsFree())
            return;
        type = ShildType.ST_RECHARGE;
        lifeTime = 0;
        activationSound.IfAlive()?.Play();
    }

    /// <summary>When told to stop, the sweep still finishes its pass.</summary>
    public void Respawn(bool start)
    {
        if (start)
        {
            // No IsFree test here: a respawn replaces a running hit or recharge.
            type = ShildType.ST_RESPAWN;
            lifeTime = 0;
            timeRespawn = Unending;
        }
        else if (type == ShildType.ST_RESPAWN)
            timeRespawn = timeRespawnCycle * Maths.Round(lifeTime / timeRespawnCycle + 0.52f);
    }

    public void Boom() => shExplosion?.Play();

    protected override void OnStart()
    {
        type = ShildType.ST_NONE;
        lifeTime = 1000000;
        debugBoom = false;
        (numLayers, actualMultiplier) =
            Node.Root.Tag == Tags.Enemy
                ? (PerformanceSettings.aiShieldLayers, enemyMultiplier)
                : (PerformanceSettings.playerShieldLayers, playerMultiplier);
        // Comes after the layer count and multiplier are set, since it reads both.
        BuildLayers();
        shExplosion = breakExplosion?.Instantiate(Node).Get<ShieldExplosion>();
        hitSound = AudioFactory.Attach("SHLD_HIT", Node);
        AudioFactory.Attach("SHLD_BRK", Node);
        if (Node.Root.Get<CarInfo>() is not { } car)
            return;
        // Without a CarInfo at the root there is no break event to follow and no recharge sound.
        car.shieldBroken += Boom;
        activationSound = AudioFactory.Attach("SHLD_ACT", Node);
    }

    protected override void OnFrame()
    {
        if (impacts.Count == 0 || disabled)
            return;
        if (debugBoom)
            Boom();
        debugBoom = false;
        // Follows a change of numLayers during play.
        if (impacts.Count != numLayers)
            BuildLayers();
        // Advanced before the IsFree test, because an effect still at zero would count as free and
        // stay hidden.
        lifeTime += Clock.Delta;
        ShowLayers(!IsFree());
        if (IsFree())
            return;
        if (type == ShildType.ST_RESPAWN)
            Sweep();
        else
            Ripple();
    }

    void Ripple()
    {
        // Full until timeEffect, then down to 0 at timeEffect + timeFade, which is when IsFree
        // ends a hit.
        float alpha = 1 - Maths.Unlerp(timeEffect, timeEffect + timeFade, lifeTime);
        float shine = shineIntensity;
        if (type == ShildType.ST_RECHARGE)
        {
            // A recharge swells and dies along half a sine wave with its top cut off. A tenth of
            // the way in, alpha is 2.5 * 0.31 = 0.77 and shine is unchanged; halfway, alpha is
            // held at 1.5 and shine is 2.4 times as strong.
            alpha = Maths.Clamp(2.5f * MathF.Sin(MathF.PI * Maths.Saturate(lifeTime / rechargeTime)), 0, 1.5f);
            shine *= alpha < 1 ? 1 : alpha * 1.6f;
        }
        for (int layer = 0; layer < impacts.Count; layer++)
            Paint(layer, alpha, shine, Maths.Saturate(lifeTime / timeEffect) * Share(layer));
    }

    void Sweep()
    {
        // Falls from 1 to 0 in each cycle, taking the light from 4.6 behind the car to 4.6 ahead.
        // A quarter of the way through, it is 0.75 and the point lies 2.3 behind.
        float phase = 1 - lifeTime / timeRespawnCycle % 1;
        hitPoint = Node.DirectionToLocal(-Node.Root.Forward) * (phase * 2 - 1) * SweepReach;
        // Stays at 0 until a stop has set timeRespawn and that time has passed.
        float overtime = MathF.Max(0, lifeTime - timeRespawn);
        float alpha = 1 - Maths.Saturate(overtime / timeRespawnFade);
        for (int layer = 0; layer < impacts.Count; layer++)
        {
            // Multiplied again for each layer, so in the fade the higher layers close in on the
            // centre sooner: at alpha 0.5 they stand at 0.5, 0.25 and 0.125 of the distance.
            hitPoint *= alpha;
            // The spread of layer 0 grows to 0.32 in the first 0.08 seconds, holds there, and
            // widens by 0.5 a second once the fade begins.
            Paint(
                layer,
                alpha,
                8 * shineIntensity,
                Maths.Saturate(0.5f * overtime + 4 * MathF.Min(lifeTime, 0.08f) * Share(layer))
            );
        }
    }

    /// <summary>
    /// Four layers get 1, 0.875, 0.75 and 0.625, so the share stays above a half.
    /// </summary>
    float Share(int layer) => 1 - layer / (2f * numLayers);

    /// <summary>
    /// Alpha replaces the layer colour's own, and a layer without a colour is white. Each shell is
    /// 0.01 larger than the one before, which keeps them apart.
    /// </summary>
    void Paint(int layer, float alpha, float shine, float spread) =>
        impacts[layer]
            .shieldRenderer.SharedMaterial!.Set(
                "_Color",
                (layer < layerColors.Count ? layerColors[layer] : Color.White).WithAlpha(alpha)
            )
            .Set("_Radius", new Vector4(1 + 0.01f * layer, dotRadius, shine, 0))
            .Set("_HitPoint", new Vector4(hitPoint, spread));

    void BuildLayers()
    {
        foreach (var impact in impacts)
            impact.shieldObject.Destroy();
        impacts.Clear();
        for (int i = 0; i < numLayers; i++)
        {
            var shell = shieldPrefab.Instantiate(Node);
            var renderer = shell.GetBelow<DrawnMesh>()!;
            renderer.Enabled = true;
            // Each shell needs its own copy, as Paint writes different values per layer.
            renderer.SharedMaterial = materialPrefab.Clone().Set("_Mult", actualMultiplier);
            impacts.Add(new(shell, renderer));
        }
    }

    void ShowLayers(bool on)
    {
        foreach (var impact in impacts)
            impact.shieldRenderer.Enabled = on;
    }
}
