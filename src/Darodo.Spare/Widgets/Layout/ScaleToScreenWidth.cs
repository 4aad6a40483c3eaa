namespace Darodo.Spare;

/// <summary>Enlarges its node when the screen is wider than it was designed for.</summary>
public sealed class ScaleToScreenWidth : Component
{
    public float designWidth = 2732;

    protected override void OnEnabled() => Fit();

    protected override void OnFrame() => Fit();

    void Fit()
    {
        if (designWidth <= 0)
            return;
        float screenWidth = Node.GetAbove<WidgetRoot>() is null ? Screen.Width : WidgetRoot.VirtualWidth;
        float scale = MathF.Max(screenWidth / designWidth, 1);
        if (!Maths.Near(scale, Node.LocalScale.X) || !Maths.Near(scale, Node.LocalScale.Y))
            Node.LocalScale = new(scale, scale, 1);
    }
}
