/*
 * Stages five status strips and three event stops on one page over the menu, to compare their
 * states in a single picture. The nodes are attached to the menu first, and only then given their
 * states.
 */
using static Darodo.Content.Theme;

namespace Darodo.Playtest;

/// <summary>Pictures the states of the map's small pieces side by side.</summary>
public sealed class MapPiecesGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        // Each entry puts one strip into one state. A strip is made for each entry, so adding a
        // state here is enough.
        Action<EventInfoStatusView>[] states =
        [
            strip => strip.ShowCarPowerNeeded(320),
            strip => strip.ShowCarNeeded(CarIDs.Rusty),
            strip => strip.ShowRevengeInfo(120, 80),
            strip => strip.ShowReplayInfo(3, 0),
            strip => strip.ShowReplayInfo(0, 40_000),
        ];
        game.OpenMenu();
        Node[] strips = [.. states.Select(_ => MapPieces.StatusStrip(new()))];
        // Places the stops at -300, 0 and 300 across, with the middle one shifted by 40.
        Node[] stops =
        [
            .. Enumerable.Range(0, 3).Select(i => MapPieces.EventStop().Offset(i * 300 - 300, i % 2 * 40)),
        ];
        MenuController.Instance!.Node.With(
            FullScreen("Pieces", Backdrop(), Column([.. strips, Box(900, 160, stops)])).OnLayer(PopupDepth)
        );

        foreach (var (show, strip) in states.Zip(strips))
            show(strip.Require<EventInfoStatusView>());
        // Passes each stop the one before it, and null for the first. The two flags are true and
        // true for stop 0, false and true for stop 1, and false for both on stop 2.
        for (int i = 0; i < stops.Length; i++)
            stops[i]
                .Require<EventCircle>()
                .Init(i, i == 0, i < 2, i > 0 ? stops[i - 1].Require<EventCircle>() : null);
        album.AddAfter(1, "map-pieces");
    }
}
