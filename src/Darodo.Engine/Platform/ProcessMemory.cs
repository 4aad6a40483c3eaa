using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>Hands memory that is no longer needed back to the system.</summary>
public static class ProcessMemory
{
    const int TrimThresholdOption = -1;
    const int MapThresholdOption = -3;

    static readonly bool HasGnuAllocator =
        OperatingSystem.IsLinux()
        && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _);

    // What is only drawn goes with its window.
    static ProcessMemory() => SdlWindow.Closed += () => LeavingScene?.Invoke();

    /// <summary>Tells each <see cref="Cached{T}"/> that holds something.</summary>
    internal static event Action? LeavingScene;

    /// <summary>Left alone, the GNU allocator learns to keep blocks of up to 32 MB, and so every texture that a driver in software has freed.</summary>
    public static void KeepLean()
    {
        if (!HasGnuAllocator)
            return;
        _ = SetAllocatorOption(MapThresholdOption, 1 << 20);
        _ = SetAllocatorOption(TrimThresholdOption, 32 << 20); // more than such a driver takes and gives back in each frame
    }

    /// <summary>Between scenes: as <see cref="Release"/>, after letting go of what was cached for the last one, here and on the graphics card.</summary>
    public static void ReleaseScene()
    {
        LeavingScene?.Invoke();
        RenderWorld.Current.Device?.FreeCopies();
        Release();
    }

    /// <summary>Frees all garbage, with its meshes and textures. It stalls, so do it behind a loading screen.</summary>
    public static void Release()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        RenderWorld.Current.Device?.FreeAbandoned();
        if (HasGnuAllocator)
            _ = TrimAllocator(0);
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetAllocatorOption(int option, int value);

    [DllImport("libc", EntryPoint = "malloc_trim")]
    static extern int TrimAllocator(nuint spare);
}
