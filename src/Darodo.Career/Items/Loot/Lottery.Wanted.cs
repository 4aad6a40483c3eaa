/*
 * Works out which materials the current car and weapon lack for their next stages, and how
 * strongly crates should favour them. CurrentUpgrades lists each part's level and next stage,
 * WantedSlots picks the slots that matter, and AmplifierFor turns the lag behind the player's
 * level into a factor. The results stay in fields that the opening code reads.
 */
namespace Darodo.Career;

// The materials that the next stages need. Crates favour them, the more so the further the upgrades lag.
public sealed partial class Lottery
{
    /// <summary>
    /// Refilled by Initialize for car and weapon, and by the first openings for the car alone.
    /// </summary>
    List<string> currentStagesRequiredMaterials = [];
    int averageLevelOfUpgrades;
    float elevatedMaterialsListAmplifier = 1;

    public float GetElevatedItemsListAmplifier() => elevatedMaterialsListAmplifier;

    public Json GetElevatedItemsList(bool includeR0Items) =>
        Json.Array(
            currentStagesRequiredMaterials.Where(name =>
                includeR0Items || Items.Instance.GetMaterialRarity(name) > 0
            ),
            name => name
        );

    /// <summary>
    /// Calls the method for the average it stores and drops the list; the amplifier is updated
    /// along the way.
    /// </summary>
    public int GetAverageLevelOfCarAndWpnUpgrades()
    {
        GetMaterialsRequiredForCurrentCarAndWeaponStages(true, true, false);
        return averageLevelOfUpgrades;
    }

    /// <param name="stageupHint">Lists only the materials of stages that are ready, or one unit short of it.</param>
    public List<string> GetMaterialsRequiredForCurrentCarAndWeaponStages(
        bool checkCars,
        bool checkWeapons,
        bool stageupHint
    )
    {
        // Made a list because it is counted, summed and walked again below.
        var upgrades = CurrentUpgrades(checkCars, checkWeapons).ToList();
        // Whole-number division: levels 3, 4 and 4 average 3. With no upgrades it is 0, which
        // avoids dividing by zero.
        averageLevelOfUpgrades =
            upgrades.Count == 0 ? 0 : upgrades.Sum(upgrade => upgrade.Level) / upgrades.Count;
        // A hint query leaves the amplifier as it was, though the average above is overwritten.
        if (!stageupHint)
            elevatedMaterialsListAmplifier = AmplifierFor(
                upgrades.Count == 0 ? 0 : PlayerLevel.Level - averageLevelOfUpgrades
            );
        return
        [
            .. upgrades
                .SelectMany(upgrade => WantedSlots(upgrade.Next, stageupHint))
                .Select(slot => slot.materialId),
        ];
    }

    /// <summary>A maxed part still counts with its level, but needs nothing.</summary>
    static IEnumerable<(int Level, StageData Next)> CurrentUpgrades(bool checkCars, bool checkWeapons)
    {
        // Walks the enum from Nitro to Shield, so the order of CarParts decides which parts count.
        if (checkCars && Profile.getCurrentCar() is { } car)
            for (var part = CarParts.Nitro; part <= CarParts.Shield; part++)
            {
                int stage = car.GetStageForCarPart(part);
                yield return (
                    car.GetStageLevelForCarPart(part),
                    stage < car.GetMaxFakeLevel()
                        ? Items.Instance.GetCarPartStageData(part, car.carID, stage)
                        : new()
                );
            }

        if (checkWeapons && Profile.GetReferenceWeapon() is { } weapon)
            yield return (
                weapon.stage,
                weapon.stage < HardcodedBalance._PRODUCTION_MAX_WEAPON_STAGE
                    ? Items.Instance.GetWeaponStageData(weapon.weaponID, weapon.stage)
                    : new()
            );
    }

    /// <summary>
    /// Normally returns the slots still lacking. For hints, a ready stage returns all its used
    /// slots.
    /// </summary>
    static IEnumerable<SlotData> WantedSlots(StageData stage, bool stageupHint)
    {
        // Needing 5 and holding 3 gives 2; zero or less means there is enough.
        static int Shortfall(SlotData slot) => slot.materialCount - Inventory.GetMaterialCount(slot.materialId);

        var lacking = stage.UsedSlots.Where(slot => Shortfall(slot) > 0).ToList();
        if (!stageupHint)
            return lacking;
        if (lacking.Count == 0)
            return stage.UsedSlots;
        // The shortfalls are summed over the stage: one slot short by 1 qualifies, two slots short
        // by 1 each make 2 and do not.
        return lacking.Sum(Shortfall) == 1 ? lacking : [];
    }

    /// <summary>
    /// At player level 20 with an average of 16 the lag is 4, which gives 2. Upgrades level with
    /// the player or ahead give 1.
    /// </summary>
    static float AmplifierFor(int averageLevelsBehindInTermsOfUpgrades) =>
        averageLevelsBehindInTermsOfUpgrades switch
        {
            >= 5 => 2.5f,
            >= 3 => 2,
            2 => 1.5f,
            1 => 1.25f,
            _ => 1,
        };
}
