using System.Security.Cryptography;
using System.Text;

namespace Darodo.Engine;

/// <summary>
/// The contents that files of the data folder have yet to take on, in a file of its own. It makes one step of a save of
/// several files, and keeps what is meant for a file that another program holds until the game can write there.
/// </summary>
// The note may be held too, so each is a new file. Only the newest counts.
sealed class SaveNote(string folder, Func<string, string, bool> areAlike)
{
    readonly string path = Path.Combine(folder, "saving.json");

    Json inPlace = new(); // digests of the files that the texts are to replace, or "" where there was none

    public bool Exists => NumberedFiles.Of(path).Length > 0;

    /// <summary>Tells what lies in a file's place now; null when there is no such file.</summary>
    public void Remember(string name, string? text) => inPlace[name] = text == null ? "" : DigestOf(text);

    /// <summary>
    /// The texts by file name, but for those whose file somebody has replaced since. The names become paths to write to, so
    /// each must be a bare file name.
    /// </summary>
    /// <exception cref="IOException">It cannot be opened.</exception>
    public IEnumerable<(string Name, string Text)> Read()
    {
        // Where a game died while it wrote one.
        foreach (string part in Directory.GetFiles(folder, "saving.json*" + AtomicFile.TemporarySuffix))
            AtomicFile.TryDelete(part);
        if (NumberedFiles.Of(path) is not [.., var latest])
            return [];
        var note = Json.ParseOrAbsent(HeldFiles.ReadText(latest));
        var texts = note["texts"];
        // One wrong letter in a text would cost the sound file that it replaces.
        if (
            note["digest"].Text == DigestOf(texts.ToString())
            && texts.Members.All(entry => IsBare(entry.Key) && entry.Value.TextOrNull != null)
        )
        {
            inPlace = note["inPlace"] is { IsObject: true } digests ? digests : new();
            return [.. texts.Members.Select(entry => (entry.Key, entry.Value.Text)).Where(IsAwaited)];
        }
        Log.Warning($"Passing over a save that was cut short, as {latest} is damaged");
        return [];
    }

    public void Write(Json texts)
    {
        string[] older = NumberedFiles.Of(path);
        var note = new Json
        {
            ["texts"] = texts,
            ["digest"] = DigestOf(texts.ToString()),
            ["inPlace"] = inPlace,
        };
        AtomicFile.Write(NumberedFiles.Next(path), note.ToString());
        foreach (string file in older)
            AtomicFile.TryDelete(file);
    }

    /// <summary>Once all files have their contents.</summary>
    public void Delete()
    {
        // In this order none that is out of date is ever the newest.
        if (!NumberedFiles.Of(path).All(AtomicFile.TryDelete))
            Write(new());
    }

    bool IsAwaited((string Name, string Text) file)
    {
        string target = Path.Combine(folder, file.Name);
        try
        {
            string? present = File.Exists(target) ? HeldFiles.WaitOut(() => File.ReadAllText(target)) : null;
            if (present != null && !areAlike(present, file.Text))
            {
                Log.Warning($"{file.Name} was damaged, and is kept as {AtomicFile.SetAside(target)}");
                present = null;
            }
            bool isAwaited =
                present == null
                || !inPlace.Has(file.Name) // it was held then, too, or the note is an older version's
                || DigestOf(present) == inPlace[file.Name].Text
                || present == file.Text; // the game died before it could delete the note
            if (!isAwaited)
                Log.Warning($"{file.Name} stays as it is, as somebody put it there since the last save");
            Remember(file.Name, present);
            return isAwaited;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            inPlace.Remove(file.Name); // it is still held, and may be either
            return true;
        }
    }

    static string DigestOf(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    static bool IsBare(string name) => name.Trim('.') != "" && Path.GetFileName(name) == name;
}
