/*
 * Lays portraits, avatars and badges out in grids seven columns wide and pictures each grid. It
 * stages bare sheets without opening the menu, so only the game's data has to be installed first.
 */
using static Darodo.Content.Theme;

namespace Darodo.Playtest;

/// <summary>Pictures every face and some country badges.</summary>
public sealed class PortraitGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.InstallData();
        // Cars can share a boss, so repeated names are dropped. The curator is put in front.
        var characters = Enum.GetValues<CarIDs>()
            .Where(car => car != CarIDs.None)
            .Select(Portraits.BossName)
            .Distinct()
            .Prepend(HologramPanel.CuratorSprite);
        // The first word of the atlas's name, in lower case, ends the picture's name.
        foreach (
            var busts in new[] { Portraits.Characters, Portraits.Fierce, Portraits.Beaten, Portraits.Glad }
        )
            Sheet(
                "portraits-" + busts.Name.Split(' ')[0].ToLowerInvariant(),
                characters.Select(name => Image(busts, name, 384, 384)),
                rows: 3,
                cellHeight: 480
            );
        string[] countries = ["XX", "BR", "JP"];
        // 25 avatars and 3 badges fill the 7 by 4 grid exactly.
        Sheet(
            "portraits-avatars",
            Enumerable
                .Range(1, 25)
                .Select(number => Image(Portraits.Avatars, $"{number}", 360, 360))
                .Concat(countries.Select(code => Image(CountryBadges.Atlas, code, 180, 120))),
            rows: 4,
            cellHeight: 378
        );

        void Sheet(string name, IEnumerable<Node> pictures, int rows, int cellHeight)
        {
            // Runs one frame after staging, so that the sheet is up before it is pictured.
            game.Stage(() => Root("Interface").With(Backdrop(), Grid(7, rows, 386, cellHeight, pictures)));
            game.Frame();
            album.Add(name);
        }
    }
}
