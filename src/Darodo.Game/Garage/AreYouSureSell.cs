namespace Darodo.Game;

/// <summary>Confirms a sale.</summary>
public sealed class AreYouSureSell : MenuPanel<AreYouSureSell>
{
    // TODO(shop)
}
