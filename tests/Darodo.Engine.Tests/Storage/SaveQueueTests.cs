using System.Security.Cryptography;

namespace Darodo.Engine.Tests;

public class SaveQueueTests : EngineTest
{
    static readonly string[] Names = ["one", "two", "three"];

    [Fact]
    public void Wherever_a_save_is_cut_short_all_files_are_old_or_all_are_new()
    {
        Save("old");
        List<Dictionary<string, byte[]>> copies = [Copy()];
        void Record(string _) => copies.Add(Copy());
        AtomicFile.Changed += Record;
        Save("new");
        AtomicFile.Changed -= Record;

        var outcomes = copies.Select(copy =>
        {
            foreach (string file in Directory.GetFiles(Home))
                File.Delete(file);
            foreach (var (path, content) in copy)
                File.WriteAllBytes(path, content);
            Restart();
            return string.Join(' ', Names.Select(name => File.ReadAllText(Path.Combine(Home, name))));
        });

        Assert.Equal(["old old old", "new new new"], outcomes.Distinct());
    }

    /// <summary>As after a copy made while the game was saving, or in a folder that came from somebody else.</summary>
    [Theory]
    [InlineData("one", "half")]
    [InlineData("one", "new", "two", "half")]
    [InlineData("../{0}/one", "new")]
    [InlineData("one", "new", "..", "new")]
    public void A_list_that_does_not_fit_its_files_changes_nothing(params string[] listed)
    {
        Save("old");
        var list = new Json();
        foreach (string[] pair in listed.Chunk(2))
        {
            string name = string.Format(pair[0], Path.GetFileName(Home));
            list[name] = new Json { ["digest"] = Convert.ToHexString(SHA256.HashData("new"u8)) };
            File.WriteAllText(Path.Combine(Home, name) + AtomicFile.TemporarySuffix, pair[1]);
        }
        File.WriteAllText(Path.Combine(Home, "saving.json"), list.ToString());

        Restart();

        Assert.All(Names, name => Assert.Equal("old", File.ReadAllText(Path.Combine(Home, name))));
        Save("newer");
        Assert.All(Names, name => Assert.Equal("newer", File.ReadAllText(Path.Combine(Home, name))));
    }

    [Fact]
    public void A_file_that_cannot_be_written_holds_up_the_others_and_is_reported_once()
    {
        Save("old");
        var blocker = Directory.CreateDirectory(Path.Combine(Home, "two" + AtomicFile.TemporarySuffix));
        Save("new");
        World.RunFrame();
        Assert.All(Names, name => Assert.Equal("old", File.ReadAllText(Path.Combine(Home, name))));
        Assert.Single(TakeErrors());

        blocker.Delete();
        World.RunFrame();
        Assert.All(Names, name => Assert.Equal("new", File.ReadAllText(Path.Combine(Home, name))));
    }

    void Save(string content)
    {
        foreach (string name in Names)
            SaveQueue.Add(new Note(name, content));
        World.RunFrame();
    }

    Dictionary<string, byte[]> Copy() => Directory.GetFiles(Home).ToDictionary(path => path, File.ReadAllBytes);

    sealed record Note(string Name, string Text) : ISavedFile
    {
        public string? BackupName => Name == "two" ? "two.bak" : null;

        public string Content() => Text;
    }
}
