/*
 * RocknRoll notes the time and shows the ring; OnFrame then sets its size and brightness from the
 * time passed, and hides it once singleWaveTime is over. The ring stays hidden between waves.
 */
namespace Darodo.Racing;

/// <summary>A ring that grows, and brightens and fades on the way.</summary>
public sealed class SoundWaveGenerator : Component
{
    const string Tint = "_TintColor";

    public float singleWaveTime = 0.5f;
    public float maxScale = 1;

    Renderer ring = null!;
    float beginTime;
    bool isActive;

    public void RocknRoll()
    {
        beginTime = Clock.Now;
        ring.Enabled = isActive = true;
        SetScaleColor(0);
    }

    public void SetScaleColor(float currentTime)
    {
        // The remainder makes longer times start over: 0.75 s with a wave of 0.5 s gives 0.25 /
        // 0.5, or half way.
        float progress = currentTime % singleWaveTime / singleWaveTime;
        Node.LocalScale = new(maxScale * progress);
        // The argument runs from 0 to 2 over one wave, so the ring is brightest half way.
        SetColor(Maths.Bounce(2 * progress, 1));
    }

    public void SetColor(float i) =>
        ring.Material.Set(Tint, new Color(i, i, i, ring.Material.GetColor(Tint).A));

    protected override void OnCreated() => (ring = Node.Require<Renderer>()).Enabled = false;

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        if (Clock.Now - beginTime < singleWaveTime)
            SetScaleColor(Clock.Now - beginTime);
        else
            ring.Enabled = isActive = false;
    }
}
