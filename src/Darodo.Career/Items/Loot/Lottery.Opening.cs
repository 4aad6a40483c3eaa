/*
 * Opens classic crates and returns one prize for each. GenerateRandomItems sets up the pool, the
 * materials promised to a new player and the allowance of pieces, then calls OpenCrate once per
 * crate. The favoured items are state held by ItemGenerator, so they are set before the draws and
 * cleared after the last one.
 */
using static Darodo.Career.HardcodedBalance;

namespace Darodo.Career;

// Opening classic crates.
public sealed partial class Lottery
{
    /// <summary>
    /// Bounds the redraws when pieces are turned down, both here and in the showcase reel.
    /// </summary>
    const int MaxDrawsPerCrate = 999;

    /// <summary>An item for each classic crate; nothing for VIP crates, which the server opens.</summary>
    public List<Item> GenerateRandomItems(int itemsCount, bool classicCrates)
    {
        // Comes first because it may run Initialize, which refills the required materials and
        // clears the favoured list that are set further down.
        var pool = Pool(classicCrates);
        // Opening five crates at once adds 1 to the count, not 5, and opening a single crate adds
        // nothing.
        bool several = itemsCount >= 2;
        if (several && classicCrates)
            Profile.ClassicCratesOpened++;

        // A new player's first crates hold just what the car needs next, and no pieces.
        bool firstOpenings =
            Profile.ClassicCratesOpened
            <= _PRODUCTION_NUMBER_OF_TIMES_TO_OPEN_CRATES_DURING_WHICH_REQUIRED_UPGRADES_DROP;
        // Replaces the list from Initialize, which also covers the weapon, with one for the car
        // alone. It also sets the amplifier used below.
        if (firstOpenings)
            currentStagesRequiredMaterials = GetMaterialsRequiredForCurrentCarAndWeaponStages(
                true,
                false,
                false
            );
        if (!classicCrates)
            return [];

        FavourFeaturedItem(several);
        // Each entry can be promised once; a material that two slots need is queued twice.
        var promised = new Queue<string>(firstOpenings ? currentStagesRequiredMaterials : []);
        int piecesLeft = firstOpenings
            ? 0
            : _PRODUCTION_MAX_NUMBER_OF_COLLECTABLES_COUNT_TO_GENERATE_ON_MULTIPLE_CLASSIC_CRATES_OPENING;
        var prizes = new List<Item>();
        for (int crate = 0; crate < itemsCount; crate++)
        {
            // Set anew for each crate, since the number of passes may depend on the crate's place
            // in the batch.
            ItemGenerator.SetElevatedMaterialsList(
                currentStagesRequiredMaterials,
                WantedMaterialPasses(crate, several) * elevatedMaterialsListAmplifier
            );
            var prize = OpenCrate(pool, promised, piecesLeft > 0);
            if (prize.type == ItemTypes.Piece)
                piecesLeft--;
            prizes.Add(prize);
        }
        // The generator would otherwise go on favouring these items in later draws elsewhere.
        ItemGenerator.SetElevationData("-1", -1, 0);
        ItemGenerator.SetElevatedMaterialsList(null, 0);
        return prizes;
    }

    /// <summary>
    /// Tries a promised material first, then the random item, and falls back to cash.
    /// </summary>
    static Item OpenCrate(DataLocal pool, Queue<string> promised, bool mayHoldPiece)
    {
        for (int draw = 0; draw < MaxDrawsPerCrate; draw++)
        {
            var item = ItemGenerator.GenerateRandomItem(pool, false, true);
            // The name leaves the queue even when it can't drop, and the random item is then
            // judged instead. This stands before the null test, so a promise is kept even if the
            // random draw found nothing.
            if (promised.TryDequeue(out string? material) && pool.IsMaterialAvailableForDrop(material))
                return ItemGenerator.GenerateMaterialItem(pool, material);
            if (item == null)
                break;
            // A piece is redrawn once the allowance is used up.
            if (mayHoldPiece || item.type != ItemTypes.Piece)
                return item;
        }
        // The crate is paid for, so it holds something even when the pool has run dry.
        return ItemGenerator.GenerateCurrencyItem(pool, Currencies.Cash);
    }

    /// <summary>
    /// A featured material is favoured by name, a featured piece by its parent id and only when
    /// several crates are opened. Any other case writes neutral values, which also wipes an earlier
    /// setting.
    /// </summary>
    static void FavourFeaturedItem(bool several)
    {
        if (classicFeaturedItem?.type == ItemTypes.Material)
            ItemGenerator.SetElevationData(
                classicFeaturedItem.name,
                -1,
                _PRODUCTION_ELEVATED_MATERIAL_ITEM_ADDITIONAL_PASSES
            );
        else if (classicFeaturedItem?.type == ItemTypes.Piece && several)
            ItemGenerator.SetElevationData(
                "-1",
                CollectionNames.ParentId(classicFeaturedItem.name),
                _PRODUCTION_ELEVATED_COLLECTABLE_ITEM_ADDITIONAL_PASSES
            );
        else
            ItemGenerator.SetElevationData("-1", -1, 0);
    }

    /// <summary>
    /// Crates beyond the table use its last entry: with three entries, crate index 5 reads index 2.
    /// </summary>
    static float WantedMaterialPasses(int crate, bool several)
    {
        float[] byCrate = _PRODUCTION_ELEVATED_MATERIAL_ITEM_LIST_ADDITIONAL_PASSES_MULTIPLE_CRATES;
        return several
            ? byCrate[Math.Min(crate, byCrate.Length - 1)]
            : _PRODUCTION_ELEVATED_MATERIAL_ITEM_LIST_ADDITIONAL_PASSES;
    }
}
