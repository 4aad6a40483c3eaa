/*
 * Compares the camera's range with a fixed limit whenever a check is due and draws either the
 * sprite or the parent's renderer, switching lookAtObject together with the sprite.
 */
namespace Darodo.Developer;

/// <summary>Swaps a prop for the sprite below it beyond a fixed distance.</summary>
public sealed class controlSpriteFar : DistanceOptimiser
{
    const float SpriteDistance = 450;

    protected override void OnStart() => activeObjectOnScene(false);

    protected override void OnFrame()
    {
        if (!IsDue())
            return;
        // Here only the sprite is put away; the parent's renderer keeps its state.
        if (Depth < 0)
        {
            SwitchTo(false);
            return;
        }
        bool isFar = RangeOf(Node.PointToWorld(Node.LocalPosition)) > SpriteDistance;
        SwitchTo(isFar);
        Node.Parent!.Get<Renderer>()?.Enabled = !isFar;
    }

    protected override void Show(bool shown)
    {
        base.Show(shown);
        Node.Get<lookAtObject>()?.Enabled = shown;
    }
}
