using System.Reflection;
using System.Runtime.CompilerServices;

namespace Darodo.Fixture;

/// <summary>Remembers the static fields of some assemblies, and what they refer to, so that all of it can be put back.</summary>
/// <remarks>
/// Objects are restored in place rather than made anew: optimised code has the value of a read-only static built in.
/// </remarks>
public sealed class StaticState
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly Assembly[] assemblies;
    readonly HashSet<object> visited = new(ReferenceEqualityComparer.Instance);
    readonly List<Action> restorers = [];

    public StaticState(params Assembly[] assemblies)
    {
        this.assemblies = assemblies;
        // Base types count too: each closed form of a generic base has statics of its own.
        var types = assemblies
            .SelectMany(assembly => assembly.GetTypes())
            .SelectMany(WithBases)
            .Distinct()
            .Where(type =>
                assemblies.Contains(type.Assembly)
                && !type.ContainsGenericParameters
                && !type.IsDefined(typeof(CompilerGeneratedAttribute), false)
            )
            .ToList();
        foreach (var type in types)
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        foreach (
            var field in types
                .SelectMany(type => type.GetFields(Declared | BindingFlags.Static))
                .Where(field => !field.IsLiteral)
        )
            RememberField(null, field, restore: !field.IsInitOnly);
    }

    public void Restore() => restorers.ForEach(restore => restore());

    static IEnumerable<Type> WithBases(Type type) =>
        type.BaseType is { } parent ? WithBases(parent).Append(type) : [type];

    void RememberField(object? owner, FieldInfo field, bool restore)
    {
        object? value = field.GetValue(owner);
        if (restore)
            restorers.Add(() => field.SetValue(owner, value));
        RememberContents(value);
    }

    void RememberContents(object? value)
    {
        if (value == null || !visited.Add(value))
            return;
        var type = value.GetType();
        if (value is Array array)
            RememberArray(array);
        else if (assemblies.Contains(type.Assembly) || type.Namespace == "System.Collections.Generic")
            foreach (
                var field in WithBases(type)
                    .SelectMany(each => each.GetFields(Declared | BindingFlags.Instance))
            )
                RememberField(value, field, restore: !type.IsValueType);
    }

    void RememberArray(Array array)
    {
        var copy = (Array)array.Clone();
        restorers.Add(() => Array.Copy(copy, array, copy.Length));
        foreach (object? element in array)
            RememberContents(element);
    }
}
