namespace Darodo.Racing;

/// <summary>A pick-up's flash: a burst along the road and, for the player, a tint over the picture.</summary>
public sealed class ModulePickUpEffect : Component
{
    const string Tint = "_TintColor";
    const float Length = 20;

    public DrawnMesh meshRenderer = null!;
    public float alphaFadeSpeed = 10; // a second
    public float scaleSpeed = 1;
    public float maxScaleFactor = 10;

    Routine? burst;
    Routine? overlay;
    bool exploded = true;
    bool screenOverDone = true;

    /// <summary>Wakes the effect and plays it.</summary>
    public void Flash(ModuleType type, bool isPlayer, Color color, float duration)
    {
        Node.Active = true;
        SetType(type, isPlayer);
        PlayEffect(isPlayer, color, duration);
    }

    public void SetType(ModuleType type, bool isPlayer) =>
        meshRenderer.Material.Set(
            Tint,
            type switch
            {
                ModuleType.Ammo => Color.Hex(0xff666b),
                ModuleType.Health => Color.Hex(0xd1ff66),
                ModuleType.Nitro => Color.Hex(0x66fff8),
                _ => Color.White,
            }
        );

    /// <summary>Must follow <see cref="SetType"/>: the burst fades from the tint that it finds.</summary>
    public void PlayEffect(bool isPlayer, Color color, float duration)
    {
        // The overlay goes first, lest a burst that ends at once put the node to sleep before it.
        if (isPlayer)
            CameraEffect(color, duration);
        exploded = false;
        burst?.Stop();
        burst = StartRoutine(Burst());
    }

    public void CameraEffect(Color color, float duration)
    {
        screenOverDone = false;
        overlay?.Stop();
        overlay = StartRoutine(Overlay(color, duration));
    }

    public void DeactivateMe()
    {
        if (exploded && screenOverDone)
            Node.Active = false;
    }

    protected override void OnCreated()
    {
        Node.LocalScale = new(1, 1, Length);
        meshRenderer.Material.Set(Tint, Color.White.WithAlpha(0));
    }

    IEnumerable<Wait> Burst()
    {
        var tint = meshRenderer.Material.GetColor(Tint);
        for (float scale = 1; tint.A > 0; )
        {
            tint.A -= Clock.Delta * alphaFadeSpeed;
            if (scale < maxScaleFactor)
                scale += Clock.Delta * scaleSpeed;
            meshRenderer.Material.Set(Tint, tint.Clamped());
            Node.LocalScale = new(scale, scale, Length);
            yield return Wait.Seconds(0.01f);
        }
        meshRenderer.Material.Set(Tint, Color.White.WithAlpha(0));
        exploded = true;
        DeactivateMe();
    }

    IEnumerable<Wait> Overlay(Color color, float duration)
    {
        var camFakeOverlay = Camera.Main?.Node.Get<CamFakeOverlay>();
        camFakeOverlay?.StartOverlayEffect(color, duration);
        yield return Wait.Seconds(duration);
        screenOverDone = true;
        camFakeOverlay.IfAlive()?.StopOverlayEffect();
        DeactivateMe();
    }
}
