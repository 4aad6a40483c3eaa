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
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            if (!method.ContainsGenericParameters && method.GetMethodBody() is not null)
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
