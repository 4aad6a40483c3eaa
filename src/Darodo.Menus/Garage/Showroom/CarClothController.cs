/*
 * Fades the sheet by raising its material's transparency a little each frame, then disables the
 * renderer. The starting value is read once in OnCreated, and showing the sheet restores it after
 * an earlier fade.
 */
namespace Darodo.Menus;

/// <summary>The dust sheet that fades off a car when its blueprints are complete.</summary>
public sealed class CarClothController : Component
{
    const string Transparency = "_Transparency";

    public float fadeTime = 2;

    Renderer clothRender = null!;
    float initTransparency;
    float timer;
    bool canFade;

    public void SetActive(bool shown)
    {
        clothRender.Enabled = shown;
        if (shown)
            SetTransparency(initTransparency);
    }

    public void SetTransparency(float value) =>
        clothRender.SharedMaterial?.SetIfDeclared(Transparency, Maths.Saturate(value));

    public void FadeCloth(float time)
    {
        // The lower bound also keeps OnFrame from dividing by zero.
        fadeTime = Maths.Clamp(time, 0.1f, 10);
        timer = Clock.Now;
        canFade = true;
        SetActive(true);
    }

    protected override void OnCreated()
    {
        clothRender = Node.GetBelow<Renderer>()!;
        initTransparency = clothRender.SharedMaterial?.DeclaredOr(Transparency, 0f) ?? 0;
    }

    protected override void OnFrame()
    {
        if (!canFade)
            return;
        canFade = Clock.Now < timer + fadeTime;
        // Adds up to 1 to the starting value: from 0.2 over 2 s it is 0.7 after one second, and
        // SetTransparency holds it at 1 from 1.6 s on.
        if (canFade)
            SetTransparency(initTransparency + (Clock.Now - timer) / fadeTime);
        else
            SetActive(false);
    }
}
