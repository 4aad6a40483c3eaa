namespace Darodo.Engine;

/// <summary>Keeps a second copy of the game off a data folder, where the two would overwrite each other's saves.</summary>
public static class FolderLock
{
    /// <summary>Holds the folder until disposed, or until the process dies. None when the folder cannot be written.</summary>
    /// <exception cref="StartFailure">Another process holds it.</exception>
    public static IDisposable? Take(string folder)
    {
        string path = Path.Combine(folder, "running.lock");
        try
        {
            Directory.CreateDirectory(folder);
            if (!File.Exists(path))
                File.WriteAllBytes(path, []);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }

        try
        {
            // Another program may be looking at the file, or the last run of the game be ending.
            return PatientReader.WaitOut(() =>
                new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None)
            );
        }
        catch (UnauthorizedAccessException)
        {
            return null;
        }
        catch (IOException)
        {
            throw new StartFailure($"The game is already running on {folder}.");
        }
    }
}
