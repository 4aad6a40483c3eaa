namespace Darodo.Game;

/// <summary>A test of one value.</summary>
public sealed partial class Condition<T>
    where T : struct, IComparable<T>
{
    public T min;
    public T max;
    public T value;

    /// <summary>'d' any value; '&lt;', '=', '&gt;' and 'b' against the value; 'i' inside and 'o' outside the range.</summary>
    public char condition = 'd';
}
