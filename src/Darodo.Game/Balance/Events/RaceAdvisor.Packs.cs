/*
 * Answers questions about upgrade packs and best offers, and works out what a set of new chips
 * would do to the player's power. The power method swaps chips into the item list by slot and
 * hands the result to Extrapolate with the chosen boosters. ChipForSlot turns a slot number into
 * the names of its upgrade and main effect.
 */
namespace Darodo.Game;

public partial class SeasonController
{
    // Upgrade packs and the best offers. The tuners screen asks for them, but nothing stocks them.
    public sealed partial class RaceAdvisor
    {
        static readonly int[] packUpgradesCountRequirement = [3, 3, 3, 6, 6, 6];
        static readonly int[] packUpgradesRarityRequirement = [0, 1, 2, 0, 1, 2];

        public List<Item> pregenItems = [];
        public bool offlineMode;

        readonly List<Item>[] upgradesPack =
        [
            [],
            [],
            [],
            [],
            [],
            [],
        ];

        /// <summary>
        /// The offer getters answer -1 or None, which stand for no offer.
        /// </summary>
        public int GetOffer_BestCarPower() => -1;

        public int GetOffer_BestBackWeaponPower() => -1;

        public CarIDs GetOffer_BestCarId() => CarIDs.None;

        public WeaponType GetOffer_BestBackWeaponType() => WeaponType.None;

        /// <summary>
        /// An index outside the six packs gives null instead of throwing.
        /// </summary>
        public List<Item>? GetUpgradesPack(int packIndex) => upgradesPack.ElementAtOrDefault(packIndex);

        /// <summary>The player's power when each new chip replaces the current one of its slot.</summary>
        public float _GetPlayerPowerIndexModifiedByUpgradesPack(
            Item?[] currentItemsList,
            List<Item> newItemsList,
            bool applyNitroBooster,
            bool applyShieldBooster,
            bool applyHealthBooster,
            bool applyDamageBooster
        )
        {
            // Overwrites entries of the caller's array, so pass a copy if the current items are
            // still needed. When two new chips share a slot, the later one wins.
            foreach (var chip in newItemsList)
            {
                // Items without a slot never match, even when the chip has none either.
                var replaced = Array.FindIndex(
                    currentItemsList,
                    current => current != null && SlotOf(current) is { } slot && slot == SlotOf(chip)
                );
                if (replaced >= 0)
                    currentItemsList[replaced] = chip;
            }
            return Extrapolate(
                currentItemsList,
                new(applyNitroBooster, applyShieldBooster, applyHealthBooster, applyDamageBooster)
            );
        }

        static (string Name, string Effect)? ChipForSlot(int slot)
        {
            // Slots below the front weapon are car parts, and the number casts straight to
            // CarParts.
            if (slot is >= 0 and < FrontWeaponSlot)
                return (
                    EnumHandler.Get_CarUpgradeName_ByID((CarParts)slot),
                    EnumHandler.GetPrincipalEffectNameGiveCarPartType((CarParts)slot)
                );
            // A weapon slot needs a selected weapon; without one it falls through to null, as
            // unknown slots do.
            if (
                slot is FrontWeaponSlot or BackWeaponSlot
                && UserSettings.Instance.GetSelectedWeapon(slot == FrontWeaponSlot) is { } weapon
            )
                return (
                    EnumHandler.Get_WeaponUpgrade_ByID(weapon.weaponID),
                    EnumHandler.GetPrincipalEffectNameGiveWeaponType(weapon.weaponID)
                );
            return null;
        }
    }
}
