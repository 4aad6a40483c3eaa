/*
 * Moves an alpha back and forth between two limits and writes it to the sprite with a white tint.
 * OnStart turns blinking on; after that each frame lets Pulse move the alpha, then applies it.
 * With bBlinking off, the sprite holds the last alpha.
 */
namespace Darodo.Menus;

/// <summary>Lets the sprite beside it swell and fade between two alphas.</summary>
public sealed class BacklightBlinker : Component
{
    public float nFadeInDuration = 1;
    public float nFadeOutDuration = 1;
    public float minValue;
    public float maxValue = 1;
    public bool bBlinking;

    float nAlpha;
    float targetAlpha;

    Sprite uiWidget => field ??= Node.Require<Sprite>();

    public void Init() => targetAlpha = minValue;

    protected override void OnStart()
    {
        bBlinking = true;
        Init();
    }

    protected override void OnFrame()
    {
        if (bBlinking)
            Pulse((maxValue - minValue) * Clock.Delta);
        uiWidget.Color = Color.White with { A = nAlpha };
    }

    /// <summary>
    /// The change covers the whole range in one second, so dividing by a duration makes a swing
    /// last that long: from 1 to 0.2 over 2 seconds, a frame of 0.5 s gives 0.4 / 2 = 0.2. Clamping
    /// lands exactly on the limit, which the equality tests need to turn round. A limit altered
    /// meanwhile matches neither test, and Init aims at the minimum again.
    /// </summary>
    void Pulse(float change)
    {
        if (targetAlpha == minValue)
        {
            nAlpha = MathF.Max(nAlpha - change / nFadeOutDuration, minValue);
            targetAlpha = nAlpha > minValue ? minValue : maxValue;
        }
        else if (targetAlpha == maxValue)
        {
            nAlpha = MathF.Min(nAlpha + change / nFadeInDuration, maxValue);
            targetAlpha = nAlpha < maxValue ? maxValue : minValue;
        }
        else
            Init();
    }
}
