/*
 * Supplies the crate screen with one item per call. The first call after a reset shows the
 * featured item; later ones draw at random and skip what the history holds. Initialize resets the
 * reel, so a rebuilt pool starts again with its featured item.
 */
namespace Darodo.Career;

// The reel of possible prizes that the crate screen shows.
public sealed partial class Lottery
{
    const int showTimeTrackingHistory = 8;
    const int ShowcaseTries = 101;

    readonly List<Item> showTimeHistory = [];
    int showCaseReelCounter;

    public void ResetShowcaseReel()
    {
        showCaseReelCounter = 0;
        showTimeHistory.Clear();
    }

    /// <summary>The featured item first, then items not shown lately. A piece's amount is the number its pool still holds.</summary>
    public Item? GenerateRandomShowcaseItem(bool classicCrates)
    {
        // Must precede the reads below: it may run Initialize, which draws the featured item and
        // resets the counter.
        var pool = Pool(classicCrates);
        var featured = GetFeaturedItem(classicCrates);
        var item = showCaseReelCounter == 0 && featured != null ? featured : DrawUnseen(pool, classicCrates);
        // After eight items the ninth is still checked against them, then starts a new history as
        // its first entry.
        if (item == null || showTimeHistory.Count >= showTimeTrackingHistory)
            showTimeHistory.Clear();
        item ??= featured;
        if (item == null)
            return null;

        showTimeHistory.Add(item);
        // Writes to the item itself, so a featured piece keeps this amount after the call.
        if (item.type == ItemTypes.Piece)
            item.amount = PiecesLeft(item, pool);
        showCaseReelCounter++;
        return item;
    }

    Item? DrawUnseen(DataLocal pool, bool withoutPieces)
    {
        for (int attempt = 0; attempt < ShowcaseTries; attempt++)
        {
            if (DrawForReel(pool, withoutPieces) is not { } item)
                break;
            // Pieces are compared by a key taken from the name, not by the full name.
            string key = item.type == ItemTypes.Piece ? CollectionNames.OfPiece(item.name) : item.name;
            if (!showTimeHistory.Exists(shown => shown.name.Contains(key)))
                return item;
        }
        return null;
    }

    static Item? DrawForReel(DataLocal pool, bool withoutPieces)
    {
        // A null draw passes the test too and ends the loop at once.
        for (int draw = 0; draw < MaxDrawsPerCrate; draw++)
        {
            var item = ItemGenerator.GenerateRandomItem(pool, true, false);
            if (!withoutPieces || item?.type != ItemTypes.Piece)
                return item;
        }
        return null;
    }
}
