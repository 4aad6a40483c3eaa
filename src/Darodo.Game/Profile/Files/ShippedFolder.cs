using System.Diagnostics;
using System.Threading;

namespace Darodo.Game;

/// <summary>The read-only folder of plain data files that comes with the game: a directory, or an address to fetch from.</summary>
public sealed class ShippedFolder
{
    static readonly TimeSpan FetchTime = TimeSpan.FromSeconds(10);

    public static string location = Path.Combine(AppContext.BaseDirectory, "data");

    readonly Stopwatch sinceOpened = Stopwatch.StartNew();

    ShippedFolder() { }

    static bool IsAddress => location.Contains("://");

    /// <summary>All fetches through one opening share one time limit, since they block the game.</summary>
    public static ShippedFolder Open() => new();

    /// <summary>To be asked before the game starts, since nothing works without these files.</summary>
    /// <exception cref="StartFailure">One is missing, as when only the program itself was copied.</exception>
    public static void RequireAll()
    {
        var list = Path.Combine(location, ShippedFileList.FileName);
        var missing = File.Exists(list)
            ? ShippedFileList
                .FromBytes(File.ReadAllBytes(list))
                .fileNames.Select(name => Path.Combine(location, name))
                .FirstOrDefault(path => !File.Exists(path))
            : list;
        if (missing != null)
            throw new StartFailure($"{missing} is missing. Please copy or unpack the whole game again.");
    }

    /// <summary>The top-level files. An address cannot be listed, so there it takes the list that was shipped.</summary>
    public List<string> FileNames() =>
        IsAddress
            ? ShippedFileList.FromBytes(Fetch(ShippedFileList.FileName)).fileNames
            :
            [
                .. new DirectoryInfo(location)
                    .GetFiles()
                    .Select(file => file.Name)
                    .Order(StringComparer.Ordinal),
            ];

    /// <exception cref="IOException">The file is missing, or did not arrive in time.</exception>
    public string ReadText(string name)
    {
        if (!IsAddress)
            return PatientReader.ReadText(Path.Combine(location, name));
        using var reader = new StreamReader(new MemoryStream(Fetch(name)));
        return reader.ReadToEnd();
    }

    byte[] Fetch(string name)
    {
        var address = new Uri($"{location.TrimEnd('/')}/{Uri.EscapeDataString(name)}");
        if (address.IsFile)
            return File.ReadAllBytes(address.LocalPath);
        try
        {
            using var client = new HttpClient();
            using var deadline = new CancellationTokenSource(
                TimeSpan.FromTicks(Math.Max((FetchTime - sinceOpened.Elapsed).Ticks, 0))
            );
            return client.GetByteArrayAsync(address, deadline.Token).GetAwaiter().GetResult();
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            throw new IOException($"Could not fetch {address}: {error.Message}", error);
        }
    }
}
