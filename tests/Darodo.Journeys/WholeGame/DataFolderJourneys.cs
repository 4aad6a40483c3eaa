/*
 * Spoils or blocks the files in Home, starts the game there and checks what the player gets back.
 * LeaveASave first makes a profile with a backup; then either Harm damages the files or folders
 * are put in the way of writing. LaunchAloud sends the game's log to standard output, which Play
 * returns for the assertions. The last test holds the folder's lock and expects another copy of
 * the game to refuse to start.
 */
namespace Darodo.Journeys;

/// <summary>The whole game on a data folder that has come to harm.</summary>
public sealed class DataFolderJourneys : Journey
{
    /// <summary>
    /// The last event played in the profile that LeaveASave stores. Finding it again shows that the
    /// backup was read and no new profile begun.
    /// </summary>
    const int MidCampaignEvent = 40;
    const string Damaged = "Couldn't read player settings file";

    [Theory]
    [InlineData("missing")]
    [InlineData("empty")]
    [InlineData("truncated")]
    [InlineData("garbled")]
    public void The_backup_alone_brings_the_player_back(string harm)
    {
        Play(LeaveASave);
        foreach (string file in Directory.GetFiles(Home).Where(file => !file.EndsWith(ProfileFile.BackupName)))
            Harm(file, harm);

        string log = Play(static game =>
        {
            game.ProvokedErrors.Add(Damaged);
            LaunchAloud(game);
            Assert.Equal(MidCampaignEvent, Profile.eventProgress.LastPlayedEventID);
            OpenACrate(game);
        });

        Assert.Contains("restored from its backup", log);
        // A missing file leaves nothing to keep; the other three harms do.
        if (harm != "missing")
            Assert.Contains("kept as", log);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_folder_that_takes_no_writes_is_played_from_and_left_as_it_is(bool holdsASave)
    {
        if (holdsASave)
            Play(LeaveASave);
        // With this table gone from the folder and no way to write it, the game has to fall back
        // on the shipped ones. Where the file doesn't exist, File.Delete does nothing.
        File.Delete(Path.Combine(Home, "items12.json"));
        var before = Directory.GetFiles(Home).ToDictionary(file => file, File.ReadAllText);

        // Rights do not stop an administrator; a folder in the place of each temporary file stops anyone.
        foreach (string name in ShippedFolder.Open().FileNames().Concat(["settings.json", "server.json"]))
            Directory.CreateDirectory(Path.Combine(Home, name + AtomicFile.TemporarySuffix));
        string log = Play(
            static game =>
            {
                game.ProvokedErrors.AddRange("Couldn't bring the data folder", "Could not save");
                LaunchAloud(game);
                // A static lambda can't capture holdsASave, so the value travels as the text
                // "True" or "False".
                if (bool.Parse(Argument))
                    OpenACrate(game);
                else
                    new TutorialPupil(game).Begin();
            },
            $"{holdsASave}"
        );

        Assert.Contains("the shipped tables are used", log);
        Assert.Contains("Could not save", log);
        Assert.All(
            before.Where(file => file.Key.Contains(".json")),
            file => Assert.Equal(file.Value, File.ReadAllText(file.Key))
        );
    }

    [Fact]
    public void A_second_copy_of_the_game_says_so_and_leaves()
    {
        // Held until the test ends, so the copy started below finds the folder taken.
        using var first = FolderLock.Take(Home);

        var failure = Assert.Throws<PlaytestFailure>(() =>
            Subprocess.Run(typeof(GameHost).Assembly.Location, ["--home", Home], TimeSpan.FromMinutes(1))
        );

        Assert.Contains("already running", failure.Message);
        // The refused launch may not add files of its own.
        Assert.Single(Directory.GetFiles(Home));
    }

    static void LeaveASave(Playtester game)
    {
        new Shopper(game).Enter(TestProfile.Rich);
        game.Frame();
        Profile.SaveSettings(); // once more, for the backup
    }

    static void LaunchAloud(Playtester game)
    {
        // Subscribed before the launch, so that messages from the start-up are caught too.
        Log.Written += (_, message) => Console.WriteLine(message);
        game.Launch();
    }

    /// <summary>Needs the tables, the texts, the profile and the server.</summary>
    static void OpenACrate(Playtester game)
    {
        var menu = new MenuWalker(game);
        menu.GoTo("garage_crates");
        long cash = Profile.Cash;
        menu.Buy("openx5");
        game.Until(() => Profile.Cash < cash, "the crate to be paid for");
    }

    static void Harm(string file, string how)
    {
        // Read before anything is changed, as the harms work on the old content. Of 900 bytes,
        // "truncated" keeps the first 450, while "garbled" keeps the length and overwrites bytes
        // 300 to 599. The fixed seed gives the same garbage in each run.
        byte[] content = File.ReadAllBytes(file);
        if (how == "garbled")
            new Random(1).NextBytes(content.AsSpan(content.Length / 3, content.Length / 3));
        if (how == "missing")
            File.Delete(file);
        else
            File.WriteAllBytes(
                file,
                content[
                    ..(
                        how switch
                        {
                            "empty" => 0,
                            "truncated" => content.Length / 2,
                            _ => content.Length,
                        }
                    )
                ]
            );
    }
}
