/*
 * Floats shield damage as a negative cyan number, if the text exists.
 */
namespace Darodo.Racing;

public sealed partial class HitDisplay
{
    public void ShowDamageShield(float damage) => mText.IfAlive()?.Add(-damage, Color.Cyan);
}
