/*
 * Switches the flame, glow and stream nodes of an exhaust. AnimateNitro lights the glow at once
 * and the stream after a delay, AnimateFire gives a brief flame, and StopNitro puts out
 * everything. The length of a flame is handed to NitroAnimation through its static flag.
 */
namespace Darodo.Racing;

/// <summary>Shows a car's exhaust flames: a long burn under nitro, a puff at a gear change.</summary>
public sealed class NitroBurn : Component
{
    public Node Fire = null!;
    public Node Stream = null!;
    public Node Glow = null!;
    public float streamStartDelay; // seconds

    CarNitro? carNitro;

    public void AnimateNitro()
    {
        // Other cars get the glow and the stream without the flame.
        if (Node.Root.Tag == Tags.Player)
            Ignite(briefly: false);
        Glow.Active = true;
        StartRoutine(ShowStream());
    }

    public void AnimateFire()
    {
        // A gear change under nitro must not cut in on the long flame. A car with no CarNitro
        // still puffs.
        if (carNitro?.isNitro != true)
            Ignite(briefly: true);
    }

    public void StopNitro()
    {
        // Cancels a stream still waiting for its delay, which would otherwise appear after the
        // stop.
        StopRoutines();
        Stream.Active = Glow.Active = Fire.Active = false;
    }

    protected override void OnStart() => carNitro = Node.Root.Get<CarNitro>();

    void Ignite(bool briefly)
    {
        // Set first, because NitroAnimation reads it while being enabled.
        NitroAnimation.shortFire = briefly;
        Fire.Active = true;
    }

    IEnumerable<Wait> ShowStream()
    {
        streamStartDelay = MathF.Max(0, streamStartDelay);
        if (streamStartDelay > 0)
            yield return Wait.Seconds(streamStartDelay);
        Stream.Active = true;
    }
}
