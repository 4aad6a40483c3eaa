/*
 * Places a copy of the prefab under the FloatingTextRoot in OnStart, with a marker that ties it to
 * the target. While enabled, it passes damageHealth events on to that text.
 */
namespace Darodo.Racing;

/// <summary>Shows the damage that the player deals to this car as numbers floating over it.</summary>
public sealed partial class HitDisplay : Component
{
    public Template prefab = null!;
    public Node target = null!;

    FloatingText? mText;

    CarInfo carInfo => field ??= Node.Require<CarInfo>();

    /// <summary>
    /// A hit of 12 is added as -12. Hits before OnStart or after the text is gone are ignored.
    /// </summary>
    public void ShowDamageHealth(float damage) => mText.IfAlive()?.Add(-damage, Color.White);

    protected override void OnEnabled() => carInfo.damageHealth += ShowDamageHealth;

    protected override void OnDisabled() => carInfo.damageHealth -= ShowDamageHealth;

    protected override void OnStart()
    {
        if (Find.First<FloatingTextRoot>() is not { } root)
        {
            Destroy();
            return;
        }
        var copy = prefab.Instantiate(root.Node);
        copy.Add(new WorldMarker { Target = target });
        mText = copy.GetBelow<FloatingText>();
    }
}
