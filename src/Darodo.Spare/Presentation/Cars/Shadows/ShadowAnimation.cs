/*
 * Offsets the player car's shadow projector in the car's plane, by the sun's forward Z and the
 * car's heading. OnStart removes the node when shadows are off or the parent is not on the player
 * layer.
 */
namespace Darodo.Spare;

/// <summary>Slides the player car's projected shadow about as the car turns under the sun.</summary>
public sealed class ShadowAnimation : Component
{
    /// <summary>
    /// At 0.75, OnStart widens the projector's view by 1 + 0.25 / 2 = 1.125.
    /// </summary>
    public float _rangeVariable = 0.75f;

    Node? sunObject;

    protected override void OnStart()
    {
        sunObject = Find.Tagged("Sun");
        if (GlobalClass.Instance.getShadows() == 0 || Node.Parent?.Layer != Layers.Player)
            Node.Destroy();
        else
            Node.Require<Projector>().FieldOfView *= 1 + (1 - _rangeVariable) / 2;
    }

    protected override void OnFrame()
    {
        if (!sunObject.IsAlive() || Node.Parent is not { } car)
            return;
        float reach = sunObject.Forward.Z * _rangeVariable;
        Node.LocalPosition = Node.LocalPosition with { X = -car.Forward.X * reach, Z = car.Forward.Z * reach };
    }
}
