/*
 * Selects the pattern that WheelShapes draws between hub and rim; Blade takes its default arm.
 */
namespace Darodo.Content;

enum Spoke
{
    Straight,
    Split,
    Forked,
    Woven,
    Swept,
    Wire,
    Dish,
    Blade,
}
