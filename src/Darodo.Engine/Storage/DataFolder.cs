namespace Darodo.Engine;

/// <summary>The folder that holds everything the game keeps for one user.</summary>
public static class DataFolder
{
    public static string Path => World.Current.Options.Home;

    public static string File(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Where this system expects an application's data: AppData, Application Support or the XDG data home.</summary>
    public static string DefaultFor(string applicationName)
    {
        string root = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify
        );
        return System.IO.Path.Combine(
            root,
            OperatingSystem.IsLinux() ? applicationName.ToLowerInvariant().Replace(' ', '-') : applicationName
        );
    }
}
