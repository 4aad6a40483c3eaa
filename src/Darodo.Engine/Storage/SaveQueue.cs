using System.Runtime.ExceptionServices;
using System.Text;

namespace Darodo.Engine;

/// <summary>
/// Saves at the end of a frame what the frame changed: all of its files or, should the game die on the way, none. So a
/// step such as a purchase is stored whole if it takes place within one frame, whichever files it touches. What cannot be
/// written to its file yet is kept in a <see cref="SaveNote"/>, from which the next launch takes it.
/// </summary>
public sealed class SaveQueue
{
    readonly string folder;
    readonly SaveNote note;
    readonly Dictionary<string, Change> changes = []; // by the name of the file that has yet to take them on
    readonly HashSet<ISavedFile> leftOut = [];
    List<ISavedFile> due = [];
    bool isNoted; // all of the changes
    bool isFailing;
    bool isHeldBack;
    bool lastSaveIsUnknown;

    internal SaveQueue(WorldOptions options)
    {
        folder = options.Home;
        note = new(folder, options.AreAlike);
        if (Directory.Exists(folder))
            Attempt(TakeUpLastSave);
    }

    /// <summary>Something that was to be saved is not.</summary>
    public static bool IsFailing =>
        World.Current.Saves is var queue
        && ((queue.isFailing && !queue.isNoted) || IsHeldBack || queue.leftOut.Count > 0);

    /// <summary>
    /// Has nothing written for as long as it is true. It is for a run in which somebody stands in for a player whose own
    /// profile is out of reach, since the other files are that player's as well.
    /// </summary>
    public static bool IsHeldBack
    {
        get => World.Current.Saves is { isHeldBack: true } or { lastSaveIsUnknown: true };
        set => World.Current.Saves.isHeldBack = value;
    }

    /// <summary>Has the file written when this frame ends.</summary>
    public static void Add(ISavedFile file)
    {
        var queue = World.Current.Saves;
        if (queue.folder != "" && !queue.due.Contains(file))
            queue.due.Add(file);
    }

    /// <summary>Has a file hold this text from when the frame ends, and reads as if it did already.</summary>
    public static void Put(string name, string text) => World.Current.Saves.Take(name, text);

    /// <summary>What was last saved as this file, whether or not it could be written there. Null when there is no such file.</summary>
    /// <exception cref="IOException">The file cannot be opened.</exception>
    public static string? Read(string name)
    {
        var queue = World.Current.Saves;
        if (queue.changes.TryGetValue(name, out var change))
            return change.Text;
        string? text = File.Exists(queue.PathOf(name)) ? HeldFiles.ReadText(queue.PathOf(name)) : null;
        queue.note.Remember(name, text);
        return text;
    }

    /// <summary>
    /// Writes what is due without waiting for the frame to end, which must not be in the middle of a step. As there may be
    /// no later frame to try again in, it waits for files that are held.
    /// </summary>
    public static void Flush()
    {
        var queue = World.Current.Saves;
        if (queue.IsBehind)
            queue.Attempt(() => HeldFiles.WaitOut(queue.Save));
    }

    /// <summary>Tries again in the next frame what cannot be written.</summary>
    internal void WriteAll()
    {
        if (IsBehind)
            Attempt(() => HeldFiles.Hurry(Save));
    }

    bool IsBehind => due.Count > 0 || changes.Count > 0;

    void TakeUpLastSave()
    {
        lastSaveIsUnknown = true;
        foreach (var (name, text) in note.Read())
            Take(name, text);
        lastSaveIsUnknown = false;
        isNoted = true;
        HeldFiles.Hurry(Save);
    }

    void Save()
    {
        if (isHeldBack || lastSaveIsUnknown)
            return;
        TakeWhatIsDue();
        if (changes.Count == 0)
            return;
        try
        {
            foreach (var (name, change) in changes)
                Prepare(PathOf(name), change);
            if (changes.Count > 1 || note.Exists)
                Note();
            PutInPlace();
        }
        catch
        {
            Note();
            throw;
        }
        note.Delete();
    }

    void TakeWhatIsDue()
    {
        var files = due;
        due = []; // a file may change again while its content is made
        try
        {
            string?[] texts =
            [
                .. files.Select(file => HeldFiles.IsOutOfReach(PathOf(file.Name)) ? null : file.Content()),
            ];
            foreach (var (file, text) in files.Zip(texts))
                if (text == null)
                    leftOut.Add(file);
                else
                {
                    leftOut.Remove(file);
                    Take(file.Name, text, file);
                }
        }
        catch
        {
            due = [.. files.Union(due)];
            isNoted = false;
            throw;
        }
    }

    void Take(string name, string text, ISavedFile? file = null)
    {
        changes.TryAdd(name, new(file));
        changes[name].Text = text;
        changes[name].IsPrepared = false;
        isNoted = false;
    }

    static void Prepare(string path, Change change)
    {
        if (change.IsPrepared && File.Exists(path + AtomicFile.TemporarySuffix))
            return;
        change.BackupName ??= change.File?.BackupName() ?? "";
        AtomicFile.Prepare(path, Encoding.UTF8.GetBytes(change.Text));
        change.IsPrepared = true;
    }

    void Note()
    {
        if (isNoted)
            return;
        var texts = new Json();
        foreach (var (name, change) in changes)
            texts[name] = change.Text;
        note.Write(texts);
        isNoted = true;
    }

    /// <summary>A file that is held does not keep the others waiting.</summary>
    void PutInPlace()
    {
        Exception? failure = null;
        foreach (var (name, change) in changes.ToArray())
            try
            {
                AtomicFile.PutInPlace(
                    PathOf(name),
                    change.BackupName is { Length: > 0 } backup ? PathOf(backup) : null
                );
                note.Remember(name, change.Text);
                changes.Remove(name);
                isNoted = false; // or the next launch might put this text over a restored one
            }
            catch (IOException error)
            {
                failure = error;
            }
        if (failure != null)
            ExceptionDispatchInfo.Throw(failure);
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

    sealed class Change(ISavedFile? file)
    {
        public ISavedFile? File => file;
        public string Text { get; set; } = "";

        /// <summary>The text waits beside the old file.</summary>
        public bool IsPrepared { get; set; }

        /// <summary>Of the old file, which is judged once, however long it is held. Empty when it is not kept.</summary>
        public string? BackupName { get; set; }
    }
}
