/*
 * Tells callers which part partToCustomize currently holds.
 */
namespace Darodo.Game;

public sealed partial class CustomizePanel
{
    public CustomParts GetCustomizedPart() => partToCustomize;
}
