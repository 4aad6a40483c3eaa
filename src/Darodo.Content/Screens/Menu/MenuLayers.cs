namespace Darodo.Content;

/// <summary>The panel depths of what lies over the screens, which are at 0. Popups are at <see cref="Theme.PopupDepth"/>.</summary>
public static class MenuLayers
{
    public const int TopBar = 50;
    public const int Tutorial = 200;
    public const int Story = 300;
    public const int Curator = 400;
    public const int Connection = 500;
    public const int Fade = 900;
}
