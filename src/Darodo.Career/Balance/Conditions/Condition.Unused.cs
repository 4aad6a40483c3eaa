namespace Darodo.Career;

/// <summary>A test of one value.</summary>
public sealed class Condition<T>
    where T : struct, IComparable<T>
{
    public T min;
    public T max;
    public T value;

    /// <summary>'d' any value; '&lt;', '=', '&gt;' and 'b' against the value; 'i' inside and 'o' outside the range.</summary>
    public char condition = 'd';

    public bool CheckIfValueSatisfiesCondition(T valueToCheck)
    {
        int order = valueToCheck.CompareTo(value);
        if (valueToCheck is bool)
            return condition == 'd' || (condition == 'b' && order == 0);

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
