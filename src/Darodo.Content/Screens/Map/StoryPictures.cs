/*
 * Registers a template for each cut-scene picture, under the name that
 * CutscenesPanel.PictureFolder prefixes. Register only stores builders; the nodes are made when a
 * template is built. The builders go through WithOwner for a car with its driver, CloseUp for
 * figures before a dimmed landmark, or straight to Stage, which the other two also use to lay the
 * picture, the vignette and the cast over each other.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The pictures of the cut-scenes, staged from the tracks, the cars and the portraits.</summary>
static class StoryPictures
{
    /// <summary>
    /// The hologram in StoryScreens has a picture box of the same 1536 by 864, so change both
    /// together.
    /// </summary>
    const int Width = 1536;
    const int Height = 864;

    /// <summary>The upper edge of the lower letterbox, on which the figures stand.</summary>
    const int Floor = -270;

    public static void Register()
    {
        // Covers the boss ids from 0 up to, but not including, ProOffset. The picture of a pro car
        // is added by hand below.
        for (int boss = 0; boss < EnumHandler.ProOffset; boss++)
        {
            var car = EnumHandler.BossIdToCar(boss);
            // The builders run later and would share the loop variable, which by then equals
            // ProOffset. This copy belongs to one round of the loop, so each builder keeps its own
            // number.
            int chapter = boss;
            // The key comes from the name of the enum member, so renaming a CarIDs member also
            // renames its pictures.
            Add($"{car}_0", () => Stage(Parked(DuelTrack(chapter), car, aside: 0)));
            Add($"{car}_1", () => WithOwner(DuelTrack(chapter), Palette.Red, car));
        }
        Add("Intro_0", () => Stage(View(City.FarawaySands, TrackView.Stretch)));
        Add("Intro_1", () => WithOwner(City.R1, Palette.Red, CarIDs.Motorheart));
        // Crowd pairs the drivers with five fixed places and stops at the shorter list, so a sixth
        // driver would be dropped silently. The first two stand outermost at -560 and 560 with
        // size 400, and the fifth stands in the middle with size 600.
        Add(
            "Intro_2",
            () =>
                CloseUp(
                    City.R1,
                    Palette.Red,
                    Crowd(
                        Portraits.Fierce,
                        CarIDs.Rusty,
                        CarIDs.Hacker,
                        CarIDs.Phantom,
                        CarIDs.Panthera,
                        CarIDs.Necrolancer
                    )
                )
        );
        Add("Intro_3", () => CloseUp(City.NorthSteel, Palette.Cyan, Curator(Portraits.Characters)));
        // The pro car is parked on the track, while WithOwner looks up the normal car for the face
        // and the name.
        Add("Necrolancer_2", () => WithOwner(City.R1, Palette.Amber, CarIDs.NecrolancerPro));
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
                        Portraits.Glad,
                        CarIDs.Stephanie,
                        CarIDs.Inspector,
                        CarIDs.Necrolancer,
                        CarIDs.Prickly,
                        CarIDs.Motorheart
                    )
                )
        );
        Add("Outro_2", () => CloseUp(City.LastEscort, Palette.Cyan, Curator(Portraits.Glad)));
    }

    /// <summary>
    /// A name that is not registered here under the same folder prefix has no picture from this
    /// class.
    /// </summary>
    static void Add(string name, Func<Node> build) =>
        Assets.RegisterTemplate(CutscenesPanel.PictureFolder + name, build);

    /// <summary>
    /// Counts only the duels among the season's events, from zero and in their listed order, so
    /// boss 2 gets the track of the third duel. ElementAt throws if there are fewer duels. The
    /// season is read when the picture is built, so SeasonController.Instance must exist by then,
    /// but not yet during Register.
    /// </summary>
    static City DuelTrack(int boss) =>
        CityManager.TrackIDToCity(
            SeasonController
                .Instance.events.Where(race => race.raceMode == RaceType.Duel)
                .ElementAt(boss)
                .trackID
        );

    /// <summary>
    /// The two extra units let the view reach one unit past the stage on each side, so no gap shows
    /// at the edges.
    /// </summary>
    static Node View(City place, TrackView view) => MapArt.View(place, view, Width + 2, Height + 2);

    /// <summary>
    /// Wraps a picture drawn on demand in an atlas of its own. The atlas ignores the sprite name it
    /// is asked for, so "picture" is only a placeholder key. The aside value is handed on to
    /// TrackPictures.WithCar, where 0 serves a car alone and 0.45 leaves room for its driver.
    /// </summary>
    static Node Parked(City place, CarIDs car, float aside) =>
        Image(
            new Atlas(
                $"{car} parked",
                _ => new TexturePicture(
                    Width,
                    Height,
                    (width, height) => TrackPictures.WithCar((int)place, car, aside, width, height)
                )
            ),
            "picture",
            Width + 2,
            Height + 2
        );

    /// <summary>
    /// The order is the layering: the vignette darkens the picture but not the cast, which comes
    /// after it.
    /// </summary>
    static Node Stage(Node picture, params Node[] cast) =>
        Box(
            Width,
            Height,
            [
                picture.Filled(SpriteMode.Stretched),
                Shape("vignette", Width + 2, Height + 2).Tinted(Palette.Ink),
                .. cast,
            ]
        );

    /// <summary>
    /// The half-dark sheet and the coloured glow come before the cast, so they push back the
    /// landmark and leave the figures at full brightness.
    /// </summary>
    static Node CloseUp(City place, Color light, params Node[] cast) =>
        Stage(
            View(place, TrackView.Landmark),
            [
                Shape("solid", Width + 2, Height + 2).Tinted(Palette.Ink).Faded(0.5f),
                Shape("glow", Width, Height).Tinted(light).Faded(0.45f),
                .. cast,
            ]
        );

    /// <summary>
    /// The dark fade is 1024 wide and centred at -257, so its left edge lies at -769, exactly that
    /// of the picture, which is 1538 wide. It darkens the left two thirds, behind the driver at
    /// -400.
    /// </summary>
    static Node WithOwner(City place, Color light, CarIDs car)
    {
        var driver = EnumHandler.GetNormalCarByCarID(car);
        return Stage(
            Parked(place, car, aside: 0.45f),
            Shape("fade_right", Width * 2 / 3, Height + 2)
                .Tinted(Palette.Ink)
                .Faded(0.85f)
                .Offset(-Width / 6f - 1, 0),
            Shape("glow", 760, Height).Tinted(light).Faded(0.45f).Offset(-380, 0),
            Bust(Portraits.Fierce, MapWords.DriverSprite(driver), -400, 620),
            NameTag(driver, light)
        );
    }

    /// <summary>
    /// Set 70 in from the right edge and 110 down from the top, on the side away from the driver.
    /// The long bar is flipped so that its fade runs the other way.
    /// </summary>
    static Node NameTag(CarIDs driver, Color color) =>
        Column(
                Value(
                        Strings.Instance.get_carname(driver, forDriver: true),
                        TextStyle.Banner with
                        {
                            Outline = 3,
                        }
                    )
                    .FontSize(72)
                    .Limited(800),
                Row(
                        Shape("fade_right", 420, 12).Tinted(color).Set<Sprite>(rule => rule.FlipsX = true),
                        Shape("stripes", 96, 24).Tinted(color)
                    )
                    .Gap(6)
            )
            .Gap(0)
            .Aligned(Pivot.Right)
            .At(Pivot.TopRight, -70, -110);

    /// <summary>
    /// Bust puts the lower edge of a figure 8 units below Floor, whatever its size. At 640 the
    /// centre is at -270 + 320 - 8 = 42, and the lower edge at -278.
    /// </summary>
    static Node Curator(Atlas mood) => Bust(mood, HologramPanel.CuratorSprite, 0, 640);

    /// <summary>Those on the right are mirrored, to face the middle.</summary>
    static Node Bust(Atlas mood, string sprite, float x, int size) =>
        Image(mood, sprite, size, size)
            .Set<Sprite>(bust => bust.FlipsX = x > 0)
            .Offset(x, Floor + size / 2f - 8);

    /// <summary>From the two outermost to the one in front.</summary>
    static Node[] Crowd(Atlas mood, params CarIDs[] drivers) =>
        [
            .. drivers.Zip(
                [(-560, 400), (560, 400), (-310, 490), (310, 490), (0, 600)],
                (driver, spot) => Bust(mood, MapWords.DriverSprite(driver), spot.Item1, spot.Item2)
            ),
        ];
}
