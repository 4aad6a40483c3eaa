namespace Darodo.Content;

/// <summary>The pictures of the races map, under the names by which the game asks for them.</summary>
public static class MapArt
{
    static readonly Dictionary<string, string> ModeIcons = new()
    {
        ["icon_race"] = "mode_race",
        ["icon_timetrial"] = "mode_time_trial",
        ["icon_survival"] = "mode_survival",
        ["icon_block"] = "mode_block",
        ["icon_deathmatch"] = "mode_deathmatch",
        ["icon_hunt"] = "mode_hunt",
    };

    /// <summary>The pages that have no track of their own borrow one.</summary>
    static readonly Dictionary<string, City> CityViews = new()
    {
        ["city_ns"] = City.NorthSteel,
        ["city_fs"] = City.FarawaySands,
        ["city_le"] = City.LastEscort,
        ["city_r1"] = City.R1,
        ["city_sb"] = City.SleepingBeauty,
        ["city_ds"] = City.DowntownSlums,
        ["city_cup"] = City.R1,
        ["city_onlines"] = City.NorthSteel,
        ["city_offers"] = City.DowntownSlums,
    };

    public static Atlas Modes { get; } =
        new("Modes", name => Theme.Art.Find(ModeIcons.GetValueOrDefault(name, name)));

    public static Atlas Cities { get; } =
        new(
            "Cities",
            name => CityViews.TryGetValue(name, out City city) ? TrackPictures.Lazy((int)city, 1280, 720) : null
        );

    /// <summary>By an event's <c>raceImage</c>.</summary>
    public static Atlas Events { get; } =
        new(
            "Events",
            name =>
                CityViews.Values.FirstOrDefault(city =>
                    SeasonController.RaceEvent.GetTrackImageByID((int)city) == name
                )
                    is var city
                        and not City.None
                    ? TrackPictures.Lazy((int)city, 800, 450)
                    : null
        );

    /// <summary>Busts by chapter number, from "1".</summary>
    public static Atlas Bosses { get; } =
        new(
            "Bosses",
            name =>
                int.TryParse(name, out int chapter)
                    ? Portraits.Characters.Find(MapWords.BossSprite(chapter - 1))
                    : null
        );

    public static string CitySprite(int trackId) =>
        CityManager.GetCitySprite(CityManager.TrackIDToCity(trackId));
}
