using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Darodo.Engine;

/// <summary>Compiles code on spare processors before it is first called, so that no frame waits for the compiler.</summary>
public static class CodeWarmer
{
    const int FewestProcessors = 3;
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Static
        | BindingFlags.Instance;

    /// <summary>Takes the urgent types and the engine on several processors, then these assemblies and the physics library on one.</summary>
    public static void Start(Type[] urgent, params Assembly[] assemblies)
    {
        if (Environment.ProcessorCount < FewestProcessors)
            return;
        new Thread(() =>
        {
            Compile(urgent.Concat(TypesOf(typeof(World).Assembly)), Environment.ProcessorCount / 2);
            Compile(assemblies.Append(typeof(Jitter2.World).Assembly).SelectMany(TypesOf), processors: 1);
        })
        {
            Name = "Code warmer",
            IsBackground = true,
            Priority = ThreadPriority.Lowest,
        }.Start();
    }

    static IEnumerable<Type> TypesOf(Assembly assembly) => assembly.GetTypes().Where(type => !type.IsNested);

    static void Compile(IEnumerable<Type> types, int processors) =>
        Parallel.ForEach(
            Partitioner.Create(types, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = processors },
            Compile
        );

    static void Compile(Type type)
    {
        foreach (var nested in type.GetNestedTypes(Declared))
            Compile(nested);
        foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            if (
                !method.ContainsGenericParameters
                && !IsBoilerplate(method)
                && method.GetMethodBody() is not null
            )
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }

    // Automatic properties are inlined, and the members of records hardly called. Lambdas have a bracket in their names.
    static bool IsBoilerplate(MethodBase method) =>
        !method.Name.Contains('<') && method.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false);
}
