/*
 * Makes this popup the shared instance of its panel class.
 */
namespace Darodo.Menus;

public sealed partial class CarRequiredPopup
{
    public void Init() => instance = this;
}
