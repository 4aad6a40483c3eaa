/*
 * Covers the two engine sound tables, which are read from property lists on first use of their
 * Instance. Each test therefore writes its file before touching the Instance that should read it.
 * Saved settings go to the file and become visible after Restart, when the table is read again.
 */
namespace Darodo.Racing.Tests.Presentation.Sound;

public sealed class EngineSoundTableTests : GameTest
{
    [Fact]
    public void Gears_sort_as_reverse_neutral_then_by_number()
    {
        // The order is shuffled, and 10 is included because sorting as text would put it before 2.
        string gears = string.Concat(
            "3 N 1 R 10 2"
                .Split()
                .Select(type => $"<key>g{type}</key><dict><key>Type</key><string>{type}</string></dict>")
        );
        Write(
            EngineSoundController.engineSoundInfo,
            $"<key>x</key><dict><key>CarName</key><string>Rusty</string><key>Gears</key><dict>{gears}</dict></dict>"
        );

        var table = EngineSoundController.Instance;
        Assert.Equal(
            "R N 1 2 3 10".Split(),
            table.GetEngineByCarName("Rusty")!.gears.Select(gear => gear.type)
        );
        // Cars are found by CarName, not by the entry's key "x", and case matters.
        Assert.Null(table.GetEngineByCarName("rusty"));
    }

    [Fact]
    public void A_saved_car_joins_the_others_at_the_next_start()
    {
        Write(
            EngineSoundSettingsController.engineSoundSettingsFile,
            "<key>Late</key><dict><key>carID</key><real>6.5</real></dict>"
        );
        EngineSoundSettingsController.Instance.SetEngineSoundSettings(
            new()
            {
                carName = "A & B",
                carID = 4,
                SkidMin = 0.35f,
            }
        );
        // The table in use still holds just the "Late" entry, at 0, so the new car must not show
        // up yet.
        Assert.Null(EngineSoundSettingsController.Instance.GetSettingsByCarID(1));
        Restart();

        var table = EngineSoundSettingsController.Instance;
        // Despite its name the argument works as a position: 0 and 1 return the cars whose carID
        // is 4 and 6. The ampersand has to survive being written to XML and read back.
        var saved = table.GetSettingsByCarID(0)!;
        var sparse = table.GetSettingsByCarID(1)!;
        Assert.Equal(
            ("A & B", 4, 0.35f, 7, "turbo.wav"),
            (saved.carName, saved.carID, saved.SkidMin, saved.GearCount, saved.EngineExtraAudio)
        );
        // The stored 6.5 is read as 6, and keys absent from the file give empty text or zero.
        Assert.Equal((6, "", 0f), (sparse.carID, sparse.SkidAudio, sparse.EngineMaxRPM));
        Assert.Null(table.GetSettingsByCarID(-1));
    }

    [Theory]
    [InlineData("<key>Car</key><string>no dictionary</string>")]
    [InlineData("<key>Car</key><dict><key>SkidMin</key><string>loud</string></dict>")]
    [InlineData("<key>Car</key><dict>")]
    public void A_missing_table_is_empty_and_a_malformed_one_is_refused(string entries)
    {
        // Built directly, so that Instance is first created after the file exists.
        Assert.Empty(new EngineSoundSettingsController().engines);
        Write(EngineSoundSettingsController.engineSoundSettingsFile, entries);
        Assert.Throws<InvalidDataException>(() => EngineSoundSettingsController.Instance);
    }

    /// <summary>
    /// The DOCTYPE names a DTD that does not exist, so the reader must manage without loading it.
    /// An unclosed dict in the entries leaves the whole document malformed.
    /// </summary>
    void Write(string fileName, string entries) =>
        File.WriteAllText(
            PathOf(fileName),
            $"""<!DOCTYPE plist SYSTEM "missing.dtd"><plist version="1.0"><dict>{entries}</dict></plist>"""
        );
}
