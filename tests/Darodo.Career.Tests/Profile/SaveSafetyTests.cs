/*
 * Checks that the player's progress survives damaged, missing, locked and unwritable files. Most
 * tests begin with PlayAWhile, which leaves 2000 cash in the stored profile and 1000 in its
 * backup, so the cash after a launch tells which of the two was read. A test then harms files,
 * relaunches, and compares the profile in memory with the files on disk. Changes reach the disk
 * through a queue that works as frames run, so RunFrames has to come between a change and a look
 * at its file. Files that could not be read are kept beside the others under names with ".bad".
 */
using System.Diagnostics;

namespace Darodo.Career.Tests.Profile;

public class SaveSafetyTests : LaunchTest
{
    [Theory]
    [InlineData("emptied")]
    [InlineData("cut in half")]
    [InlineData("cut after a whole block")]
    [InlineData("one letter changed")]
    [InlineData("zeroed")]
    [InlineData("not an object")]
    public void A_damaged_profile_is_set_aside_and_costs_only_the_last_change(string damage)
    {
        PlayAWhile();
        string good = File.ReadAllText(PathOf(ProfileName));
        // Most cases harm the encrypted text. The last one encrypts well and parses as JSON, but
        // holds an array where an object is needed.
        string bad = damage switch
        {
            "emptied" => "",
            "cut in half" => good[..(good.Length / 2)],
            "cut after a whole block" => good[..640],
            "one letter changed" => WithLetterChanged(good, 500),
            "zeroed" => new string('\0', good.Length),
            _ => ShippedToPersistentCopy.Encrypt("[1]"),
        };
        File.WriteAllText(PathOf(ProfileName), bad);

        // The launch falls back on the backup, and the frames after it write the recovered profile
        // to its place.
        Relaunch();
        RunFrames();

        Assert.Equal(1000, Profile.Cash);
        Assert.Equal(1000, ReadData(ProfileName)["cash"].Int);
        // The damaged text must be kept exactly as it was found, and not as a repaired copy.
        Assert.Equal(bad, File.ReadAllText(PathOf(ProfileName + ".bad")));
        Assert.StartsWith("Couldn't read player settings file", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData("emptied")]
    [InlineData("cut in half")]
    public void A_damaged_file_gives_way_to_the_save_that_waits_for_it(string damage)
    {
        PlayAWhile();
        // While writes to the settings are blocked, the new cash and setting cannot all reach
        // their files. They have to survive in the save that waits.
        var blocker = BlockWrites("settings.json");
        Profile.Cash = 3000;
        LocalSettings.Set("kept", 1);
        RunFrames();
        string[] files = [PathOf(ProfileName), PathOf("settings.json")];
        foreach (string file in files)
        {
            string good = File.ReadAllText(file);
            File.WriteAllText(file, damage == "emptied" ? "" : good[..(good.Length / 2)]);
        }
        // Read again after the harm, so that the files set aside can be compared with what was
        // really there.
        string[] damaged = [.. files.Select(File.ReadAllText)];

        // The first launch still meets the block, and the second does not. The waiting save has to
        // outlast both and win over the older backup.
        Relaunch();
        blocker.Delete();
        Relaunch();

        Assert.Equal((3000, 1), (ReadData(ProfileName)["cash"].Int, LocalSettings.Int("kept")));
        Assert.Equal(damaged, files.Select(file => File.ReadAllText(file + ".bad")));
        TakeErrors();
    }

    [Fact]
    public void Damage_is_noticed_in_whichever_block_it_lies()
    {
        PlayAWhile();
        string good = File.ReadAllText(PathOf(ProfileName));

        // A step of 7 moves through the text, so that the changed letter falls at many different
        // offsets within the blocks.
        for (int at = 0; at < good.Length - 4; at += 7)
            Assert.Throws<InvalidDataException>(() =>
                ShippedToPersistentCopy.Decrypt(WithLetterChanged(good, at))
            );
    }

    [Fact]
    public void With_the_backup_damaged_too_the_player_starts_afresh_and_every_bad_file_is_kept()
    {
        PlayAWhile();
        // The name for the damaged profile is already taken. The new file has to get another name
        // instead of replacing the earlier one.
        File.WriteAllText(PathOf(ProfileName + ".bad"), "earlier");
        File.WriteAllText(PathOf(ProfileName), "profile");
        File.WriteAllText(PathOf(ProfileFile.BackupName), "backup");

        Relaunch();
        Save();

        Assert.False(Profile.TutorialPassed);
        Assert.NotNull(Profile.getCurrentCar());
        // The names may carry a suffix, so the files are found by pattern and compared by content
        // in sorted order.
        Assert.Equal(
            ["backup", "earlier", "profile"],
            Directory.GetFiles(Home, "*.bad*").Select(File.ReadAllText).Order()
        );
        Assert.Equal(2, TakeErrors().Length);
    }

    [Fact]
    public void A_profile_damaged_while_the_game_runs_does_not_become_the_backup()
    {
        PlayAWhile();
        // A save normally turns the stored profile into the backup. Here that would replace the
        // good 1000 with damaged text, so the backup must stay while 3000 is written.
        File.WriteAllText(PathOf(ProfileName), "damaged");

        Profile.Cash = 3000;
        RunFrames();

        Assert.Equal(
            (3000, 1000),
            (ReadData(ProfileName)["cash"].Int, ReadData(ProfileFile.BackupName)["cash"].Int)
        );
        Assert.Single(TakeErrors());
    }

    [Theory]
    [InlineData(ProfileName, 1000)]
    [InlineData(ProfileFile.BackupName, 2000)]
    [InlineData(DefaultName, 2000)]
    [InlineData("settings.json", 2000)]
    [InlineData("items12.json", 2000)]
    public void No_single_lost_file_loses_the_player(string lost, int cash)
    {
        PlayAWhile();
        File.Delete(PathOf(lost));
        // A half-written temporary file lies beside the lost one, as after a crash during a write.
        // It must not be taken for the real file.
        File.WriteAllText(PathOf(lost + AtomicFile.TemporarySuffix), "half a write");

        Relaunch();

        Assert.Equal(cash, Profile.Cash);
        Assert.NotNull(Profile.GetInstalledCarUpgrade(CarParts.Speed));
    }

    /// <param name="isCopy">Copied from a folder in which it was cut short.</param>
    [Theory]
    [InlineData(DefaultName, false, 1)]
    [InlineData("seasons12.json", false, 0)]
    [InlineData("economy2.json", true, 0)]
    public void A_damaged_shipped_file_is_copied_again(string damaged, bool isCopy, int errors)
    {
        PlayAWhile();
        string good = File.ReadAllText(PathOf(damaged));
        // A copy is stored properly with its JSON cut short, so only parsing can find the fault.
        // In the other cases the stored text itself is cut.
        if (isCopy)
            WriteData(damaged, ShippedFolder.Open().ReadText(damaged)[..128]);
        else
            File.WriteAllText(PathOf(damaged), good[..128]);

        Relaunch();

        Assert.Equal(2000, Profile.Cash);
        Assert.Equal(good, File.ReadAllText(PathOf(damaged)));
        Assert.True(File.Exists(PathOf(damaged + ".bad")));
        Assert.Equal(errors, TakeErrors().Length);
    }

    [Theory]
    [InlineData("seasons12.json")]
    [InlineData(ProfileName)]
    public void A_table_that_is_damaged_where_it_was_shipped_costs_no_profile(string damaged)
    {
        PlayAWhile();
        Profile.eventProgress.LastPlayedEventID = 5;
        RunFrames();
        string saved = File.ReadAllText(PathOf(ProfileName));
        string whole = ShippedFolder.location;
        string folder = Directory.CreateDirectory(PathOf("shipped")).FullName;
        // The folder is copied so that one file can be broken without touching the data that other
        // tests use.
        foreach (string file in Directory.GetFiles(whole))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        File.WriteAllText(Path.Combine(folder, damaged), "{");

        Restart(killed: true);
        // Set between Restart and Launch, so that this launch is the one that meets the broken
        // folder.
        ShippedFolder.location = folder;
        Launch();
        // The broken table must not be blamed on the profile: its file stays the same to the
        // letter.
        Assert.Equal(saved, File.ReadAllText(PathOf(ProfileName)));

        Relaunch();
        Assert.Equal(2000, Profile.Cash);
        TakeErrors();
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("empty")]
    [InlineData("truncated")]
    [InlineData("garbled")]
    public void Harm_to_each_file_in_turn_leaves_the_player_and_every_table_whole(string harm)
    {
        PlayAWhile();
        Save(); // the backup now holds the same
        var shipped = ShippedFolder.Open();
        // GetFiles returns an array taken before the loop, so files set aside on the way are not
        // harmed in their turn. Each pass starts from what the last one repaired.
        foreach (string file in Directory.GetFiles(Home))
        {
            string good = File.ReadAllText(file);
            if (harm == "missing")
                File.Delete(file);
            else
                File.WriteAllText(
                    file,
                    harm switch
                    {
                        "empty" => "",
                        "truncated" => good[..(good.Length / 2)],
                        _ => WithLetterChanged(good, 0),
                    }
                );

            Relaunch();
            RunFrames();

            Assert.Equal((2000, 2000), (Profile.Cash, ReadData(ProfileName)["cash"].Long));
            string name = Path.GetFileName(file);
            // Shipped tables must come back letter for letter. The profile is left out because it
            // is saved anew, and its cash was checked above.
            if (name != ProfileName && shipped.FileNames().Contains(name))
                Assert.Equal(good, File.ReadAllText(file));
            // Some harm passes without an error, which All accepts. Any error that is reported
            // must name the file that was set aside.
            Assert.All(TakeErrors(), error => Assert.Contains($"{file}.bad", error));
        }
    }

    [Fact]
    public async Task A_file_that_another_program_holds_for_a_moment_is_waited_for()
    {
        PlayAWhile();
        LocalSettings.Set("kept", 1);
        RunFrames();
        foreach (string file in Directory.GetFiles(Home))
        {
            // FileShare.None makes other attempts to open the file fail until this handle is
            // disposed.
            var held = File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
            // The release runs on another thread, because Relaunch keeps this one busy while it
            // waits.
            var release = Task.Run(async () =>
            {
                await Task.Delay(50);
                held.Dispose();
            });
            Relaunch();
            // The file is on both sides only so that a failed comparison names it.
            Assert.Equal((file, 2000, 1), (file, Profile.Cash, LocalSettings.Int("kept")));
            // The handle has to be gone before the next file is opened, or two files would be held
            // at once.
            await release;
            Assert.False(ShippedToPersistentCopy.CopyFailed);
        }
        // A file that is merely held must not be treated as damaged.
        Assert.Empty(Directory.GetFiles(Home, "*.bad*"));
    }

    [Fact]
    public void A_hold_while_the_game_runs_stops_no_frame_and_loses_nothing()
    {
        PlayAWhile();
        using (File.Open(PathOf(ProfileName), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Profile.Cash = 3000;
            var running = Stopwatch.StartNew();
            // Ten frames within 4 seconds show that a running game does not stand still for the
            // held file. The queue does not count as failing yet either.
            RunFrames(10);
            Assert.InRange(running.Elapsed.TotalSeconds, 0, 4);
            Assert.False(SaveQueue.IsFailing);

            // The profile's file is still locked here, so the 3000 can only come from the save
            // that waits.
            Relaunch();
            Assert.Equal(3000, Profile.Cash);
        }
        RunFrames();

        Assert.Equal(3000, ReadData(ProfileName)["cash"].Int);
    }

    [Fact]
    public async Task A_game_that_ends_waits_for_a_file_that_is_held()
    {
        PlayAWhile();
        var held = File.Open(PathOf(ProfileName), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        Profile.Cash = 3000;
        RunFrames();
        var release = Task.Run(async () =>
        {
            await Task.Delay(300);
            held.Dispose();
        });
        // Quitting runs on this thread while the file is held for another 300 ms. It has to wait
        // for the release, as no later frame will write the 3000.
        World.AnnounceQuit();
        await release;

        Assert.Equal(3000, ReadData(ProfileName)["cash"].Int);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void While_another_program_holds_the_profile_the_backup_is_played_and_nothing_is_saved(
        bool holdsSettings
    )
    {
        PlayAWhile();
        string[] files = [PathOf(ProfileName), PathOf("settings.json")];
        string[] before = [.. files.Select(File.ReadAllText)];
        // ToList opens the files at once. Without it the query would stay lazy and nothing would
        // be held during the launch.
        var holds = files
            .Take(holdsSettings ? 2 : 1)
            .Select(path => File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            .ToList();
        // The holds are released only after Relaunch returns, so the launch has to give up on them
        // and not wait for their end.
        using (new Impatience())
            Relaunch();
        holds.ForEach(file => file.Dispose());
        Assert.Equal(1000, Profile.Cash);

        // The files are free again, but the game is playing the backup's 1000. Saving now would
        // overwrite the newer 2000 that it could not read, so every write is refused.
        Profile.Cash = 5;
        LocalSettings.Set("tutCutscene", 7);
        RunFrames();
        Assert.False(Profile.CreateDefaultSettingsFile());

        Assert.Equal(before, files.Select(File.ReadAllText));
        Assert.True(SaveQueue.IsFailing);
        Assert.Contains("Couldn't read player settings file", TakeErrors());
    }

    [Fact]
    public void No_new_game_begins_while_the_last_save_of_the_old_one_is_out_of_reach()
    {
        PlayAWhile();
        // Both using statements cover only the relaunch. The refusal below therefore has to last
        // after the file is free again.
        using (File.Open(PathOf("saving.json"), FileMode.Create, FileAccess.Write, FileShare.None))
        using (new Impatience())
            Relaunch();

        Assert.False(Profile.CreateDefaultSettingsFile());
        Assert.Equal(2000, Profile.Cash);
        TakeErrors();
    }

    [Theory]
    [InlineData("", "", null)]
    [InlineData("garbage", "", SaveNews.FromBackup)]
    [InlineData("missing", "", SaveNews.FromBackup)]
    [InlineData("garbage", "garbage", SaveNews.StartedOver)]
    [InlineData("missing", "garbage", SaveNews.StartedOver)]
    [InlineData("missing", "missing", SaveNews.StartedOver)]
    public void The_player_hears_once_of_a_save_that_was_lost(string profile, string backup, string? news)
    {
        PlayAWhile();
        Assert.Null(SaveNews.Next()); // after the first launch
        // An empty word leaves that file alone, which gives the case without any news.
        foreach (var (name, harm) in new[] { (ProfileName, profile), (ProfileFile.BackupName, backup) })
            if (harm == "missing")
                File.Delete(PathOf(name));
            else if (harm != "")
                File.WriteAllText(PathOf(name), harm);

        Relaunch();
        // The two calls run from left to right: the first hands the news over, and the second
        // finds none.
        Assert.Equal((news, null), (SaveNews.Next(), SaveNews.Next()));
        Profile.SaveSettings();
        RunFrames();

        Relaunch();
        Assert.Null(SaveNews.Next());
        TakeErrors();
    }

    [Fact]
    public void A_full_disk_keeps_the_old_profile_is_reported_once_and_is_made_good_later()
    {
        PlayAWhile();
        var blocker = BlockWrites(ProfileName);

        Profile.Cash = 3000;
        // Several frames retry the write, but the failure is reported once and the old 2000 stays
        // in the file.
        RunFrames(5);
        Assert.Equal(2000, ReadData(ProfileName)["cash"].Int);
        Assert.Single(TakeErrors());

        blocker.Delete();
        RunFrames();
        // The old profile becomes the backup only now that the new one could be written.
        Assert.Equal(
            (3000, 2000),
            (ReadData(ProfileName)["cash"].Int, ReadData(ProfileFile.BackupName)["cash"].Int)
        );
    }

    [Fact]
    public void A_read_that_broke_off_is_never_saved()
    {
        PlayAWhile();
        Restart();
        // The table is spoilt after the restart but before Profile is first used, so the read
        // breaks off halfway.
        WriteData("items12.json", "not JSON");

        Assert.ThrowsAny<Exception>(() => Profile);
        // What was read so far is incomplete. Saving it would wipe out the stored weapons and
        // cash, so the save must be refused.
        Save();

        Assert.Equal(2000, ReadData(ProfileName)["cash"].Int);
        Assert.Single(ReadData(ProfileName)["weapons"]);
        Assert.Contains(TakeErrors(), error => error.StartsWith("Couldn't save"));
    }

    /// <summary>
    /// Puts an A at the place, or a B where an A stands, so the text always changes and keeps its
    /// length: "CAT" at 1 becomes "CBT".
    /// </summary>
    static string WithLetterChanged(string text, int at) =>
        text[..at] + (text[at] == 'A' ? 'B' : 'A') + text[(at + 1)..];
}
