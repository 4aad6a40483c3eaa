namespace Darodo.Engine.Tests;

public sealed class HeldFilesTests : EngineTest
{
    [Fact]
    public void A_file_that_cannot_be_replaced_counts_as_held_for_as_long_as_it_is_in_use()
    {
        string path = Path.Combine(Home, "file");
        string backup = Directory.CreateDirectory(Path.Combine(Home, "backup")).FullName;
        File.WriteAllText(path, "old");

        using (File.Open(path, FileMode.Open, FileAccess.Read, FileShare.Read))
            Assert.True(HeldFiles.IsHeld(Refusal()));
        Assert.False(HeldFiles.IsHeld(Refusal()));
        Assert.Equal("old", File.ReadAllText(path));

        IOException Refusal() => Assert.ThrowsAny<IOException>(() => AtomicFile.Write(path, "new", backup));
    }
}
