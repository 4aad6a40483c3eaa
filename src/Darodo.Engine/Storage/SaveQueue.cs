using System.Security.Cryptography;
using System.Text;

namespace Darodo.Engine;

/// <summary>
/// Saves at the end of a frame what the frame changed: all of its files or, should the game die on the way, none. So a
/// step such as a purchase is stored whole if it takes place within one frame, whichever files it touches.
/// </summary>
public sealed class SaveQueue
{
    // Names the files that are written and have yet to take their places, each with a digest, since a copy made of the
    // folder at that moment can hold half of one. It exists only when there are several.
    const string ListName = "saving.json";

    readonly string folder;
    readonly HashSet<ISavedFile> leftOut = [];
    List<ISavedFile> due = [];
    bool isFailing;
    bool isHeldBack;

    internal SaveQueue(string folder)
    {
        this.folder = folder;
        if (folder != "")
            Attempt(() => HeldFiles.WaitOut(FinishLastSave));
    }

    /// <summary>Something that was to be saved is not.</summary>
    public static bool IsFailing =>
        World.Current.Saves is { isFailing: true } or { isHeldBack: true } or { leftOut.Count: > 0 };

    /// <summary>
    /// Has nothing written for as long as it is true. It is for a run in which somebody stands in for a player whose own
    /// profile is out of reach, since the other files are that player's as well.
    /// </summary>
    public static bool IsHeldBack
    {
        get => World.Current.Saves.isHeldBack;
        set => World.Current.Saves.isHeldBack = value;
    }

    /// <summary>Has the file written when this frame ends.</summary>
    public static void Add(ISavedFile file)
    {
        var queue = World.Current.Saves;
        if (queue.folder != "" && !queue.due.Contains(file))
            queue.due.Add(file);
    }

    /// <summary>
    /// Writes what is due without waiting for the frame to end, which must not be in the middle of a step. As there may be
    /// no later frame to try again in, it waits for files that are held.
    /// </summary>
    public static void Flush()
    {
        var queue = World.Current.Saves;
        if (queue.due.Count > 0)
            queue.Attempt(() => HeldFiles.WaitOut(queue.Save));
    }

    /// <summary>When a file cannot be written, all of them stay due.</summary>
    internal void WriteAll()
    {
        if (due.Count > 0)
            Attempt(() => HeldFiles.Hurry(Save));
    }

    void Save()
    {
        if (isHeldBack)
            return;
        FinishLastSave();
        var files = due;
        due = []; // a file may change again while its content is made
        try
        {
            var list = new Json();
            foreach (var file in files)
                if (!HeldFiles.IsOutOfReach(PathOf(file.Name)) && file.Content() is { } content)
                {
                    AtomicFile.Prepare(PathOf(file.Name), Encoding.UTF8.GetBytes(content));
                    list[file.Name] = new Json { ["backup"] = file.BackupName, ["digest"] = DigestOf(content) };
                    leftOut.Remove(file);
                }
                else
                    leftOut.Add(file);
            if (list.Count > 1)
                AtomicFile.Write(PathOf(ListName), list.ToString());
            PutInPlace(list);
        }
        catch
        {
            due = [.. files.Union(due)];
            throw;
        }
    }

    void FinishLastSave()
    {
        if (!File.Exists(PathOf(ListName)))
            return;
        var list = Json.ParseOrAbsent(HeldFiles.ReadText(PathOf(ListName)));
        if (!list.Members.All(entry => IsWhole(entry.Key, entry.Value)))
        {
            Log.Warning($"Passing over a save that was cut short, as {ListName} does not fit its files");
            list = Json.Absent;
        }
        PutInPlace(list);
    }

    /// <summary>The names become paths to write to, so each must be a bare file name.</summary>
    bool IsWhole(string name, Json entry) =>
        IsBare(name)
        && (!entry.Has("backup") || IsBare(entry["backup"].Text))
        && (
            !File.Exists(PathOf(name) + AtomicFile.TemporarySuffix)
            || DigestOf(HeldFiles.ReadText(PathOf(name) + AtomicFile.TemporarySuffix)) == entry["digest"].Text
        );

    static bool IsBare(string name) => name.Trim('.') != "" && Path.GetFileName(name) == name;

    static string DigestOf(string content) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(content)));

    void PutInPlace(Json list)
    {
        foreach (var (name, entry) in list.Members)
            AtomicFile.PutInPlace(
                PathOf(name),
                entry["backup"].TextOrNull is { } backup ? PathOf(backup) : null
            );
        AtomicFile.Delete(PathOf(ListName));
    }

    void Attempt(Action step)
    {
        try
        {
            step();
            isFailing = false;
        }
        catch (Exception error)
        {
            if (!isFailing && HeldFiles.IsHeld(error))
                Log.Warning($"The save has to wait: {error.Message}");
            else if (!isFailing)
                Log.Error($"Could not save: {(error is IOException ? error.Message : error)}");
            isFailing = true;
        }
    }

    string PathOf(string name) => Path.Combine(folder, name);
}
