/*
 * Builds a graph of what may flow where, then walks it backwards from a parameter to the literals.
 * The constructor sends each declared method and constructor through Follow, which imitates the
 * evaluation stack; Run moves values on that stack and calls Link to record that one place feeds
 * another. Reaching only reads the finished graph. Conditions and the order of assignments are
 * ignored, so the answer is what may arrive, not what does.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Darodo.Playtest;

/// <summary>
/// Follows the string literals of compiled code through arguments, results, variables, fields and arrays. A text that is
/// put together at run time is lost from sight.
/// </summary>
sealed class LiteralFlow
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Instance
        | BindingFlags.Static;

    /// <summary>
    /// Stands in for an argument's index. Arguments count from 0, which is "this" in an instance
    /// method, so there the first parameter is 1.
    /// </summary>
    const int Result = -1;

    /// <summary>
    /// A value that is not followed. It may be recorded as a source, but it has none of its own, so
    /// a walk ends there.
    /// </summary>
    static readonly object Unknown = new();

    /// <summary>
    /// From each destination to what was linked into it. Places and variables are equal by value,
    /// so separate methods meet at the same entry; arrays and merged stack slots are plain objects,
    /// equal only to themselves.
    /// </summary>
    readonly Dictionary<object, List<object>> sources = [];

    public LiteralFlow(params Assembly[] assemblies)
    {
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
        {
            Follow(method);
            if (method is MethodInfo { IsVirtual: true } own && own.GetBaseDefinition() != own)
                FollowOverride(own, own.GetBaseDefinition());
        }
    }

    /// <summary>The literals that may arrive in a method's first parameter.</summary>
    public IEnumerable<Literal> Reaching(MethodBase method)
    {
        HashSet<object> seen = [];
        Stack<object> open = new([new Place(method, method.IsStatic ? 0 : 1)]);
        // Skipping what was seen already lets the walk end when places feed each other in a loop,
        // and gives a text repeated within one method only once.
        while (open.TryPop(out object? place))
            if (seen.Add(place))
                sources.GetValueOrDefault(place)?.ForEach(open.Push);
        return seen.OfType<Literal>();
    }

    // Callers name the method that is overridden.
    void FollowOverride(MethodInfo own, MethodInfo called)
    {
        // Results flow from the override to the base method, arguments the other way. Index 0, the
        // object itself, is left out.
        Link(new Place(own, Result), new Place(called, Result));
        for (int index = own.GetParameters().Length; index > 0; index--)
            Link(new Place(called, index), new Place(own, index));
    }

    void Follow(MethodBase method)
    {
        Stack<object> stack = [];
        // The stack expected at each jump target, bottom first, by offset.
        Dictionary<int, object[]> arrivals = [];
        foreach (var step in Instruction.Of(method))
        {
            if (arrivals.TryGetValue(step.Offset, out object[]? arrived))
                stack = new(Merge(arrived, stack));
            Run(step, method, stack);
            // The first jump to a target makes one new object for each stack slot, and later
            // arrivals link into the same objects. In a choice between "a" and "b", one literal
            // comes by the jump and the other by falling through, and both end up feeding the slot
            // that the next step pops.
            foreach (int target in step.Targets)
                arrivals[target] = Merge(
                    arrivals.GetValueOrDefault(target) ?? [.. stack.Select(_ => new object())],
                    stack
                );
            // Nothing falls through from here, so the next step starts with an empty stack unless
            // an earlier jump recorded one for it.
            if (step.Code.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
                stack.Clear();
        }
    }

    object[] Merge(object[] meeting, Stack<object> stack)
    {
        // A stack is enumerated from the top, so it is reversed to match the bottom-first array.
        foreach (var (place, value) in meeting.Zip(stack.Reverse()))
            Link(value, place);
        return meeting;
    }

    void Run(Instruction step, MethodBase method, Stack<object> stack)
    {
        // A catch block starts with an exception that nothing here has pushed.
        object Pop() => stack.TryPop(out object? top) ? top : Unknown;

        switch (step.Family, step.Member)
        {
            case ("ldstr", _):
                stack.Push(new Literal(method.Module.ResolveString(step.Number), method));
                break;
            case ("ldarg", _):
                stack.Push(new Place(method, step.Number));
                break;
            case ("ldloc", _):
                stack.Push((method, step.Number));
                break;
            case ("stloc", _):
                Link(Pop(), (method, step.Number));
                break;
            case ("dup", _):
                // Both copies are the same object. An array initialiser duplicates the array
                // before each store, and so all its elements gather in one place.
                stack.Push(stack.TryPeek(out object? twin) ? twin : Unknown);
                break;
            case ("ret", _):
                // In a void method the stack is empty here, and the result merely gets Unknown as
                // a source.
                Link(Pop(), new Place(method, Result));
                break;
            case ("newarr", _):
                // This takes the length off; the new object then stands for the array and for
                // whatever is stored in it.
                Pop();
                stack.Push(new());
                break;
            case ("ldelem", _):
                Pop(); // an array stands for its elements
                break;
            case ("stelem", _):
                var (element, _, array) = (Pop(), Pop(), Pop());
                Link(element, array);
                break;
            case ("ldfld" or "ldsfld" or "stfld" or "stsfld", FieldInfo field):
                // A stored value lies above its object, so it is popped first. The field is one
                // place for all objects of its type, whichever instance is used.
                bool stores = step.Family.StartsWith("st");
                if (stores)
                    Link(Pop(), new Place(field, 0));
                if (!field.IsStatic)
                    Pop();
                if (!stores)
                    stack.Push(new Place(field, 0));
                break;
            case ("call" or "callvirt" or "newobj", MethodBase callee):
                bool creates = step.Code == OpCodes.Newobj;
                // Arguments are popped last to first. With two parameters an instance call pops 2,
                // 1 and 0, a static call 1 and 0, and "newobj" only 2 and 1, because it makes the
                // object itself and pushes it as the result.
                int last = callee.GetParameters().Length - (callee.IsStatic ? 1 : 0);
                for (int index = last; index >= (creates ? 1 : 0); index--)
                    Link(Pop(), new Place(callee, index));
                if (creates || (callee is MethodInfo { ReturnType: var type } && type != typeof(void)))
                    stack.Push(new Place(callee, Result));
                break;
            default:
                // Any other step keeps the stack's height right but breaks the trail: what it
                // pushes is Unknown.
                for (int count = step.Pops; count > 0; count--)
                    Pop();
                if (step.Code.StackBehaviourPush != StackBehaviour.Push0)
                    stack.Push(Unknown);
                break;
        }
    }

    void Link(object from, object to)
    {
        // If Unknown could have sources, unrelated values would seem to flow into one another
        // through it.
        if (to == Unknown)
            return;
        if (!sources.TryGetValue(to, out var known))
            sources[to] = known = [];
        known.Add(from);
    }

    public sealed record Literal(string Text, MethodBase WrittenIn);

    /// <summary>A field, or a method's argument or result: the same one for every form of a generic.</summary>
    sealed record Place(Module Module, int Token, int Index)
    {
        public Place(MemberInfo member, int index)
            : this(member.Module, member.MetadataToken, index) { }
    }
}
