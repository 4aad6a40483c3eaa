/*
 * Fills the paint's fields from a material, the reverse of ReadComponents.
 */
namespace Darodo.Racing;

public sealed partial class CustomizationUnit
{
    /// <summary>Takes this paint's values from a material.</summary>
    public void CopyComponents(Material? material)
    {
        if (material is null)
            return;
        // Each field is its own fallback, so a value that the shader lacks keeps what the paint
        // had before.
        skinMultiplier = material.DeclaredOr("_SkinMultiplier", skinMultiplier);
        skinColor = material.DeclaredOr("_SkinColor", skinColor);
        specularStrength = material.DeclaredOr("_SpecularStrength", specularStrength);
        specularColor = material.DeclaredOr("_SpecularColor", specularColor);
        fresnellFactor = material.DeclaredOr("_FresnellFactor", fresnellFactor);
        fresnellColor = material.DeclaredOr("_FresnellColor", fresnellColor);
        spec_Factor = material.DeclaredOr("_Spec_Factor", spec_Factor);
        spec_Color = material.DeclaredOr("_Spec_Color", spec_Color);
        spec_Gloss = material.DeclaredOr("_Spec_Gloss", spec_Gloss);
        // A texture has no DeclaredOr here, so the check is made by hand to the same effect.
        if (material.Has(Reflection))
            reflectCubemap = material.GetTexture(Reflection);
    }
}
