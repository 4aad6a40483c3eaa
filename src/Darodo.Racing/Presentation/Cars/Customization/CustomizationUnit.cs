/*
 * Writes a paint value by value, so a material keeps everything that the paint does not name. The
 * base class's presetMaterial plays no part in ReadComponents or GetSkinColor here.
 */
namespace Darodo.Racing;

/// <summary>One paint on offer, kept as separate shader values.</summary>
public sealed partial class CustomizationUnit : BaseCustomizationUnit
{
    /// <summary>
    /// Shared by both directions of copying, which must agree on the name.
    /// </summary>
    const string Reflection = "_CubeMapLBlur";

    public float skinMultiplier;
    public Color skinColor;
    public float specularStrength;
    public Color specularColor;
    public float fresnellFactor;
    public Color fresnellColor;
    public float spec_Factor;
    public Color spec_Color;
    public float spec_Gloss;
    public Texture? reflectCubemap;

    public override void ReadComponents(Material? material)
    {
        if (material is null)
            return;
        material.SetIfDeclared("_SkinMultiplier", skinMultiplier);
        material.SetIfDeclared("_SkinColor", skinColor);
        material.SetIfDeclared("_SpecularStrength", specularStrength);
        material.SetIfDeclared("_SpecularColor", specularColor);
        material.SetIfDeclared("_FresnellFactor", fresnellFactor);
        material.SetIfDeclared("_FresnellColor", fresnellColor);
        material.SetIfDeclared("_Spec_Factor", spec_Factor);
        material.SetIfDeclared("_Spec_Color", spec_Color);
        material.SetIfDeclared("_Spec_Gloss", spec_Gloss);
        // Needs both a cubemap in the paint and a slot in the shader; otherwise the material's
        // present reflection stays.
        if (reflectCubemap != null && material.Has(Reflection))
            material.Set(Reflection, reflectCubemap);
    }

    public override Color GetSkinColor() => skinColor;
}
