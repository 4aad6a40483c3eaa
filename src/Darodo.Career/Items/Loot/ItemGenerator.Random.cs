/*
 * Draws one item from a DataLocal pool. GenerateRandomItem lists the kinds that can give something
 * and goes round them until one is chosen, rolls a rarity that has entries and draws an item. The
 * elevation settings are static and must be set before the draw; they stay in force for later
 * draws until set again. They steer which entry of the rolled rarity is taken, not the kind or the
 * rarity.
 */
namespace Darodo.Career;

// A random draw: first the kind of item, then a rarity, then one of the pool's entries.
public static partial class ItemGenerator
{
    const int chancesScale = 10000;
    /// <summary>
    /// Limits the rounds over the kinds, so a pool whose possible rarities have no entries ends in
    /// null instead of looping forever.
    /// </summary>
    const int maxTrials = 10000;
    const float noRarityChance = 1e-5f;

    // Set by the crates around an opening: a draw that misses these is picked again, up to so many passes.
    static string elevatedMaterialName = "-1";
    static int elevatedCollectableParentId = -1;
    /// <summary>
    /// Shared by the favoured material and the favoured collection.
    /// </summary>
    static int elevatedItemsPasses;
    static List<string> elevatedMaterialsList = [];
    static int elevatedMaterialsListPasses;

    /// <summary>"-1" and -1 favour nothing.</summary>
    public static void SetElevationData(string materialItemNameIn, int collectableParentIdIn, float passesIn)
    {
        // The pass count is cut to a whole number, so 2.9 allows 2 further picks.
        elevatedMaterialName = materialItemNameIn;
        elevatedCollectableParentId = collectableParentIdIn;
        elevatedItemsPasses = (int)passesIn;
    }

    /// <summary>
    /// A null list or a pass count of 0 or less switches the favouring off. Otherwise the caller's
    /// list is kept without copying.
    /// </summary>
    public static void SetElevatedMaterialsList(List<string>? materials, float passesIn) =>
        (elevatedMaterialsList, elevatedMaterialsListPasses) =
            materials == null || passesIn <= 0 ? ([], 0) : (materials, (int)passesIn);

    public static bool CanGenerateRarity(double[] chancesTable) => chancesTable.Any(IsPossible);

    /// <summary>When the chances sum to less than 1, the rest rolls "nothing": one past the highest rarity.</summary>
    /// <param name="forceSameRarity">Makes every possible rarity as likely as the others.</param>
    public static int GenerateRarity(double[] chancesTable, bool forceSameRarity)
    {
        // The sizes of the chances are ignored here, so "nothing" cannot be rolled. With no
        // possible rarity the answer is 0.
        if (forceSameRarity)
        {
            var possible = Enumerable
                .Range(0, chancesTable.Length)
                .Where(rarity => IsPossible(chancesTable[rarity]))
                .ToList();
            return possible.Count == 0 ? 0 : Pick(possible);
        }
        return RarityAt(Utils.RandIntInRange(0, chancesScale), chancesTable);
    }

    /// <summary>The rarity whose bucket holds the roll. A bucket includes its upper end.</summary>
    public static int RarityAt(int roll, double[] chancesTable)
    {
        // With chances 0.5 and 0.25 the bucket ends are 5000 and 7500: a roll of 5000 gives rarity
        // 0, 5001 gives 1, and 8000 passes both and gives 2, meaning "nothing".
        double sum = 0.0;
        for (int rarity = 0; rarity < chancesTable.Length; rarity++)
        {
            sum += chancesTable[rarity];
            if (roll <= (int)(sum * chancesScale))
                return IsPossible(chancesTable[rarity]) ? rarity : 0;
        }
        return chancesTable.Length;
    }

    /// <summary>None when the pool can give nothing.</summary>
    public static Item? GenerateRandomItem(
        DataLocal data,
        bool forceSameRarity,
        bool excludeGeneratedCollectables
    )
    {
        // Each kind pairs its entries and chances with its own way to draw. Chips are not among
        // them, so this method does not return one from upgradeItems.
        List<(List<ReferenceItem> Entries, double[] Chances, Func<List<ReferenceItem>, Item> Draw)> kinds =
        [
            (
                data.GetAvailableReferenceMaterialItems(),
                data.GetRarityGenerationChancesForMaterialItems(),
                DrawMaterial
            ),
            (
                data.GetAvailableReferenceCollectableItems(),
                data.GetRarityGenerationChancesForCollectableItems(),
                pieces => DrawPiece(data, pieces, excludeGeneratedCollectables)
            ),
            (
                data.GetAvailableReferenceBoosterItems(),
                data.GetRarityGenerationChancesForBoosterItems(),
                boosters => Pick(boosters).ToItem()
            ),
            (
                data.GetAvailableReferenceCurrencyItems(),
                data.GetRarityGenerationChancesForCurrencyItems(),
                currencies => DrawCurrency(data, currencies)
            ),
        ];
        // Kinds that can give nothing are removed before the loop, since the number left sets each
        // kind's share in it.
        kinds.RemoveAll(kind => kind.Entries.Count == 0 || !CanGenerateRarity(kind.Chances));

        for (int trial = 0; trial < maxTrials && kinds.Count > 0; trial++)
            foreach (var (entries, chances, draw) in kinds)
            {
                // With four kinds each passes its turn with a threshold of 0.25, so a whole round
                // may choose none. Kinds earlier in the list are asked first and so have a slight
                // advantage.
                if (Utils.RandFloat() >= 1f / kinds.Count)
                    continue;
                int rarity = GenerateRarity(chances, forceSameRarity);
                var candidates = entries.FindAll(entry => entry.rarity == rarity);
                // A roll of "nothing", or of a rarity without entries, does not end the draw; the
                // loop moves on to the next kind.
                if (rarity < chances.Length && candidates.Count > 0)
                    return draw(candidates);
            }
        return null;
    }

    /// <summary>
    /// The single favoured name comes first, and the list is tried just when that name was not
    /// found. Both start from the same first pick, which is kept if neither succeeds.
    /// </summary>
    static Item DrawMaterial(List<ReferenceItem> candidates)
    {
        var first = Pick(candidates);
        var favoured =
            Favour(
                first,
                candidates,
                elevatedMaterialName == "-1" ? 0 : elevatedItemsPasses,
                entry => entry.name == elevatedMaterialName
            )
            ?? Favour(
                first,
                candidates,
                elevatedMaterialsList.Count == 0 ? 0 : elevatedMaterialsListPasses,
                entry => elevatedMaterialsList.Contains(entry.name)
            );
        return (favoured ?? first).ToItem();
    }

    /// <summary>
    /// A negative parent id allows no further picks. With onlyOnce the drawn piece is marked in the
    /// pool, so a later draw from the same pool cannot match its rarity.
    /// </summary>
    static Item DrawPiece(DataLocal data, List<ReferenceItem> candidates, bool onlyOnce)
    {
        var first = Pick(candidates);
        var favoured = Favour(
            first,
            candidates,
            elevatedCollectableParentId < 0 ? 0 : elevatedItemsPasses,
            entry => entry.parentItemId == elevatedCollectableParentId
        );
        var piece = (favoured ?? first).ToItem();
        if (onlyOnce)
            data.ExcludeAvailableReferenceCollectableItem(piece.name);
        return piece;
    }

    static Item DrawCurrency(DataLocal data, List<ReferenceItem> candidates)
    {
        var currency = Pick(candidates).ToItem();
        currency.amount = CurrencyAmount(data, currency.name);
        return currency;
    }

    /// <summary>The first pick if it is wanted, else the first wanted one of some further picks, else none.</summary>
    static ReferenceItem? Favour(
        ReferenceItem first,
        List<ReferenceItem> candidates,
        int passes,
        Predicate<ReferenceItem> isWanted
    )
    {
        // With one wanted entry among four equally likely ones and 2 passes, there are three picks
        // in all, so the chance is 1 - 0.75³, about 58%. The same entry may be picked repeatedly.
        var pick = first;
        for (int pass = 0; pass < passes && !isWanted(pick); pass++)
            pick = Pick(candidates);
        return isWanted(pick) ? pick : null;
    }

    static bool IsPossible(double chance) => chance > noRarityChance;

    /// <summary>
    /// The list must not be empty; GenerateRarity and GenerateRandomItem check that before they
    /// pick.
    /// </summary>
    static T Pick<T>(List<T> candidates) => candidates[Utils.RandIntInRange(0, candidates.Count)];
}
