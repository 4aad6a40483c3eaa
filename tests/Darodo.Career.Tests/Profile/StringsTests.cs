/*
 * Checks how texts are looked up in the player's language and how times and numbers are formatted.
 * The look-ups go through the one shared Strings.Instance, which draws on the local file, the
 * cloud file and the language saved in LocalSettings. A test therefore sets up its files and
 * settings before its first look-up. The formatting methods are static and take their input
 * directly.
 */
namespace Darodo.Career.Tests.Profile;

public class StringsTests : GameTest
{
    static Strings Texts => Strings.Instance;

    [Fact]
    public void The_first_start_takes_the_system_language_and_later_ones_keep_it()
    {
        SystemLanguage.Code = "ru";
        Assert.Equal("ДА", Texts.get_u("Yes"));

        Restart();
        Assert.Equal("Да", Texts.get_o("yes"));

        // Index 0 selects English, and needsUpdate makes the change take effect. 90061 is 86400 +
        // 3600 + 60 + 1, so each unit must show a 1, now with Latin letters.
        LocalSettings.Set(Strings.LanguageKey, 0);
        Strings.needsUpdate = true;
        Assert.Equal("1D 1H 1M 1S", Strings.SecondsToDHMS(90061));
    }

    [Fact]
    public void A_missing_text_comes_back_as_its_key()
    {
        WriteData(
            Strings.LocalFile,
            """
            {
              "strings": [{"id": "half", "en": "English only"}, {"id": "Capital", "ru": "x"}, {"id": "pro", "ru": "про"}],
              "carnames": [{"id": "car_pantherra_name1", "ru": "Кошка"}],
              "tutorial": [{"id": "tut1", "ru": "x"}, {"id": "tut2", "en": "English only"}],
              "hints": [{"id": "only", "ru": "Один"}]
            }
            """
        );
        LocalSettings.Set(Strings.LanguageKey, 1);

        // "Half" lacks Russian text, while "Capital" and "TUT1" fail on letter case, so their keys
        // come back. "tut2" is found but has no Russian text and gives an empty string. The only
        // hint is returned even though it is the one to avoid.
        Assert.Equal(
            ["Half", "Capital", "TUT1", "", "_pvp_rank_3", "КОШКА ПРО", "", "Один"],
            [
                Texts.get_u("Half"),
                Texts.get_u("Capital"),
                Texts.GetTutorialString("TUT1"),
                Texts.GetTutorialString("tut2"),
                Texts.get_rank_title(3),
                Texts.get_carname(CarIDs.PantheraPro),
                Texts.GetName(7),
                Texts.GetRandomHint(avoid: "Один"),
            ]
        );
    }

    [Fact]
    public void A_damaged_cloud_file_costs_only_its_own_section()
    {
        File.WriteAllText(PathOf(Strings.CloudFile), "damaged");

        Assert.Equal("YES", Texts.get_u("yes"));
        Assert.Equal(0, Texts.Currencystore.Count);
        Assert.StartsWith("Something went wrong", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Every_weapon_part_and_mode_has_a_name_and_a_description()
    {
        // A weapon with an empty name part has no description to ask for, but its name is still
        // checked below.
        var weapons = Enum.GetValues<WeaponType>()
            .Where(weapon => EnumHandler.GetWeaponNamePartByID(weapon) != "");
        string[] texts =
        [
            .. Enum.GetValues<WeaponType>().Select(Texts.get_weaponname),
            .. weapons.Select(Texts.get_weapondesc),
            .. Enum.GetValues<CarParts>()
                .SelectMany(part => new[] { Texts.get_carpart_name(part), Texts.get_carpartdesc(part) }),
            .. Enum.GetValues<RaceType>()
                .SelectMany(mode => new[] { Texts.get_modename(mode), Texts.get_modedescription(mode) }),
        ];

        // A missing text comes back as its key, and an underscore gives such a key away.
        Assert.All(texts, text => Assert.DoesNotContain("_", text));
    }

    [Fact]
    public void Times_are_cut_rather_than_rounded()
    {
        // 59.9 stays at 59 seconds. 3725 is 62 minutes and 5 seconds, which brings in an hours
        // field, whereas 100,000 seconds stay at 27 hours without turning into days.
        Assert.Equal(
            ["01:15:50", "00:00:07", "00:59", "01:02:05", "27H 46M 40S"],
            [
                Strings.fromTime(75.5f),
                Strings.fromTime(0.07f),
                Strings.minsFromTime(59.9),
                Strings.minsFromTime(3725),
                Strings.SecondsToHMS(100_000),
            ]
        );
    }

    [Theory]
    [InlineData(1_500_000, true, "1.5M")]
    [InlineData(-2500, true, "-2.5k")]
    [InlineData(999.5, true, "999")]
    [InlineData(12.25, false, "12.25")]
    [InlineData(12.004, false, "12.004")]
    public void Large_numbers_are_shortened(float number, bool floor, string expected) =>
        Assert.Equal(expected, Strings.shortenNumber(number, floor));
}
