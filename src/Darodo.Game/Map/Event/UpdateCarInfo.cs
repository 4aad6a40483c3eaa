namespace Darodo.Game;

/// <summary>A driver's portrait, story and car.</summary>
public sealed partial class UpdateCarInfo : Component
{
    public Sprite s_avatar = null!;
    public Label l_name = null!;
    public Label l_description = null!;

    /// <summary>By base car.</summary>
    public Node[] vIcons = [];

    public static event Action? screenActivated;
}
