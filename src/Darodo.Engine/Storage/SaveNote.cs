using System.Security.Cryptography;
using System.Text;

namespace Darodo.Engine;

/// <summary>
/// The contents that files of the data folder have yet to take on, in a file of its own. It makes one step of a save of
/// several files, and keeps what is meant for a file that another program holds until the game can write there.
/// </summary>
// The note may be held too, so each is a new file. Only the newest counts.
sealed class SaveNote(string folder)
{
    readonly string path = Path.Combine(folder, "saving.json");

    public bool Exists => NumberedFiles.Of(path).Length > 0;

    /// <summary>The texts by file name. These become paths to write to, so each must be a bare file name.</summary>
    /// <exception cref="IOException">It cannot be opened.</exception>
    public Json Read()
    {
        // Where a game died while it wrote one.
        foreach (string part in Directory.GetFiles(folder, "saving.json*" + AtomicFile.TemporarySuffix))
            AtomicFile.TryDelete(part);
        if (NumberedFiles.Of(path) is not [.., var latest])
            return new();
        var note = Json.ParseOrAbsent(HeldFiles.ReadText(latest));
        var texts = note["texts"];
        if (
            note["digest"].Text == DigestOf(texts)
            && texts.Members.All(entry => IsBare(entry.Key) && entry.Value.TextOrNull != null)
        )
            return texts;
        Log.Warning($"Passing over a save that was cut short, as {latest} is damaged");
        return new();
    }

    public void Write(Json texts)
    {
        string[] older = NumberedFiles.Of(path);
        var note = new Json { ["texts"] = texts, ["digest"] = DigestOf(texts) };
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

    // One wrong letter in a text would cost the sound file that it replaces.
    static string DigestOf(Json texts) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(texts.ToString())));

    static bool IsBare(string name) => name.Trim('.') != "" && Path.GetFileName(name) == name;
}
