namespace Darodo.Developer;

/// <summary>Rocks its node about z from the moment "Fire1" is released.</summary>
public sealed class AnimationTest : Component
{
    public float rotAnglStart;
    public float rotAnglEnd = 10;
    public float[] keyFrameTime = [0, 0.5f, 1];

    protected override void OnFrame()
    {
        if (!NamedInput.ButtonReleased("Fire1"))
            return;
        var clips = Node.GetOrAdd<ClipPlayer>();
        clips.Add(Wobble.Between(new(0, 0, rotAnglStart), new(0, 0, rotAnglEnd), keyFrameTime), "test");
        clips.Play("test");
    }
}
