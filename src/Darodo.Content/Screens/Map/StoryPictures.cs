using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The pictures of the cut-scenes, staged from the tracks, the cars and the portraits.</summary>
static class StoryPictures
{
    const int Width = 1536;
    const int Height = 864;

    /// <summary>The upper edge of the lower letterbox, on which the figures stand.</summary>
    const int Floor = -270;

    public static void Register()
    {
        for (int boss = 0; boss < EnumHandler.ProOffset; boss++)
        {
            CarIDs car = EnumHandler.BossIdToCar(boss);
            int chapter = boss;
            Add($"{car}_0", () => CloseUp(DuelTrack(chapter), Palette.Amber, Car(car, 0, 900)));
            Add(
                $"{car}_1",
                () => CloseUp(DuelTrack(chapter), Palette.Red, Car(car, 340, 720), Figure(car, -330))
            );
        }
        Add("Intro_0", () => Stage(City.FarawaySands));
        Add(
            "Intro_1",
            () =>
                CloseUp(City.R1, Palette.Red, Car(CarIDs.Motorheart, 340, 720), Figure(CarIDs.Motorheart, -330))
        );
        Add(
            "Intro_2",
            () =>
                CloseUp(
                    City.R1,
                    Palette.Red,
                    Crowd(CarIDs.Rusty, CarIDs.Hacker, CarIDs.Phantom, CarIDs.Panthera, CarIDs.Necrolancer)
                )
        );
        Add("Intro_3", () => CloseUp(City.FarawaySands, Palette.Cyan, Curator(0)));
        Add(
            "Necrolancer_2",
            () =>
                CloseUp(
                    City.R1,
                    Palette.Amber,
                    Car(CarIDs.NecrolancerPro, 340, 720),
                    Figure(CarIDs.Necrolancer, -330)
                )
        );
        Add(
            "Outro_0",
            () =>
                CloseUp(
                    City.R1,
                    Palette.Amber,
                    Rays(Palette.Amber, 900).Offset(0, 50),
                    Icon("trophy_gold", 440).Offset(0, 50)
                )
        );
        Add(
            "Outro_1",
            () =>
                CloseUp(
                    City.R1,
                    Palette.Amber,
                    Crowd(
                        CarIDs.Stephanie,
                        CarIDs.Inspector,
                        CarIDs.Necrolancer,
                        CarIDs.Prickly,
                        CarIDs.Motorheart
                    )
                )
        );
        Add("Outro_2", () => CloseUp(City.LastEscort, Palette.Cyan, Curator(0)));
    }

    static void Add(string name, Func<Node> build) =>
        Assets.RegisterTemplate(CutscenesPanel.PictureFolder + name, build);

    static City DuelTrack(int boss) =>
        CityManager.TrackIDToCity(
            SeasonController
                .Instance.events.Where(race => race.raceMode == RaceType.Duel)
                .ElementAt(boss)
                .trackID
        );

    static Node Stage(City place, params Node[] cast) =>
        Box(
            Width,
            Height,
            [
                Image(MapArt.Cities, CityManager.GetCitySprite(place), Width + 2, Height + 2)
                    .Filled(SpriteMode.Stretched),
                Shape("vignette", Width + 2, Height + 2).Tinted(Palette.Ink),
                .. cast,
            ]
        );

    static Node CloseUp(City place, Color light, params Node[] cast) =>
        Stage(
            place,
            [
                Shape("solid", Width + 2, Height + 2).Tinted(Palette.Ink).Faded(0.5f),
                Shape("glow", Width, Height).Tinted(light).Faded(0.45f),
                .. cast,
            ]
        );

    static Node Car(CarIDs car, float x, int width)
    {
        var picture = CarsPanel.GetCarSprite(car, big: true);
        int height = width * 9 / 16;
        return Group(
                Shape("glow", width * 5 / 4, height / 2).Tinted(Palette.Ink).Offset(0, -height / 4),
                Image(picture.atlas!, picture.spriteName, width, height)
            )
            .Offset(x, Floor + height * 0.4f);
    }

    static Node Figure(CarIDs driver, float x, int size = 640) => Bust(MapWords.DriverSprite(driver), x, size);

    static Node Curator(float x) => Bust(HologramPanel.CuratorSprite, x, 640);

    static Node Bust(string sprite, float x, int size) =>
        Image(Portraits.Characters, sprite, size, size).Offset(x, Floor + size / 2f - 8);

    /// <summary>From the two outermost to the one in front.</summary>
    static Node[] Crowd(params CarIDs[] drivers) =>
        [
            .. drivers.Zip(
                [(-560, 400), (560, 400), (-310, 490), (310, 490), (0, 600)],
                (driver, spot) => Figure(driver, spot.Item1, spot.Item2)
            ),
        ];
}
