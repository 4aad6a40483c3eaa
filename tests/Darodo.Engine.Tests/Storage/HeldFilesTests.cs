/*
 * Tests how file writing and logging cope with paths they cannot use. Directories placed where a
 * file should go provoke the failures, and an open handle stands for another program using the
 * file.
 */
namespace Darodo.Engine.Tests;

public sealed class HeldFilesTests : EngineTest
{
    [Fact]
    public void A_file_that_cannot_be_replaced_counts_as_held_for_as_long_as_it_is_in_use()
    {
        string path = Path.Combine(Home, "file");
        string backup = Directory.CreateDirectory(Path.Combine(Home, "backup")).FullName;
        File.WriteAllText(path, "old");

        // The write is refused both times because the backup path is a directory; only the open
        // handle makes the first refusal count as held.
        using (File.Open(path, FileMode.Open, FileAccess.Read, FileShare.Read))
            Assert.True(HeldFiles.IsHeld(Refusal()));
        Assert.False(HeldFiles.IsHeld(Refusal()));
        Assert.Equal("old", File.ReadAllText(path));

        IOException Refusal() => Assert.ThrowsAny<IOException>(() => AtomicFile.Write(path, "new", backup));
    }

    [Fact]
    public void A_log_that_cannot_make_way_is_added_to()
    {
        string log = Path.Combine(Home, LogFile.Name);
        File.WriteAllText(log, "before\n");
        // A directory under this name keeps the old log from being moved there, so the new line
        // must follow the old one.
        Directory.CreateDirectory(Path.Combine(Home, "log.previous.txt"));

        using (new LogFile(Home))
            Log.Info("after");

        Assert.Matches("^before\n.* after\n$", File.ReadAllText(log).ReplaceLineEndings("\n"));
    }

    [Fact]
    public void A_line_that_can_be_neither_logged_nor_printed_is_dropped()
    {
        Directory.CreateDirectory(Path.Combine(Home, LogFile.Name));
        var usual = Console.Error;
        // Automatic flushing sends each line to the throwing stream at once. The test passes if no
        // exception gets out.
        Console.SetError(new StreamWriter(new FullDisk()) { AutoFlush = true });
        try
        {
            using (new LogFile(Home))
                Log.Info("dropped");
        }
        finally
        {
            Console.SetError(usual);
        }
    }

    sealed class FullDisk : MemoryStream
    {
        public override void Write(ReadOnlySpan<byte> buffer) => throw new IOException("No space left.");
    }
}
