/*
 * Carries a paint's look between its own fields and a material's shader properties. ReadComponents
 * writes the fields to the material, while CopyComponents goes the other way and fills the fields
 * from it. Both use the same property names, so a value added to one has to be added to the other
 * to survive the round trip. A null material leaves everything as it was.
 */
namespace Darodo.Game;

/// <summary>One paint on offer, kept as separate shader values.</summary>
public sealed class CustomizationUnit : BaseCustomizationUnit
{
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
    /// <summary>
    /// Null means the paint has no reflection of its own, and the material then keeps the one it
    /// has.
    /// </summary>
    public Texture? reflectCubemap;

    /// <summary>
    /// Despite the name, the material is what gets changed here; the fields are only read.
    /// </summary>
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
        // The cubemap needs its own test because it may be null, which the plain values above
        // cannot be.
        if (reflectCubemap != null && material.Has(Reflection))
            material.Set(Reflection, reflectCubemap);
    }

    public override Color GetSkinColor() => skinColor;

    /// <summary>Takes this paint's values from a material.</summary>
    public void CopyComponents(Material? material)
    {
        if (material is null)
            return;
        // Each field is its own fallback, so a property that the shader does not declare leaves
        // the paint's earlier value standing.
        skinMultiplier = material.DeclaredOr("_SkinMultiplier", skinMultiplier);
        skinColor = material.DeclaredOr("_SkinColor", skinColor);
        specularStrength = material.DeclaredOr("_SpecularStrength", specularStrength);
        specularColor = material.DeclaredOr("_SpecularColor", specularColor);
        fresnellFactor = material.DeclaredOr("_FresnellFactor", fresnellFactor);
        fresnellColor = material.DeclaredOr("_FresnellColor", fresnellColor);
        spec_Factor = material.DeclaredOr("_Spec_Factor", spec_Factor);
        spec_Color = material.DeclaredOr("_Spec_Color", spec_Color);
        spec_Gloss = material.DeclaredOr("_Spec_Gloss", spec_Gloss);
        if (material.Has(Reflection))
            reflectCubemap = material.GetTexture(Reflection);
    }
}
