/*
 * Passes Move the initial skin multiplier plus additional, with dump limited to 0 to 1.
 */
namespace Darodo.Racing;

public sealed partial class MaterialModifier
{
    public void SetSkinBrightness(float additional, float dump)
    {
        if (hasSkinMult)
            Move(skinMultiplier, new(initSkin + additional), Maths.Saturate(dump));
    }
}
