namespace Darodo.Racing;

/// <summary>The fog of one atmosphere zone.</summary>
public sealed class EffectsAtmosfericScripting : Component
{
    /// <summary>The fog has one writer: a zone that starts takes over from one that is still blending.</summary>
    static Routine? blend;

    public float _fogValue; // density
    public Color _fogColor;
    public Color skyBoxFogColor;
    public FogMode _fogMode;
    public bool _fogOnOff;
    public Node? _directionalLight;
    public float _delayForConversion = 1; // seconds

    public void StartScript(bool immediate)
    {
        blend?.Stop();
        Lighting.Current.Fog = _fogOnOff;
        if (!_fogOnOff)
            return;
        blend = StartRoutine(Blend(Lighting.Current, immediate ? 0 : _delayForConversion));
        Lighting.Current.FogMode = _fogMode;
    }

    // A finished blend would keep its track in memory.
    protected override void OnDestroyed() => blend = null;

    IEnumerable<Wait> Blend(Lighting air, float seconds)
    {
        float density = air.FogDensity;
        var color = air.FogColor;
        for (float time = 0; time < seconds; time += Clock.Delta)
        {
            air.FogDensity = Maths.Lerp(density, _fogValue, time / seconds);
            air.FogColor = Color.Lerp(color, _fogColor, time / seconds);
            yield return Wait.Frame;
        }
        air.FogDensity = _fogValue;
        air.FogColor = _fogColor;
    }
}
