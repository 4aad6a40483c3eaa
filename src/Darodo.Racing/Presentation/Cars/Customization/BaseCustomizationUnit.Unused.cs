/*
 * Returns the preset material or its skin colour, with black when the material or the value is
 * missing.
 */
namespace Darodo.Racing;

public partial class BaseCustomizationUnit
{
    public virtual Color GetSkinColor() =>
        presetMaterial?.Has("_SkinColor") == true ? presetMaterial.GetColor("_SkinColor") : Color.Black;

    public virtual Material? GetMaterial() => presetMaterial;
}
