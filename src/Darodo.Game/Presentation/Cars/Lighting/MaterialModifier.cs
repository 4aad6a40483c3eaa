/*
 * Moves a car material's light properties towards a given light, a share of the way at each call.
 * The constructor records the material's own light and skin brightness, so it has to run before
 * anything else changes them. ModifyAIMaterial picks between the given light and the recorded one
 * by distance, and works through ModifyMaterial and SetMaterialParams. Both end in Blend and Move,
 * which pass over properties that the material lacks.
 */
namespace Darodo.Game;

/// <summary>Drives the light values of one car material.</summary>
public sealed class MaterialModifier
{
    /// <summary>Squared distances from the player: within the first a car shares the player's light, beyond the second it keeps its own.</summary>
    public const float R1 = 1000,
        R2 = 5000;

    /// <summary>
    /// At 0.03 a metre, the phase comes full circle about every 209 metres.
    /// </summary>
    const float PhasePerMetre = 0.03f;

    readonly Material material;
    readonly LightController initLight;
    readonly float initSkin;
    bool hasSkinMult;
    float travelDist;

    public MaterialModifier(Material material)
    {
        this.material = material;
        hasSkinMult = material.Has("_SkinMultiplier");
        initSkin = material.DeclaredOr("_SkinMultiplier", 1);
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

    public void ModifyMaterial(LightController light, float dumping, bool modifyLightDir)
    {
        Blend(light, Maths.Saturate(dumping), modifyLightDir);
        // Has to follow Blend, since it is derived from the ambient colour that Blend has just
        // moved.
        material.SetIfDeclared(
            "_FresnellColor",
            AtFullValue(material.GetColor("_AmbientColor"), saturationFactor: 3)
        );
        if (!material.Has("_TravelDist") || SceneManager.Instance?.cars is not [var player, ..])
            return;
        var speed = player.Node.Get<RigidBody>()?.Velocity.Length() ?? 0;
        // Wrapping at a full turn keeps the number small, so a long drive does not cost it
        // precision.
        travelDist = Maths.Wrap(travelDist + speed * Clock.Delta * PhasePerMetre, MathF.Tau);
        material.Set("_WorldY", player.Node.Euler.Y).Set("_TravelDist", travelDist);
    }

    /// <summary>
    /// A share of 1 puts the light on at once, with no easing; the Fresnel colour and travel
    /// distance are left alone.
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
            // The given light is put on in full first, so that each call blends from the same
            // start instead of creeping further towards initLight. At a squared distance of 3000
            // the share is 2000 / 4000.01, about half of each light. The direction stays that of
            // the given light, and dumping plays no part in this band.
            SetMaterialParams(light, setLightDir: true);
            ModifyMaterial(initLight, (radius - R1) / (R2 - R1 + 0.01f), modifyLightDir: false);
        }
    }

    /// <summary>
    /// Once switched off it stays off: a later true neither restores it nor enables it on a
    /// material without the property.
    /// </summary>
    public void DynamicBrightness(bool allowed) => hasSkinMult &= allowed;

    /// <summary>
    /// The target counts from initSkin and not from the present value, so repeated calls do not add
    /// up. From 1, with 0.5 additional and a dump of 0.2, the steps are 1.1, 1.18 and on towards
    /// 1.5.
    /// </summary>
    public void SetSkinBrightness(float additional, float dump)
    {
        if (hasSkinMult)
            Move("_SkinMultiplier", new(initSkin + additional), Maths.Saturate(dump));
    }

    void Blend(LightController light, float share, bool withDirection)
    {
        Move("_DiffuseInt", new(light.diffuseIntensity), share);
        Move("_DiffuseColor", light.diffuseColor.ToVector(), share);
        Move("_AmbientColor", light.ambientColor.ToVector(), share);
        Move("_SpecularColor", light.specularColor.ToVector(), share);
        Move("_SpecularStrength", new(light.specularStrength), share);
        if (withDirection)
            Move("_lightDir", new(light.lightDir, 0), share);
    }

    /// <summary>
    /// Numbers, colours and directions all travel as a Vector4, so one blend serves them; share 0
    /// keeps the old value and 1 replaces it.
    /// </summary>
    void Move(string name, Vector4 target, float share)
    {
        if (material.Has(name))
            material.Set(name, Vector4.Lerp(material.GetVector(name), target, share));
    }

    /// <summary>The same hue at full brightness. A saturation pushed past 1 gives negative channels.</summary>
    static Color AtFullValue(Color color, float saturationFactor)
    {
        // Dividing by the largest channel brings it to 1: (0.2, 0.4, 0.1) becomes (0.5, 1, 0.25)
        // at factor 1, and (-0.5, 1, -1.25) at factor 3. Black has no hue and would divide by
        // zero, so it gives white.
        var value = MathF.Max(color.R, MathF.Max(color.G, color.B));
        return value > 0
            ? (Color.White - (Color.White - color / value) * saturationFactor).WithAlpha(color.A)
            : Color.White;
    }
}
