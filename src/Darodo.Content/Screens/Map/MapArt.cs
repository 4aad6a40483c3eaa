namespace Darodo.Content;

/// <summary>The pictures of the races map, under the names by which the game asks for them.</summary>
public static class MapArt
{
    public static Atlas Cities { get; } =
        new(
            "Cities",
            name =>
                PlaceOf(name) is { } place
                    ? TrackPictures.Lazy((int)place, TrackView.Overview, 1280, 720)
                    : null
        );

    /// <summary>A wide view of the track, by an event's <c>raceImage</c>.</summary>
    public static Atlas Events { get; } =
        new(
            "Events",
            name =>
                TrackPictures.ByImage(name) is { } track
                    ? TrackPictures.Lazy(track.Id, TrackView.Stretch, 1600, 400)
                    : null
        );

    /// <summary>The shape of the lap, by an event's <c>raceImage</c>.</summary>
    public static Atlas Courses { get; } =
        new("Courses", name => TrackPictures.ByImage(name) is { } track ? CoursePicture(track) : null);

    /// <summary>Busts by chapter number, from "1".</summary>
    public static Atlas Bosses { get; } =
        new(
            "Bosses",
            name =>
                int.TryParse(name, out int chapter)
                    ? Portraits.Characters.Find(MapWords.BossSprite(chapter - 1))
                    : null
        );

    /// <summary>One view of a place, stretched over a rectangle of the screen's shape.</summary>
    public static Node View(City place, TrackView view, int width, int height) =>
        Theme
            .Image(
                new Atlas($"{place} {view}", _ => TrackPictures.Lazy((int)place, view, 1280, 720)),
                "view",
                width,
                height
            )
            .Filled(SpriteMode.Stretched);

    /// <summary>A view from <see cref="Cities"/> over the whole screen, dimmed to stand behind other things.</summary>
    public static Node Scenery(Func<string> sprite)
    {
        const int Width = WidgetRoot.DesignWidth + 2,
            Height = WidgetRoot.DesignHeight + 2;
        return Theme
            .Backdrop() // the picture may come late
            .With(
                Theme
                    .Image(Cities, "", Width, Height)
                    .Filled(SpriteMode.Stretched)
                    .Tinted(Color.Hex(0x7888a4))
                    .Shows(sprite),
                Theme.Shape("vignette", Width, Height).Tinted(Palette.Ink)
            );
    }

    /// <summary>Has the image take a sprite anew each time it is shown.</summary>
    public static Node Shows(this Node image, Func<string> sprite) =>
        image.With(new WhenShown(() => image.Require<Sprite>().SpriteName = sprite()));

    public static string CitySprite(int trackId) =>
        CityManager.GetCitySprite(CityManager.TrackIDToCity(trackId));

    /// <summary>A lap as a glowing line with a mark at its start, in a square. The points are from its centre, y up.</summary>
    public static SvgPicture LapPicture(Vector2[] lap, int size)
    {
        string points = string.Join(' ', lap.Select(point => $"{point.X:0.#},{-point.Y:0.#}"));
        var along = (lap[Math.Min(1, lap.Length - 1)] - lap[0]).Unit() * 14;
        string startLine =
            $"M{lap[0].X - along.Y:0.#} {-lap[0].Y - along.X:0.#}l{2 * along.Y:0.#} {2 * along.X:0.#}";
        int corner = -size / 2;
        return SvgPicture.Parse(
            $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{size}" height="{size}" viewBox="{corner} {corner} {size} {size}">
              <g fill="none" stroke-linejoin="round">
                <polygon points="{points}" stroke="#4fd8f0" stroke-opacity="0.25" stroke-width="22"/>
                <polygon points="{points}" stroke="#0a121c" stroke-width="15"/>
                <polygon points="{points}" stroke="#d9e6f2" stroke-width="9"/>
                <path d="{startLine}" stroke="#4fd8f0" stroke-width="8"/>
              </g>
            </svg>
            """
        );
    }

    /// <summary>The pages that have no track of their own borrow one.</summary>
    static City? PlaceOf(string sprite) =>
        sprite switch
        {
            "city_cup" => City.R1,
            "city_onlines" => City.NorthSteel,
            "city_offers" => City.DowntownSlums,
            _ => (City?)Track.All.FirstOrDefault(track => CitySprite(track.Id) == sprite)?.Id,
        };

    static SvgPicture CoursePicture(Track track) =>
        LapPicture([.. track.MapOutline(192).Select(point => (point - new Vector2(0.5f)) * 350)], 380);
}
