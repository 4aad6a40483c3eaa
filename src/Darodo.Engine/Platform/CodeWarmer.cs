using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Darodo.Engine;

/// <summary>Compiles code on a spare processor before it is first called, so that no frame waits for the compiler.</summary>
public static class CodeWarmer
{
    const int FewestProcessors = 3;
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Static
        | BindingFlags.Instance;

    /// <summary>Takes these types, with those nested in them, on several processors at once: for what is needed in a moment.</summary>
    public static void Rush(params Type[] types)
    {
        if (Environment.ProcessorCount >= FewestProcessors)
            Task.Run(() =>
                Parallel.ForEach(
                    types,
                    new() { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 },
                    Compile
                )
            );
    }

    /// <summary>Takes the engine, these assemblies and the physics library in turn. None of their code is run.</summary>
    public static void Start(params Assembly[] assemblies)
    {
        if (Environment.ProcessorCount < FewestProcessors)
            return;
        new Thread(() => Compile([typeof(World).Assembly, .. assemblies, typeof(Jitter2.World).Assembly]))
        {
            Name = "Code warmer",
            IsBackground = true,
            Priority = ThreadPriority.Lowest,
        }.Start();
    }

    static void Compile(Assembly[] assemblies)
    {
        foreach (
            var type in assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.IsNested)
        )
            Compile(type);
    }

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
