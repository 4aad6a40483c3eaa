/*
 * Names the factor from radians to degrees; ClearList does nothing.
 */
namespace Darodo.Racing;

public static partial class MyTools
{
    public const float rad2deg = Maths.RadiansToDegrees;

    public static void ClearList() { }
}
