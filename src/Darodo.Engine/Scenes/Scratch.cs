namespace Darodo.Engine;

/// <summary>Lends lists to code that may be re-entered and must not allocate. For the main thread only.</summary>
static class Scratch<T>
{
    static readonly Stack<List<T>> Free = [];

    public static List<T> Rent() => Free.TryPop(out var list) ? list : [];

    public static void Return(List<T> list)
    {
        list.Clear();
        Free.Push(list);
    }
}
