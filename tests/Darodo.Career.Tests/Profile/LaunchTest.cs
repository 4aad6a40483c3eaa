namespace Darodo.Career.Tests.Profile;

/// <summary>For tests that start the game on an empty data folder, the way its first scene does.</summary>
public abstract class LaunchTest : GameTest
{
    protected const string ProfileName = UserSettings.playerSettingsFile;
    protected const string DefaultName = UserSettings.defaultPlayerSettingsFile;

    protected LaunchTest()
    {
        foreach (string file in Directory.GetFiles(Home))
            File.Delete(file);
    }

    /// <summary>Returns an object that waited for the data.</summary>
    protected static Node Launch()
    {
        var waiting = new Node("Waiting") { Active = false };
        new Node("Data").With(
            new SaveProfile { Enabled = false },
            new ShippedToPersistentCopy { activateAfterFileCopy = [waiting] }
        );
        return waiting;
    }

    protected void Relaunch()
    {
        Restart(killed: true);
        Launch();
    }

    /// <summary>Leaves a profile with 2000 cash on disk, and a backup with 1000.</summary>
    protected void PlayAWhile()
    {
        Launch();
        Profile.TutorialPassed = true;
        foreach (int cash in new[] { 1000, 2000 })
        {
            Profile.Cash = cash;
            RunFrames();
        }
    }

    /// <summary>Makes writes to one file fail, as on a full disk, by taking the name of its temporary file.</summary>
    protected DirectoryInfo BlockWrites(string fileName) =>
        Directory.CreateDirectory(PathOf(fileName + AtomicFile.TemporarySuffix));
}
