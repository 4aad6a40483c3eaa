/*
 * Stores this popup in instance, replacing whatever was held there before.
 */
namespace Darodo.Game;

public sealed partial class CarRequiredPopup
{
    public void Init() => instance = this;
}
