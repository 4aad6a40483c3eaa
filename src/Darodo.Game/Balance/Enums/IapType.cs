namespace Darodo.Game;

/// <summary>The kinds of store product.</summary>
public enum IapType
{
    Pack,
    Offer,
    Subscription,
}
