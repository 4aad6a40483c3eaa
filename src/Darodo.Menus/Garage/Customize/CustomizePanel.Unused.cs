/*
 * Gives other code read access to the part being customized.
 */
namespace Darodo.Menus;

public sealed partial class CustomizePanel
{
    public CustomParts GetCustomizedPart() => partToCustomize;
}
