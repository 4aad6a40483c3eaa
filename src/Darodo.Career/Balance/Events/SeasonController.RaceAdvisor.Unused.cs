namespace Darodo.Career;

public sealed partial class SeasonController
{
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

        public int GetOffer_BestUpgradePackPower() => -1;

        public bool GenerateUpgradesPacks() => false;

        public float GetPlayerPowerIndexModifiedByUpgradesPack(
            int packIndex,
            bool applyNitroBooster,
            bool applyShieldBooster,
            bool applyHealthBooster,
            bool applyDamageBooster
        ) =>
            _GetPlayerPowerIndexModifiedByUpgradesPack(
                PlayerChips(),
                GetUpgradesPack(packIndex) ?? [],
                applyNitroBooster,
                applyShieldBooster,
                applyHealthBooster,
                applyDamageBooster
            );

        /// <summary>Adds the first pregenerated chip for that slot which has the pack's rarity and more than the given points.</summary>
        public bool TryAddItemToPack(int packIndex, int upgradeIndex, double minVrtPts)
        {
            var pack = upgradesPack[packIndex];
            int rarity = packUpgradesRarityRequirement[packIndex];
            if ((offlineMode && rarity > 0) || pack.Count >= packUpgradesCountRequirement[packIndex])
                return false;
            if (ChipForSlot(upgradeIndex) is not var (name, effect) || pack.Exists(chip => chip.name == name))
                return false;

            var found = pregenItems.Find(chip =>
                chip.name == name && chip.rarity == rarity && chip.GetEffectVrtPoints(effect) > minVrtPts
            );
            if (found != null)
                pack.Add(found);
            return found != null;
        }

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
            foreach (var chip in newItemsList)
            {
                int replaced = Array.FindIndex(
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
            if (slot is >= 0 and < FrontWeaponSlot)
                return (
                    EnumHandler.Get_CarUpgradeName_ByID((CarParts)slot),
                    EnumHandler.GetPrincipalEffectNameGiveCarPartType((CarParts)slot)
                );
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
