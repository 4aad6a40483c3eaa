/*
 * Checks the first step of a launch, in which the shipped files are copied, enciphered, into the
 * data folder before waiting objects are activated. Launch and Relaunch run that step, and the
 * tests then look at the files, the settings and the loaded profile. Several tests first use
 * PlayAWhile to get a profile with 2000 cash and a backup with 1000. Others damage the folder,
 * block a file or swap the source, and check what survives the next launch.
 */
using System.Text;

namespace Darodo.Career.Tests.Profile;

public class LaunchCopyTests : LaunchTest
{
    [Fact]
    public void The_first_launch_enciphers_every_shipped_file_before_anything_else_starts()
    {
        var waiting = Launch();

        var shipped = ShippedFolder.Open();
        // Reading a copy through ReadAllText deciphers it, so equal text proves both directions
        // for each shipped file.
        Assert.All(
            shipped.FileNames(),
            name => Assert.Equal(shipped.ReadText(name), ShippedToPersistentCopy.ReadAllText(PathOf(name)))
        );
        Assert.True(waiting.Active);
        // The default of -1 tells a stored 0 from a setting that was not written at all.
        Assert.Equal(
            (0, 0),
            (SignedSettings.Int("FirstLaunch", -1), SignedSettings.Int("playerFreshCopied", -1))
        );
        Assert.False(Launch().Active); // a second copier does nothing
    }

    // Worked out with another AES tool. If this fails, no existing save can be read.
    [Fact]
    public void The_cipher_and_its_key_have_not_changed() =>
        Assert.Equal(
            "k/zQZty5G1YT5Zh4eQ3tYGkdpEfY1mXDW6DcHE8Bves=",
            ShippedToPersistentCopy.Encrypt("{\"username\":\"Гонщик\"}")
        );

    [Fact]
    public void Downloaded_tables_stay_until_a_new_revision_which_keeps_the_profile()
    {
        PlayAWhile();
        // The added member is a marker: it lasts as long as the table is not replaced by the
        // shipped one.
        EditData("globals2.json", table => table["downloaded"] = true);

        Restart(killed: true);
        // Cloud requests go to a port on this machine, so no real server can replace the marked
        // table.
        CloudTransport.BaseUrl = "http://127.0.0.1:1";
        Launch();
        Assert.True(ReadData("globals2.json").Has("downloaded"));
        RunFrames();
        string saved = File.ReadAllText(PathOf(ProfileName));

        // The revision in the default profile is what a launch compares, so another value there
        // makes the next launch copy the tables again.
        EditData(DefaultName, profile => profile["gamerev"] = "older");
        Relaunch();
        Assert.False(ReadData("globals2.json").Has("downloaded"));
        Assert.NotEqual("older", Profile.GameRevision);
        Assert.Equal(saved, File.ReadAllText(PathOf(ProfileName)));
    }

    [Fact]
    public void An_update_that_was_cut_short_is_made_again()
    {
        PlayAWhile();
        EditData(DefaultName, profile => profile["gamerev"] = "older");
        EditData("versions2.json", table => table["stale"] = true);
        // With this name blocked the update fails partway. The launch must still bring the
        // player's profile up, with one error.
        var blocker = BlockWrites("versions2.json");

        Relaunch();
        Assert.Equal(2000, Profile.Cash);
        Assert.Single(TakeErrors());

        blocker.Delete();
        // The failed update must not count as done: this launch repeats it, and the stale marker
        // disappears.
        Relaunch();
        Assert.False(ReadData("versions2.json").Has("stale"));
    }

    [Fact]
    public void A_folder_that_is_deleted_or_moved_during_play_costs_neither_the_tables_nor_the_profile()
    {
        PlayAWhile();
        Directory.Delete(Home, recursive: true);
        // Forces the weapons to be read again, so the answer cannot come from what is already in
        // memory.
        Weapons.needsUpdate = true;
        Assert.NotEmpty(Weapons.Instance.gunInfo);

        Profile.Cash = 3000;
        RunFrames();
        Relaunch();
        Assert.Equal(3000, Profile.Cash);
    }

    [Fact]
    public void From_an_address_only_the_listed_files_are_copied()
    {
        string source = Directory.CreateDirectory(PathOf("shipped")).FullName;
        foreach (string file in Directory.GetFiles(ShippedFolder.location))
            File.Copy(file, Path.Combine(source, Path.GetFileName(file)));
        File.WriteAllText(Path.Combine(source, "unlisted.json"), "{}");
        // Turns the path into a file address, for which the copier goes by the list of names and
        // so passes over the extra file.
        ShippedFolder.location = new Uri(source).AbsoluteUri;

        Launch();

        Assert.NotNull(Profile.getCurrentCar());
        Assert.False(File.Exists(PathOf("unlisted.json")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_web_folder_is_fetched_and_its_error_page_is_never_stored_as_a_table(bool complete)
    {
        // Kept before the location is redirected, because the server reads its answers from this
        // folder.
        string source = ShippedFolder.location;
        // Latin1 maps each byte to one character and back, so reading and sending leave the bytes
        // of a file unchanged. The 404 carries "{}", which would parse as a table, so only the
        // status line gives it away.
        using var server = new LoopbackServer
        {
            Encoding = Encoding.Latin1,
            Answer = path =>
                complete || !path.EndsWith("weapons2.json")
                    ? "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n"
                        + File.ReadAllText(source + path, Encoding.Latin1)
                    : LoopbackServer.Response("404 Not Found", "{}"),
        };
        ShippedFolder.location = server.Address.AbsoluteUri;

        Assert.True(Launch().Active);

        Assert.NotNull(Profile.getCurrentCar());
        // A missing table is reported and left out, while the other files still arrive.
        Assert.Equal((complete, complete), (File.Exists(PathOf("weapons2.json")), TakeErrors() is []));
        Assert.True(File.Exists(PathOf("economy2.json")));
    }

    [Theory]
    [InlineData("../outside.json")]
    [InlineData("/etc/outside.json")]
    [InlineData("C:outside.json")]
    public void The_file_list_cannot_name_a_path(string name) =>
        Assert.Throws<InvalidDataException>(() =>
            ShippedFileList.FromBytes(ShippedFileList.Of([name]).ToBytes())
        );

    [Fact]
    public void A_player_of_the_old_version_keeps_their_name_and_is_offered_credits_until_they_take_them()
    {
        SignedSettings.Set("FirstLaunch", 1);
        LocalSettings.Set("obsolete", 5);
        WriteData(
            "playerSettings.json",
            """
            {"playerLevel": "7", "id": "u42", "username": "QW5uYQ==", "cars": [{"carID": 8}, {"carID": 99}], "weapons": [{"weaponID": 5}]}
            """
        );

        // The second start shows that a launch alone neither uses up the offer of 370 nor changes
        // its amount.
        for (int start = 0; start < 2; start++)
        {
            Relaunch();
            Assert.Equal(
                ("Anna", "u42", 50 + 2 * 10 + 200 + 100),
                (Profile.Username, Profile.Fid, Profile.GetProfileFallbackCompensation())
            );
            Assert.True(Profile.NeedToHandleProfileFallback());
            Assert.NotNull(Profile.getCurrentCar());
            Assert.Equal((false, 1), (LocalSettings.Has("obsolete"), SignedSettings.Int("FirstLaunch")));
        }

        Profile.HandleProfileFallback();
        // The taken offer has to reach the disk before the relaunch, which kills the run and reads
        // the profile again.
        Save();
        LocalSettings.Set("new", 1);
        Relaunch();
        Assert.False(Profile.NeedToHandleProfileFallback());
        // Old settings are cleared only while the offer stands, so one that was set after taking
        // it survives.
        Assert.True(LocalSettings.Has("new"));
    }

    [Fact]
    public void A_reset_starts_over_for_good()
    {
        PlayAWhile();
        Profile.CarAdded(CarIDs.Rusty);
        LocalSettings.Set(UserSettings.PendingOutroKey, 1);

        Assert.True(Profile.CreateDefaultSettingsFile());
        Assert.Equal(
            (false, 0),
            (Profile.CarOwned(CarIDs.Rusty), LocalSettings.Int(UserSettings.PendingOutroKey))
        );

        // A killed run and a new launch show that the reset is on disk and that no backup brings
        // the old career back.
        Relaunch();
        Assert.Equal((false, 1), (Profile.TutorialPassed, Profile.listOfCars.Count));
    }

    [Fact]
    public void A_reset_that_cannot_keep_the_old_profile_changes_nothing()
    {
        PlayAWhile();
        // A plain file now has the folder's name, so nothing can be written below it. The folder
        // is put back before the asserts, so that a failing one does not leave it displaced.
        Directory.Move(Home, Home + ".away");
        File.WriteAllText(Home, "");

        bool isReset = Profile.CreateDefaultSettingsFile();
        File.Delete(Home);
        Directory.Move(Home + ".away", Home);

        Assert.Equal((false, true, 2000), (isReset, Profile.TutorialPassed, Profile.Cash));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_reset_holds_though_the_profile_and_a_save_that_waits_for_it_cannot_be_written()
    {
        PlayAWhile();
        BlockWrites(ProfileName);
        Profile.CarAdded(CarIDs.Rusty);
        // This save fails and goes on waiting. If it were written after the reset, the old career
        // with its two cars would return.
        RunFrames();

        Assert.True(Profile.CreateDefaultSettingsFile());
        RunFrames();
        Relaunch();

        Assert.Equal((false, 1), (Profile.TutorialPassed, Profile.listOfCars.Count));
        Assert.Equal(2, TakeErrors().Length); // one in each run
    }
}
