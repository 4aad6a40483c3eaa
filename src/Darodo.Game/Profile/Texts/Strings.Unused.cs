/*
 * Turns a car class number into its text by using it as an index into ClassKeys; a number outside
 * the list falls back to the key "ballanced".
 */
namespace Darodo.Game;

public sealed partial class Strings
{
    public string get_car_classname(int carClass) =>
        get_u(ClassKeys.ElementAtOrDefault(carClass) ?? "ballanced");
}
