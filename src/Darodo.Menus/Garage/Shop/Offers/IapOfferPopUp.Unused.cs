/*
 * Registers this popup as the shared instance of its panel type.
 */
namespace Darodo.Menus;

public sealed partial class IapOfferPopUp
{
    public void Init() => instance = this;
}
