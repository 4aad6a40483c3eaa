/*
 * Sets the rim's radius and the tyre's extras in WheelShapes; Road is plain.
 */
namespace Darodo.Content;

enum Tyre
{
    Road,
    LowProfile,
    Whitewall,
    Knobbly,
    Lettered,
}
