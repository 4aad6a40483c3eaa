/*
 * Blends the light values of one material, in place, towards those of a LightController. The
 * constructor looks up the values the shader offers and records the material's own light, which
 * has to happen before the first blend overwrites it. ModifyMaterial then moves part of the way on
 * each call, SetMaterialParams goes the whole way, and ModifyAIMaterial picks between the given
 * light and the recorded one by distance. Since Blend starts from what the material holds now, the
 * result of a partial step depends on the calls before it.
 */
namespace Darodo.Racing;

/// <summary>Drives the light values of one car material.</summary>
public sealed partial class MaterialModifier
{
    /// <summary>Squared distances from the player: within the first a car shares the player's light, beyond the second it keeps its own.</summary>
    public const float R1 = 1000,
        R2 = 5000;

    /// <summary>
    /// At this rate the phase makes a full turn in about 209 metres (6.283 / 0.03).
    /// </summary>
    const float PhasePerMetre = 0.03f;

    // None where the material's shader has no use for the value.
    readonly MaterialValue? diffuseIntensity,
        diffuseColor,
        ambientColor,
        specularColor,
        specularStrength,
        lightDirection,
        fresnelColor,
        heading,
        travelled,
        skinMultiplier;
    readonly LightController initLight;
    readonly float initSkin;
    bool hasSkinMult;
    float travelDist;

    public MaterialModifier(Material material)
    {
        diffuseIntensity = material.Find("_DiffuseInt");
        diffuseColor = material.Find("_DiffuseColor");
        ambientColor = material.Find("_AmbientColor");
        specularColor = material.Find("_SpecularColor");
        specularStrength = material.Find("_SpecularStrength");
        lightDirection = material.Find("_lightDir");
        fresnelColor = material.Find("_FresnellColor");
        heading = material.Find("_WorldY");
        travelled = material.Find("_TravelDist");
        skinMultiplier = material.Find("_SkinMultiplier");
        hasSkinMult = skinMultiplier != null;
        initSkin = skinMultiplier?.Vector.X ?? 1;
        // The light a distant car goes back to. Its ambient colour is raised to full value, so
        // (0.2, 0.1, 0.1) is kept as (1, 0.5, 0.5).
        initLight = new()
        {
            diffuseIntensity = material.GetFloat("_DiffuseInt"),
            diffuseColor = material.GetColor("_DiffuseColor"),
            ambientColor = AtFullValue(material.GetColor("_AmbientColor"), saturationFactor: 1),
            lightDir = material.GetVector("_lightDir").AsVector3(),
            specularColor = material.GetColor("_SpecularColor"),
            specularStrength = material.GetFloat("_SpecularStrength"),
        };
    }

    /// <summary>
    /// The share is taken per call and not scaled by frame time: at 0.1 a value going from 0 to 1
    /// reads 0.1, then 0.19. Call it at most once a frame, because each call also adds a frame's
    /// travel to the phase.
    /// </summary>
    public void ModifyMaterial(LightController light, float dumping, bool modifyLightDir)
    {
        Blend(light, Maths.Saturate(dumping), modifyLightDir);
        // Has to follow Blend, as it reads the ambient colour just written. A factor of 3 triples
        // each channel's distance from white: (1, 0.9, 0.8) becomes (1, 0.7, 0.4). Without an
        // ambient value the zero vector stands in and gives white.
        fresnelColor?.Vector = AtFullValue(
                Color.FromVector(ambientColor?.Vector ?? default),
                saturationFactor: 3
            )
            .ToVector();
        // Heading is skipped too when the shader lacks the travel value. An empty car list, or no
        // scene manager, ends the method here.
        if (travelled == null || SceneManager.Instance?.cars is not [var player, ..])
            return;
        float speed = player.Node.Get<RigidBody>()?.Velocity.Length() ?? 0;
        // Wrapped at a full turn so that the phase stays bounded however long the race.
        travelDist = Maths.Wrap(travelDist + speed * Clock.Delta * PhasePerMetre, MathF.Tau);
        heading?.Vector = new(player.Node.Euler.Y);
        travelled.Vector = new(travelDist);
    }

    /// <summary>
    /// A share of 1 overwrites the old values, so earlier blends leave no trace. The fresnel
    /// colour, heading and travel are left as they were.
    /// </summary>
    public void SetMaterialParams(LightController light, bool setLightDir) => Blend(light, 1, setLightDir);

    /// <param name="radius">The squared distance from the player.</param>
    public void ModifyAIMaterial(LightController light, float radius, float dumping)
    {
        if (radius < R1)
            ModifyMaterial(light, dumping, modifyLightDir: true);
        else if (radius >= R2)
            SetMaterialParams(initLight, setLightDir: false);
        else
        {
            // Both steps are needed: the full copy resets the material, so the blend that follows
            // depends on distance alone and does not pile up from frame to frame. At 3000 the
            // share is 2000 / 4000.01, about half of each light. The direction stays the given
            // light's, as the second step leaves it out.
            SetMaterialParams(light, setLightDir: true);
            ModifyMaterial(initLight, (radius - R1) / (R2 - R1 + 0.01f), modifyLightDir: false);
        }
    }

    /// <summary>
    /// Can only clear the flag; passing true later does not set it again.
    /// </summary>
    public void DynamicBrightness(bool allowed) => hasSkinMult &= allowed;

    void Blend(LightController light, float share, bool withDirection)
    {
        Move(diffuseIntensity, new(light.diffuseIntensity), share);
        Move(diffuseColor, light.diffuseColor.ToVector(), share);
        Move(ambientColor, light.ambientColor.ToVector(), share);
        Move(specularColor, light.specularColor.ToVector(), share);
        Move(specularStrength, new(light.specularStrength), share);
        if (withDirection)
            Move(lightDirection, new(light.lightDir, 0), share);
    }

    /// <summary>
    /// A value the shader lacks is null and is skipped.
    /// </summary>
    static void Move(MaterialValue? value, Vector4 target, float share) =>
        value?.Vector = Vector4.Lerp(value.Vector, target, share);

    /// <summary>The same hue at full brightness. A saturation pushed past 1 gives negative channels.</summary>
    static Color AtFullValue(Color color, float saturationFactor)
    {
        // The largest channel is the divisor. Black has none to scale by, so it comes back as
        // opaque or plain white instead of dividing by zero.
        float value = MathF.Max(color.R, MathF.Max(color.G, color.B));
        return value > 0
            ? (Color.White - (Color.White - color / value) * saturationFactor).WithAlpha(color.A)
            : Color.White;
    }
}
