/*
 * Tests a value by the rule that the condition character picks; a character that fits no rule
 * fails the test.
 */
namespace Darodo.Game;

public sealed partial class Condition<T>
{
    public bool CheckIfValueSatisfiesCondition(T valueToCheck)
    {
        int order = valueToCheck.CompareTo(value);
        // A bool passes only under 'd', or under 'b' when equal; '=' fails it. For other types 'b'
        // fails.
        if (valueToCheck is bool)
            return condition == 'd' || (condition == 'b' && order == 0);

        // Both ends count as inside: with 2 to 5, the value 5 passes 'i' and fails 'o'.
        bool inside = valueToCheck.CompareTo(min) >= 0 && valueToCheck.CompareTo(max) <= 0;
        return condition switch
        {
            'd' => true,
            '<' => order < 0,
            '=' => order == 0,
            '>' => order > 0,
            'i' => inside,
            'o' => !inside,
            _ => false,
        };
    }
}
