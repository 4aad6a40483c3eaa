using System.Diagnostics;
using System.Text.Json;
using System.Threading;

namespace Darodo.Career;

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

    /// <summary>
    /// Gives the revision. To be asked before the game starts, since what it made of a damaged table would stay in the
    /// data folder.
    /// </summary>
    /// <exception cref="StartFailure">The folder is not whole, as when only the program was copied, or an update broke off.</exception>
    public static string RequireAll()
    {
        try
        {
            return HeldFiles.WaitOut(DemandRevision);
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            throw new StartFailure($"{error.Message} Please copy or unpack the whole game again.");
        }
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
            return HeldFiles.ReadText(Path.Combine(location, name));
        using var reader = new StreamReader(new MemoryStream(Fetch(name)));
        return reader.ReadToEnd();
    }

    /// <exception cref="IOException">Also when the file is damaged, which says nothing of the player's files that it is compared with.</exception>
    public Json ReadJson(string name) => Parse(name, ReadText(name));

    static Json Parse(string name, string text)
    {
        try
        {
            return Json.Parse(text);
        }
        catch (JsonException error)
        {
            throw new IOException($"{name} in {location} is damaged.", error);
        }
    }

    static string DemandRevision()
    {
        var list = ShippedFileList.FromBytes(File.ReadAllBytes(PathOf(ShippedFileList.FileName)));
        var texts = list.fileNames.Select(name => KeyValuePair.Create(name, File.ReadAllText(PathOf(name))));
        var profile = Json.ParseOrAbsent(File.ReadAllText(PathOf(UserSettings.defaultPlayerSettingsFile)));
        string revision = profile[ShippedRevision.Key].Text;
        if (revision == ShippedRevision.Of(texts, revision))
            return revision;
        foreach (var (name, text) in texts)
            Parse(name, text); // which names a file that was cut short
        throw new InvalidDataException($"The files in {location} are damaged, or of different versions.");

        static string PathOf(string name) => Path.Combine(location, name);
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
