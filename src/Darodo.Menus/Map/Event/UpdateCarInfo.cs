namespace Darodo.Menus;

/// <summary>A driver's portrait, story and car.</summary>
public sealed partial class UpdateCarInfo : Component
{
    public static event Action? screenActivated;
}
