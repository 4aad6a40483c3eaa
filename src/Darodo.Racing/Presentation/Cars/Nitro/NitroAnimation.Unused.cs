/*
 * Sets the range of random flame sizes, shared by all flames because it is static.
 */
namespace Darodo.Racing;

public sealed partial class NitroAnimation
{
    public static void SetScale(float min, float max) => (minScale, maxScale) = (min, max);
}
