/*
 * Checks that settings outlast a restart, that a signed value stops counting once it is changed
 * from outside, and that unreadable files are kept as numbered copies. The tests write through
 * LocalSettings or SignedSettings, or straight to the file at SettingsPath. Restart then makes the
 * engine read the values back from disk.
 */
namespace Darodo.Engine.Tests;

public class SettingsTests : EngineTest
{
    string SettingsPath => Path.Combine(Home, "settings.json");

    [Fact]
    public void Settings_reach_the_disk_within_a_frame_and_survive_a_restart()
    {
        LocalSettings.Set("offset", 0.1f);
        LocalSettings.Set("empty", "");
        LocalSettings.Set("gone", 1);
        LocalSettings.Remove("gone");
        World.RunFrame();
        Assert.Contains("offset", File.ReadAllText(SettingsPath));

        Restart();

        // The empty text comes back instead of the fallback "x", so it counts as stored, while the
        // removed key yields its fallback 9.
        Assert.Equal(
            (0.1f, "", 9),
            (LocalSettings.Float("offset"), LocalSettings.Text("empty", "x"), LocalSettings.Int("gone", 9))
        );
    }

    [Fact]
    public void A_signed_value_counts_only_until_it_is_edited_or_written_plainly()
    {
        SignedSettings.Set("kept", 14);
        SignedSettings.Set("edited", "mine");
        SignedSettings.Set("plain", 3);
        // Writing the same number plainly is enough to void the signature: Has turns false
        // although the value has not changed.
        LocalSettings.Set("plain", 3);
        Restart();
        File.WriteAllText(SettingsPath, File.ReadAllText(SettingsPath).Replace("\"mine\"", "\"theirs\""));

        Assert.Equal(
            (14, "", false),
            (SignedSettings.Int("kept"), SignedSettings.Text("edited"), SignedSettings.Has("plain"))
        );
        Assert.Equal((14, "theirs"), (LocalSettings.Int("kept"), LocalSettings.Text("edited")));
    }

    [Fact]
    public void A_damaged_file_is_set_aside()
    {
        File.WriteAllText(SettingsPath, "{\"values\": {");

        LocalSettings.Set("language", 1);
        Restart();

        Assert.Equal(1, LocalSettings.Int("language"));
        Assert.Equal("{\"values\": {", File.ReadAllText(SettingsPath + ".bad"));
    }

    [Fact]
    public void Of_files_set_aside_the_first_and_the_latest_stay()
    {
        foreach (int n in Enumerable.Range(1, 25))
        {
            File.WriteAllText(SettingsPath, $"{n}");
            AtomicFile.SetAside(SettingsPath);
            if (n == 20)
                File.Delete(SettingsPath + ".bad14"); // by the player; the next copy is still the latest
        }
        // Ten copies remain, the first and 17 to 25. The gap at .bad14 is not filled again, so
        // numbering goes on from the highest.
        Assert.Equal(
            [1, .. Enumerable.Range(17, 9)],
            Directory.GetFiles(Home, "*.bad*").Select(file => int.Parse(File.ReadAllText(file))).Order()
        );
        Assert.Equal("25", File.ReadAllText(SettingsPath + ".bad25")); // none was renamed, as it might be held
    }
}
