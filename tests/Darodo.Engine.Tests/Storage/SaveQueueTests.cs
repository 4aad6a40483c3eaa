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
            foreach (var file in Directory.GetFiles(Home))
                File.Delete(file);
            foreach (var (path, content) in copy)
                File.WriteAllBytes(path, content);
            Restart();
            return string.Join(' ', Names.Select(name => File.ReadAllText(Path.Combine(Home, name))));
        });

        Assert.Equal(["old old old", "new new new"], outcomes.Distinct());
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
        foreach (var name in Names)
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
