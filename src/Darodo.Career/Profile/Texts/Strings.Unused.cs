/*
 * Names a car class in capitals; numbers outside 0 to 2 count as 1.
 */
namespace Darodo.Career;

public sealed partial class Strings
{
    static readonly string[] ClassKeys = ["fast", "ballanced", "heavy"];

    public string get_car_classname(int carClass) =>
        get_u(ClassKeys.ElementAtOrDefault(carClass) ?? "ballanced");
}
