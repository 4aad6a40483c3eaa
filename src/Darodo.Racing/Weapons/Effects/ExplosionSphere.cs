/*
 * Plays a blast by running a clip and fading a material by the clip's time. PlayFX switches on the
 * renderers, the clip player and this component; OnFrame then follows the clip and calls StopFX
 * when it ends, which switches them off until the next PlayFX.
 */
namespace Darodo.Racing;

/// <summary>A blast that can be played again and again: a clip swells the sphere, which fades at the clip's end.</summary>
public sealed class ExplosionSphere : Component
{
    public const string _animName = "necro";
    const float _fadeStart = 0.8f; // seconds into the clip; it is gone at 1

    List<Renderer> renderers = [];
    ClipPlayer _anim = null!;
    Material? _material;
    ParticleEmitter? pSystem;

    public void PlayFX(float timeScale)
    {
        Switch(true);
        Fade(0);
        _anim.Stop();
        _anim[_animName].Speed = timeScale;
        _anim.Play(_animName);
        pSystem?.Play();
    }

    public void StopFX()
    {
        Switch(false);
        pSystem?.Stop();
    }

    public void EnableRenderers(bool enabled)
    {
        foreach (var renderer in renderers)
            renderer.Enabled = enabled;
    }

    protected override void OnCreated()
    {
        _anim = Node.Require<ClipPlayer>();
        _material = Node.GetBelow<DrawnMesh>()?.SharedMaterial;
        renderers = Node.GetAllBelow<Renderer>();
        pSystem = Node.GetBelow<ParticleEmitter>();
        // Starts hidden and disabled, so that OnFrame does not run before the first PlayFX.
        StopFX();
    }

    protected override void OnFrame()
    {
        if (_anim.IsPlaying)
            Fade(_anim[_animName].Time);
        else
            StopFX();
    }

    /// <summary>
    /// Works on clip time, not on seconds since PlayFX: at 0.9 the alpha is 0.5, whatever the
    /// timeScale.
    /// </summary>
    void Fade(float clipTime) =>
        _material?.Color = _material.Color.WithAlpha(1 - Maths.Unlerp(_fadeStart, 1, clipTime));

    void Switch(bool on)
    {
        EnableRenderers(on);
        Enabled = _anim.Enabled = on;
    }
}
