/*
 * Tests that files saved together change together, through crashes, blocked files and restored
 * copies. Saves are queued and written when a frame runs; a save that cannot finish waits and is
 * kept in a note, saving.json, which the next start reads. Directories set in the way of a file,
 * its backup or its temporary copy block a write until they are deleted. The tests then compare
 * the files' contents and the number of errors logged.
 */
using System.Security.Cryptography;
using System.Text;

namespace Darodo.Engine.Tests;

public class SaveQueueTests : EngineTest
{
    static readonly string[] Names = ["one", "two", "three"];

    /// <param name="stuck">A file that could not be replaced since before the old contents were saved.</param>
    [Theory]
    [InlineData(2, null)]
    [InlineData(3, null)]
    [InlineData(3, "one")]
    [InlineData(3, "two")]
    public void Wherever_a_save_is_cut_short_all_files_are_old_or_all_are_new(int files, string? stuck)
    {
        // A directory under the file's own name blocks both saves, the old one and the new one.
        var obstacle = stuck == null ? null : Directory.CreateDirectory(Path.Combine(Home, stuck));
        Save("old", files);
        List<Dictionary<string, byte[]>> copies = [Copy()];
        // Copies the folder at each change on disk, so each copy is what a crash at that moment
        // would leave.
        void Record(string _) => copies.Add(Copy());
        AtomicFile.Changed += Record;
        Save("new", files);
        AtomicFile.Changed -= Record;
        // With the obstacle gone, one more frame lets the waiting save finish, which gives the
        // last copy.
        obstacle?.Delete();
        World.RunFrame();
        copies.Add(Copy());

        var outcomes = copies.Select(copy =>
        {
            string folder = Directory.CreateDirectory(Path.Combine(Home, "copy")).FullName;
            foreach (var (name, content) in copy)
                File.WriteAllBytes(Path.Combine(folder, name), content);
            // Starting a world on the copy carries out the recovery, and disposing of it frees the
            // folder for reading.
            new World(new() { Home = folder }).Dispose();
            var contents = Names[..files].Select(name => File.ReadAllText(Path.Combine(folder, name)));
            // Equal contents collapse into one word, so a mixture reads "old and new" and fails
            // the comparison below.
            string outcome = string.Join(" and ", contents.Distinct());
            Directory.Delete(folder, recursive: true);
            return outcome;
        });

        Assert.Equal(["old", "new"], outcomes.Distinct());
        Assert.Equal(stuck == null ? 0 : 1, TakeErrors().Length);
    }

    [Fact]
    public void A_save_that_has_to_wait_is_kept_after_a_crash_too()
    {
        Save("old");
        string note = Path.Combine(Home, "saving.json");
        string kept = Path.Combine(Home, "kept");
        void Keep(string changed)
        {
            // The event also comes when the note is deleted, hence the check that it exists.
            // Copying does not overwrite, so a second note within this save would throw.
            if (changed == note && File.Exists(note))
                File.Copy(note, kept);
        }
        AtomicFile.Changed += Keep;
        Save("new");
        AtomicFile.Changed -= Keep;
        string obstacle = Path.Combine(Home, "two" + AtomicFile.TemporarySuffix);
        // The restart finds a note to carry out but cannot write "two", so that save has to wait,
        // and "newer" then waits behind it. The second restart must find the newer contents.
        Restart(meanwhile: () =>
        {
            File.Move(kept, note); // as if the game had died before it deleted the note
            Directory.CreateDirectory(obstacle);
        });
        Save("newer");
        Restart(meanwhile: () => Directory.Delete(obstacle));

        Assert.Single(TakeErrors());
        Assert.All(Names, name => Assert.Equal("newer", File.ReadAllText(Path.Combine(Home, name))));
    }

    /// <param name="copied">The file that the player puts back while the game is closed.</param>
    [Theory]
    [InlineData("one", "better")]
    [InlineData("one", "old")]
    [InlineData("two", "better")]
    public async Task What_was_restored_since_a_save_had_to_wait_stays(string copied, string content)
    {
        Save("old");
        // The file "two" is the one with a backup, so a directory under the backup's name stops
        // its replacement.
        var obstacle = Directory.CreateDirectory(Path.Combine(Home, "two.bak"));
        Save("new");
        var scan = Task.CompletedTask;
        Restart(meanwhile: () =>
        {
            obstacle.Delete();
            string path = Path.Combine(Home, copied);
            File.WriteAllText(path, content);
            // Nobody else can open the file for the first 100 ms of the restart, so the recovery
            // has to wait before it can tell what the player put there.
            var scanned = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.None);
            scan = Task.Run(async () =>
            {
                await Task.Delay(100);
                scanned.Dispose();
            });
        });
        // The handle must be closed before the files are read below.
        await scan;

        Assert.Single(TakeErrors());
        // The player's file wins even where it equals the older save; the others still get the
        // contents that waited.
        Assert.Equal(
            Names.Select(name => name == copied ? content : "new"),
            Names.Select(name => File.ReadAllText(Path.Combine(Home, name)))
        );
    }

    [Fact]
    public void What_was_restored_stays_though_the_file_was_gone_for_a_while()
    {
        Save("old");
        var obstacle = Directory.CreateDirectory(Path.Combine(Home, "two" + AtomicFile.TemporarySuffix));
        Save("new");
        string path = Path.Combine(Home, "two");
        // The obstacle is still there, so the save goes on waiting while its file is missing, and
        // "newer" joins it before the player's file appears.
        Restart(meanwhile: () => File.Delete(path));
        Save("newer");
        Restart(meanwhile: () =>
        {
            File.WriteAllText(path, "better");
            obstacle.Delete();
        });

        Assert.Equal("better", File.ReadAllText(path));
        TakeErrors();
    }

    /// <summary>As in a folder that came from somebody else, or from a damaged disk.</summary>
    [Theory]
    [InlineData("""{"one":"new","two":""")]
    [InlineData("""{"one":"new","two":"mew"}""", """{"one":"new","two":"new"}""")]
    [InlineData("""{"one":"new","../{0}/two":"new"}""")]
    [InlineData("""{"one":"new","..":"new"}""")]
    [InlineData("""{"one":"new","two":{}}""")]
    public void A_damaged_or_strange_note_changes_nothing(string texts, string? digested = null)
    {
        Save("old");
        // Makes a path that leaves the folder and comes back to a real file, so it must be refused
        // for its form and not because nothing is there.
        texts = texts.Replace("{0}", Path.GetFileName(Home));
        // The digest fits the text unless another text is given. "mew" is thus refused for its
        // digest, while the strange names and the object in place of a text carry a matching one.
        string digest = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(digested ?? texts)));
        File.WriteAllText(Path.Combine(Home, "saving.json"), $$"""{"texts":{{texts}},"digest":"{{digest}}"}""");

        Restart();

        Assert.All(Names, name => Assert.Equal("old", File.ReadAllText(Path.Combine(Home, name))));
        // A refused note must not get in the way of later saves.
        Save("newer");
        Assert.All(Names, name => Assert.Equal("newer", File.ReadAllText(Path.Combine(Home, name))));
    }

    [Fact]
    public void A_file_that_cannot_be_written_holds_up_the_others_and_is_reported_once()
    {
        Save("old");
        var blocker = Directory.CreateDirectory(Path.Combine(Home, "two" + AtomicFile.TemporarySuffix));
        Save("new");
        // The second attempt fails as well but adds no second error. The file "one" stays old too,
        // although nothing blocks it.
        World.RunFrame();
        Assert.All(Names, name => Assert.Equal("old", File.ReadAllText(Path.Combine(Home, name))));
        Assert.Single(TakeErrors());

        blocker.Delete();
        // A frame is enough to try again; nothing is queued anew.
        World.RunFrame();
        Assert.All(Names, name => Assert.Equal("new", File.ReadAllText(Path.Combine(Home, name))));
    }

    [Fact]
    public void A_write_that_fails_leaves_the_save_that_waits_for_its_file_as_it_is()
    {
        string path = Path.Combine(Home, "one");
        var obstacle = Directory.CreateDirectory(path);
        Save("saved", 1);
        // The direct write meets the same obstacle. Its contents must not take the place of those
        // that wait, or "refused" would appear once the path is free.
        Assert.ThrowsAny<IOException>(() => AtomicFile.Write(path, "refused"));
        obstacle.Delete();
        World.RunFrame();

        Assert.Equal("saved", File.ReadAllText(path));
        Assert.Single(TakeErrors());
    }

    void Save(string content, int files = 3)
    {
        // Queues all the files before the frame runs, so they are written as one save.
        foreach (string name in Names[..files])
            SaveQueue.Add(new Note(name, content));
        World.RunFrame();
    }

    /// <summary>
    /// Takes only files directly in the folder, so the directories that serve as obstacles are left
    /// out.
    /// </summary>
    Dictionary<string, byte[]> Copy() =>
        Directory.GetFiles(Home).ToDictionary(path => Path.GetFileName(path), File.ReadAllBytes);

    sealed record Note(string Name, string Text) : ISavedFile
    {
        public string Content() => Text;

        /// <summary>
        /// One file with a backup among others without lets each save go through both ways of
        /// replacing a file.
        /// </summary>
        public string? BackupName() => Name == "two" ? "two.bak" : null;
    }
}
