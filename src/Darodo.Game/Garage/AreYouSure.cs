namespace Darodo.Game;

/// <summary>Confirms a purchase.</summary>
public sealed class AreYouSure : MenuPanel<AreYouSure>
{
    // TODO(shop)
}
