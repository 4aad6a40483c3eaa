namespace Darodo.Engine;

/// <summary>A list of actions that may be changed while it runs. A run calls those that were listed when it began.</summary>
public sealed class Callbacks : IEnumerable<Action>
{
    Action[] actions = [];

    public int Count => actions.Length;

    /// <summary>An action that is listed already is not added again.</summary>
    public void Add(Action action)
    {
        if (!actions.Contains(action))
            actions = [.. actions, action];
    }

    /// <summary>Adds an action that leaves the list when it is called.</summary>
    public void AddOnce(Action action)
    {
        Add(CallAndLeave);

        void CallAndLeave()
        {
            Remove(CallAndLeave);
            action();
        }
    }

    /// <summary>Makes this the only action.</summary>
    public void Set(Action action) => actions = [action];

    public void Remove(Action action) => actions = Array.FindAll(actions, listed => listed != action);

    public void Clear() => actions = [];

    public void Run()
    {
        foreach (var action in actions)
            action();
    }

    public IEnumerator<Action> GetEnumerator() => actions.AsEnumerable().GetEnumerator();

    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();
}
