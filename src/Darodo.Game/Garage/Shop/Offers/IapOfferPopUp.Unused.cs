/*
 * Init stores this popup in instance, so the latest caller wins.
 */
namespace Darodo.Game;

public sealed partial class IapOfferPopUp
{
    public void Init() => instance = this;
}
