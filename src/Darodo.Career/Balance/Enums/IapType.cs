namespace Darodo.Career;

/// <summary>The kinds of store product.</summary>
public enum IapType
{
    Pack,
    Offer,
    Subscription,
}
