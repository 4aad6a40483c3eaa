namespace Darodo.Engine;

/// <summary>Lights what uses a lit shader. A camera takes the brightest sun and the four nearest lamps in view.</summary>
public sealed class Light : Component
{
    public LightKind Kind { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>Where a lamp's light has faded to nothing, in metres.</summary>
    public float Range { get; set; } = 10;

    /// <summary>A spot's whole cone, in degrees.</summary>
    public float SpotAngle { get; set; } = 60;

    /// <summary>The renderer draws no shadows of its own; those that a scene paints may follow this.</summary>
    public bool CastsShadows { get; set; } = true;

    protected override void OnEnabled() => RenderWorld.Current.Lights.Add(this);

    protected override void OnDisabled() => RenderWorld.Current.Lights.Remove(this);
}
