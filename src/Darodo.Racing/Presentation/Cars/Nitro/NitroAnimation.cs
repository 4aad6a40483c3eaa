/*
 * Steps a flame through the cells of its sheet, one stage after another. OnFrame waits out the
 * current stage's frame time, NextFrame picks a cell by stage, and Show moves the texture to it
 * and restarts the wait. Enabling the component starts again from ignition, so shortFire must be
 * set before that. Once the last stage is over the parent is made inactive, and it has to be
 * activated again for another flame.
 */
namespace Darodo.Racing;

/// <summary>Plays a flame from a 4 x 4 sheet (ignition, flare, burn), then hides its parent.</summary>
public sealed partial class NitroAnimation : Component
{
    /// <summary>
    /// The order matters, as OnFrame moves on by incrementing.
    /// </summary>
    enum Stage
    {
        Ignition,
        Flare,
        Burn,
        Out,
    }

    const int SheetSide = 4;
    const int FirstFlare = 2,
        LastFlare = 6,
        FirstLooped = 8,
        LastLooped = 11;

    /// <summary>Read when a flame is enabled: it then shows each stage for one frame only.</summary>
    public static bool shortFire;

    static float minScale = 1,
        maxScale = 1;

    public int firstFPS;
    public float firstTimeToPlay;
    public int secondFPS;
    public float secondTimeToPlay;
    public int thirdFPS;
    public float thirdTimeToPlay;

    Material sheet = null!;
    Stage state;
    bool brief;
    int currentFrame;
    /// <summary>
    /// Seconds in the current stage, not since ignition.
    /// </summary>
    float timePlayed;
    float timePassedSinceFrameChange;

    (int Fps, float Seconds) Timing =>
        state switch
        {
            Stage.Ignition => (firstFPS, firstTimeToPlay),
            Stage.Flare => (secondFPS, secondTimeToPlay),
            _ => (thirdFPS, thirdTimeToPlay),
        };

    protected override void OnEnabled()
    {
        state = Stage.Ignition;
        // Copied, so that a later change of the static flag leaves a flame already burning alone.
        brief = shortFire;
        timePlayed = 0;
        sheet = Node.Require<Renderer>().SharedMaterial!;
        sheet.TextureScale = new(1f / SheetSide);
        Show(0);
    }

    protected override void OnFrame()
    {
        timePlayed += Clock.Delta;
        timePassedSinceFrameChange += Clock.Delta;
        // A rate of 0 gives an infinite wait, which holds the flame on its cell.
        if (timePassedSinceFrameChange < 1f / Timing.Fps)
            return;
        // Out shares the burn's timing, so the last cell stays up for one more frame time before
        // the flame is hidden.
        if (state == Stage.Out)
        {
            Node.Parent!.Active = false;
            return;
        }
        // Chosen before the stage advances, so the cell shown at a change still belongs to the old
        // stage.
        int frame = NextFrame();
        if (brief || timePlayed >= Timing.Seconds)
        {
            state++;
            timePlayed = 0;
        }
        Show(frame);
    }

    /// <summary>
    /// Ignition swaps cells 0 and 1, and flare picks at random. Burn counts on from the last flare
    /// cell, so after 4 it runs 5, 6, 7 and up to 11 before looping over 8 to 11.
    /// </summary>
    int NextFrame() =>
        state switch
        {
            Stage.Ignition => 1 - currentFrame,
            Stage.Flare => Rng.Int(FirstFlare, LastFlare + 1),
            _ => currentFrame == LastLooped ? FirstLooped : currentFrame + 1,
        };

    void Show(int frame)
    {
        currentFrame = frame;
        timePassedSinceFrameChange = 0;
        // Cells count from the top left but texture offsets from the bottom: cell 6 is column 2,
        // row 1, giving (2, 2) / 4 = (0.5, 0.5).
        sheet.TextureOffset = new Vector2(frame % SheetSide, SheetSide - 1 - frame / SheetSide) / SheetSide;
        Node.LocalScale = new(Rng.Float(minScale, maxScale));
    }
}
