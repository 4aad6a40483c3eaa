using System.Runtime.InteropServices;
using SkiaSharp;

namespace Darodo.Engine;

/// <summary>Hands memory that is no longer needed back to the system.</summary>
public static class ProcessMemory
{
    const int TrimThresholdOption = -1;
    const int MapThresholdOption = -3;
    const int BytesWorthReleasing = 12 << 20;

    static readonly bool HasGnuAllocator =
        OperatingSystem.IsLinux()
        && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _);

    static long allocatedAtRelease;

    // What is only drawn goes with its window.
    static ProcessMemory() => SdlWindow.Closed += () => LeavingScene?.Invoke();

    /// <summary>Tells each <see cref="Cached{T}"/> that holds something.</summary>
    internal static event Action? LeavingScene;

    /// <summary>Left alone, that allocator learns to keep blocks of up to 32 MB, and so every texture the driver has freed.</summary>
    public static void KeepLean()
    {
        if (!HasGnuAllocator)
            return;
        _ = SetAllocatorOption(MapThresholdOption, 1 << 20);
        _ = SetAllocatorOption(TrimThresholdOption, 32 << 20); // more than a software driver takes and gives back in each frame
    }

    /// <summary>Between scenes: as <see cref="Release()"/>, after letting go of what was cached for the last one, here and on the graphics card.</summary>
    public static void ReleaseScene()
    {
        LeavingScene?.Invoke();
        RenderWorld.Current.Device?.FreeCopies();
        Release();
    }

    /// <summary>Frees all garbage, with its meshes and textures. It stalls, so do it behind a loading screen.</summary>
    public static void Release() => Release(RenderWorld.Current.Device);

    /// <summary>
    /// As <see cref="Release()"/>, unless too little has been made since the last one to be worth it. It may run on a spare
    /// processor, as it leaves what is on the graphics card to the next frame.
    /// </summary>
    public static void MakeRoom()
    {
        if (GC.GetTotalAllocatedBytes() - allocatedAtRelease > BytesWorthReleasing)
            Release(device: null);
    }

    static void Release(GraphicsDevice? device)
    {
        Trim(); // first too, since compacting takes room of its own
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        device?.FreeAbandoned();
        device?.EmptyBatches();
        SKGraphics.PurgeResourceCache(); // blurs of pictures that are painted already
        Trim();
        allocatedAtRelease = GC.GetTotalAllocatedBytes();
    }

    static void Trim()
    {
        if (HasGnuAllocator)
            _ = TrimAllocator(0);
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetAllocatorOption(int option, int value);

    [DllImport("libc", EntryPoint = "malloc_trim")]
    static extern int TrimAllocator(nuint spare);
}
