using System.Reflection;

namespace Darodo.Engine;

/// <summary>Calls the running components, phase by phase, in the order in which they were added.</summary>
sealed class Dispatcher
{
    static readonly Phase[] Phases = Enum.GetValues<Phase>();
    static readonly Dictionary<Type, int> PhasesByType = [];
    static readonly Comparison<Component> ByAge = (a, b) => a.Serial.CompareTo(b.Serial);

    readonly List<Component>[] listed = [.. Phases.Select(_ => new List<Component>())];
    readonly bool[] grown = new bool[Phases.Length];
    readonly List<Component> starting = [];

    /// <summary>Lists a component that has just begun to run. Those that stop are dropped as they are met.</summary>
    public void Enlist(Component component)
    {
        if (!component.HasStarted)
            starting.Add(component);
        int missing = OverriddenPhases(component.GetType()) & ~component.ListedPhases;
        component.ListedPhases |= missing;
        for (int phase = 0; phase < listed.Length; phase++)
        {
            if ((missing >> phase & 1) == 0)
                continue;
            listed[phase].Add(component);
            grown[phase] = true;
        }
    }

    public void Run(Phase phase)
    {
        RunStarts();
        var components = listed[(int)phase];
        if (grown[(int)phase])
            components.Sort(ByAge);
        grown[(int)phase] = false;

        // What is enlisted meanwhile lands beyond this count, and has its first turn next time.
        int count = components.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            var component = components[i];
            if (!component.IsRunning)
            {
                component.ListedPhases &= ~(1 << (int)phase);
                continue;
            }
            if (kept < i)
                components[kept] = component;
            kept++;
            if (component.HasStarted)
                component.Run(phase);
        }
        components.RemoveRange(kept, count - kept);
    }

    /// <summary>Between scenes, so that a phase which is yet to run does not hold the whole of the last one in memory.</summary>
    public void DropDestroyed()
    {
        foreach (var components in listed)
            components.RemoveAll(static component => !component.IsAlive());
    }

    void RunStarts()
    {
        while (starting.Count > 0)
        {
            starting.Sort(ByAge);
            int count = starting.Count;
            for (int i = 0; i < count; i++)
                starting[i].StartOnce();
            starting.RemoveRange(0, count);
        }
    }

    // Most components have no per-frame callback, and should cost nothing.
    static int OverriddenPhases(Type type)
    {
        if (PhasesByType.TryGetValue(type, out int mask))
            return mask;
        foreach (var phase in Phases)
        {
            var callback = type.GetMethod("On" + phase, BindingFlags.Instance | BindingFlags.NonPublic, [])!;
            if (callback.DeclaringType != typeof(Component))
                mask |= 1 << (int)phase;
        }
        return PhasesByType[type] = mask;
    }
}
