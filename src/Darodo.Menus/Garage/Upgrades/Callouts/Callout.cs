namespace Darodo.Menus;

/// <summary>A dot on a point of the showroom, joined to a text by a straight line and one at 45 degrees.</summary>
public abstract class Callout : Component
{
    protected const float Diagonal = 1.4142135f;

    /// <summary>The slanted line. Both pivot on their left end, and share a parent with the dot and the text.</summary>
    public Sprite line1 = null!;
    public Sprite line2 = null!;
    public Node dot = null!;
    public Label l_points = null!;
    public Sprite s_text_bg = null!;

    protected Node[] Parts => field ??= [line1.Node, line2.Node, dot, l_points.Node];

    WidgetRoot Root => field ??= Node.Root.Require<WidgetRoot>();

    protected static void Turn(Sprite line, float degrees) => line.Node.LocalEuler = new(0, 0, degrees);

    protected void FadeIn()
    {
        foreach (var part in Parts)
            part.Get<AlphaTween>()?.Restart();
    }

    protected void PlaceDot(Vector3 target)
    {
        if (
            Camera.Main is { } camera
            && Root.FromScreen(camera.WorldToScreen(target).AsVector2(), dot.Parent!) is { } place
        )
            dot.LocalPosition = new(place, 0);
    }
}
