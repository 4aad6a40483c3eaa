namespace Darodo.Engine;

/// <summary>Keeps a second copy of the game off a data folder, where the two would overwrite each other's saves.</summary>
public static class FolderLock
{
    /// <summary>Holds the folder until disposed, or until the process dies. None when the folder cannot be written.</summary>
    /// <exception cref="StartFailure">Another process holds it.</exception>
    public static IDisposable? Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            // Another program may be looking at the file, or the last run of the game be ending.
            return HeldFiles.WaitOut(() =>
                new FileStream(
                    Path.Combine(folder, "running.lock"),
                    FileMode.OpenOrCreate,
                    FileAccess.Read,
                    FileShare.None
                )
            );
        }
        catch (IOException error) when (HeldFiles.IsHeld(error))
        {
            throw new StartFailure($"The game is already running on {folder}.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
