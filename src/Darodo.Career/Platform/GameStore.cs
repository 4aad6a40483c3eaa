namespace Darodo.Career;

/// <summary>Opens the platform's store, once in a run.</summary>
public static class GameStore
{
    static bool isOpen;

    public static void Initialize()
    {
        if (isOpen)
            return;
        isOpen = true;
        PlatformServices.Store.Open(Enum.GetValues<IapPacks>());
    }
}
