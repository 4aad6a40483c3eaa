/*
 * Runs a repeating wave of light along a row of arrows. OnStart makes the arrows at the lowest
 * alpha; OnFrame fades each one up or down by its fadingIn flag, and a timer sets the flag of the
 * next arrow.
 */
namespace Darodo.Racing;

/// <summary>A row of arrows that light up one after another.</summary>
public sealed class LoadingArrows : Component
{
    const float ArrowSpacing = 30;

    public Template arrowPrefab = null!;
    public Node arrowsContainer = null!;
    public int nArrows = 6;
    public int nArrowsToWait = 1; // empty steps after the last arrow
    public float timeToChange = 0.3f; // seconds
    public float fadingCoef = 0.6f; // alpha a second
    public float minAlphaValue = 0.15f;
    public float fadeInCoef = 3.4f; // times as fast as fading out

    Sprite[] vArrows = [];
    bool[] fadingIn = [];
    int nActiveArrow;
    float timer;

    protected override void OnStart()
    {
        vArrows = [.. Enumerable.Range(0, nArrows).Select(MakeArrow)];
        fadingIn = new bool[nArrows];
        timer = timeToChange;
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < vArrows.Length; i++)
        {
            // Rising goes at 0.6 * 3.4 = 2.04 alpha a second, so an arrow needs about 0.42 s from
            // 0.15 to 1, and about 1.42 s back.
            float change = fadingCoef * Clock.Delta * (fadingIn[i] ? fadeInCoef : -1);
            vArrows[i].Alpha = Maths.Clamp(vArrows[i].Alpha + change, minAlphaValue, 1);
            // Full alpha ends the rise, and from the next frame the arrow fades.
            fadingIn[i] &= vArrows[i].Alpha < 1;
        }
        timer -= Clock.Delta;
        if (timer > 0)
            return;
        if (nActiveArrow < fadingIn.Length)
            fadingIn[nActiveArrow] = true;
        timer = timeToChange;
        // The index runs on through the empty steps: six arrows and one wait give 7 steps, about
        // 2.1 s a round.
        nActiveArrow = nActiveArrow + 1 < nArrows + nArrowsToWait ? nActiveArrow + 1 : 0;
    }

    Sprite MakeArrow(int index)
    {
        var node = arrowPrefab.Instantiate(arrowsContainer);
        node.LocalPosition = new(ArrowSpacing * index, 0, 0);
        node.LocalScale = Vector3.One;
        var arrow = node.Require<Sprite>();
        arrow.Alpha = minAlphaValue;
        return arrow;
    }
}
