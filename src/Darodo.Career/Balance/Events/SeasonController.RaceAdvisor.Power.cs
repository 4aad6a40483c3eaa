/*
 * Condenses the chips of a car into one weighted number. CalcPowerIndex bundles the booster flags
 * and calls PowerIndex, which finds each chip's slot, gets its points from
 * CalcUpgradeVirtualPtsScaledByCar, raises them by the booster, and lets Share place them in the
 * slot's range before weighting. The speed chip adds a second term for acceleration. The figures
 * come from the shared Items, Difficulty and BoosterController tables, so these must be loaded
 * first.
 */
namespace Darodo.Career;

public sealed partial class SeasonController
{
    // The power index: all the upgrades of a car as one number.
    public sealed partial class RaceAdvisor
    {
        readonly record struct Boosts(bool Nitro, bool Shield, bool Health, bool Damage);

        /// <summary>
        /// A car part's slot is its CarParts number, so the two weapon slots must stay clear of
        /// those numbers.
        /// </summary>
        const int FrontWeaponSlot = 5;
        const int BackWeaponSlot = 6;

        /// <summary>When cleared, a time trial is rated without the ram and the weapons.</summary>
        public static bool DISABLE_TIME_TRIAL_MANIPULATIONS = true;

        /// <summary>
        /// Null chips count as an empty set, which gives 0.
        /// </summary>
        public static double CalcPowerIndex(
            Item?[]? installedUpgrades,
            CarIDs carId,
            bool applyNitroBooster,
            bool applyShieldBooster,
            bool applyHealthBooster,
            bool applyDamageBooster,
            bool isTimeTrial
        ) =>
            PowerIndex(
                installedUpgrades ?? [],
                carId,
                new(applyNitroBooster, applyShieldBooster, applyHealthBooster, applyDamageBooster),
                isTimeTrial
            );

        /// <summary>Two values: the chip's points together with the car's or weapon's own, then the chip's raw points.</summary>
        public static double[] CalcUpgradeVirtualPtsScaledByCar(
            Item upgrade,
            CarIDs carId,
            bool calcAccelerationOnly
        )
        {
            var tables = Items.Instance;
            var part = EnumHandler.Get_CarPart_ByNamePart(upgrade.name);
            var weapon = WeaponOf(upgrade);
            if (part == CarParts.None && weapon == WeaponType.None)
                return [0, 0];
            // In this mode the first value is an acceleration instead of points, and the second is
            // 0. A weapon of either side is read as a front weapon for the rarity adjustment.
            if (calcAccelerationOnly)
                return
                [
                    Acceleration(
                        upgrade,
                        carId,
                        part == CarParts.None
                            ? UpgradeType.FrontWeapon
                            : EnumHandler.CarPartTypeToUpgradeType(part)
                    ),
                    0,
                ];

            if (part == CarParts.None)
            {
                double damage = upgrade.GetEffectVrtPoints(
                    EnumHandler.GetPrincipalEffectNameGiveWeaponType(weapon)
                );
                // A weapon with 40 points of its own, a chip of 60 and a bonus of 0.1 comes to (40
                // + 60) * 1.1 = 110; the second value stays 60.
                return
                [
                    (tables.weaponBaseUpgrades.Read(weapon).points + damage)
                        * (1 + tables.bonusClass.GetWeaponBonus2(carId, weapon)),
                    damage,
                ];
            }
            double raw = upgrade.GetEffectVrtPoints(EnumHandler.GetPrincipalEffectNameGiveCarPartType(part));
            var (points, percent) = tables.carBaseUpgrades.Read(carId).Of(part);
            // For parts, the car's percent is a further factor: 100 points, a chip of 50, a
            // percent of 1.2 and a bonus of 0.1 give 150 * 1.2 * 1.1 = 198.
            return [(points + raw) * percent * (1 + tables.bonusClass.GetCarBonus(carId, part)), raw];
        }

        static double PowerIndex(
            Item?[] chips,
            CarIDs car,
            Boosts boosts,
            bool isTimeTrial,
            RaceAdvisorParticipant? record = null
        )
        {
            var weights = Difficulty.Instance.weights;
            // While the flag is set, as it is by default, a time trial is rated like any other
            // race.
            bool drivingOnly = isTimeTrial && !DISABLE_TIME_TRIAL_MANIPULATIONS;
            double sum = 0,
                acceleration = 0;
            foreach (var chip in chips)
            {
                // Empty places and chips that are neither part nor weapon add nothing.
                if (chip == null || SlotOf(chip) is not { } slot)
                    continue;

                double[] points = CalcUpgradeVirtualPtsScaledByCar(chip, car, false);
                double scaled = points[0] * (1 + BoostPercent(slot, boosts) / 100);
                // The points are recorded before the time-trial filter, so a record also holds the
                // slots that the sum leaves out.
                record?.upgradesVrtPts[slot] = scaled;
                record?._upgradesVrtPts[slot] = points[1];
                // All three slots belong to the one pattern, so the exclusion applies to weapons
                // only when drivingOnly is set as well.
                if (!(drivingOnly && slot is (int)CarParts.Ram or FrontWeaponSlot or BackWeaponSlot))
                    sum += Share(slot, (float)scaled, weights) * weights.GetWeight(slot);
                // Assigned, not added: with several speed chips the last one decides the
                // acceleration, though each adds to the sum.
                if (slot == (int)CarParts.Speed)
                    acceleration =
                        Between(Acceleration(chip, car, UpgradeType.Speed), weights.accMin, weights.accMax)
                        * weights.weightAcc;
            }
            return sum + acceleration;
        }

        /// <summary>Where the points lie in their range. Those that grow by a factor each level are placed by their logarithm.</summary>
        static float Share(int slot, float points, Difficulty.Weights weights) =>
            slot switch
            {
                (int)CarParts.Nitro => Between(points, weights.nitroMin, weights.nitroMax),
                (int)CarParts.Speed => Between(points, weights.speedMin, weights.speedMax),
                _ => points > 0
                    ? Between(
                        MathF.Log2(points),
                        MathF.Log2(weights.genericMin),
                        MathF.Log2(weights.genericMax)
                    )
                    : 0,
            };

        /// <summary>
        /// Not clamped: in a range of 100 to 200, 150 gives 0.5 but 250 gives 1.5. On logarithms,
        /// 256 points between 64 and 1024 give (8 - 6) / (10 - 6) = 0.5. The bounds must differ.
        /// </summary>
        static float Between(float value, float min, float max) => (value - min) / (max - min);

        static float Acceleration(Item chip, CarIDs car, UpgradeType kind)
        {
            var row = Items.Instance.carBaseUpgrades.Read(car);
            // Negative levels lie below the car's range and get half of its minimum.
            if (chip.level < 0)
                return row.accelerationMin * 0.5f;
            int level = Items.Instance.GetAdjustedUpgradeLevelGivenRarity(kind, chip.level, chip.rarity);
            // The adjusted level is a percentage of the way from minimum to maximum: level 50
            // between 2 and 6 gives 4. From level 100 on, the maximum holds.
            return row.accelerationMin
                + (row.accelerationMax - row.accelerationMin) * Math.Clamp(level / 100f, 0, 1);
        }

        /// <summary>
        /// In percent: 20 turns 500 points into 600. The damage booster's sign is dropped, so it
        /// can only raise the index; speed and ram have no booster here and get 0.
        /// </summary>
        static float BoostPercent(int slot, Boosts boosts) =>
            slot switch
            {
                (int)CarParts.Nitro when boosts.Nitro => BoosterController
                    .Instance.GetBoosterByType(BoosterType.Nitro)
                    .nitro,
                (int)CarParts.Health when boosts.Health => BoosterController
                    .Instance.GetBoosterByType(BoosterType.Health)
                    .health,
                (int)CarParts.Shield when boosts.Shield => BoosterController
                    .Instance.GetBoosterByType(BoosterType.Shield)
                    .shieldRegen,
                FrontWeaponSlot or BackWeaponSlot when boosts.Damage => Math.Abs(
                    BoosterController.Instance.GetBoosterByType(BoosterType.Damage).damage
                ),
                _ => 0,
            };

        static int? SlotOf(Item chip)
        {
            // Parts are tried first, so a name that matches both a part and a weapon counts as the
            // part.
            var part = EnumHandler.Get_CarPart_ByNamePart(chip.name);
            if (part != CarParts.None)
                return (int)part;
            var weapon = WeaponOf(chip);
            if (weapon == WeaponType.None)
                return null;
            return EnumHandler.WeaponIsFront(weapon) ? FrontWeaponSlot : BackWeaponSlot;
        }

        static WeaponType WeaponOf(Item chip) => EnumHandler.Get_WeaponType_ByNamePart(chip.name);

        /// <summary>
        /// One entry for each slot from 0 to 6, in a new array on each call, so that writing to one
        /// result leaves others alone.
        /// </summary>
        static double[] NoPoints() => [-1, -1, -1, -1, -1, -1, -1];
    }
}
