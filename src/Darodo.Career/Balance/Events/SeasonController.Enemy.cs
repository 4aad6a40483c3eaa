namespace Darodo.Career;

public sealed partial class SeasonController
{
    /// <summary>One opponent of an event.</summary>
    public sealed class Enemy
    {
        /// <summary>The levels -1 to -3 are stored above this, as 200 to 202.</summary>
        public const int HighestPlainLevel = Items.FirstNegativeLevel - 1;

        const int Avatars = 25;

        /// <summary>Indexed by <see cref="WeaponType"/>.</summary>
        public Item?[]? allWeaponsUpgrades;
        public CarIDs carID;
        public string? country;
        public int avatar;
        public AIType aiType;
        public PresetSettings customization;

        /// <summary>Speed, nitro, health, ram, shield.</summary>
        public Upgrades[] carUpgrades = new Upgrades[5];
        public WeaponType frontWeapon;
        public Upgrades frontWeponUpgrades = new(UpgradeType.FrontWeapon, 0);
        public WeaponType backWeapon;
        public Upgrades backWeaponUpgrades = new(UpgradeType.BackWeapon, 0);

        int? listedName; // a place in the list of drivers, who are written in the language of the moment

        public string? name => listedName is { } place ? Strings.Instance.GetName(place) : null;

        internal IEnumerable<int> Levels =>
            [
                .. carUpgrades.Select(upgrade => upgrade.level),
                frontWeponUpgrades.level,
                backWeaponUpgrades.level,
            ];

        public Upgrades GetUpgrade(UpgradeType type)
        {
            Upgrades[] all = [frontWeponUpgrades, backWeaponUpgrades, .. carUpgrades];
            return all.FirstOrDefault(upgrade => upgrade.upgradeType == type, new(UpgradeType.None, 0));
        }

        /// <summary>Prepares a chip for every weapon of one side that the car may pick up.</summary>
        public void RebuildAllUpgradesForAllWeapons(bool frontWeapons, int level)
        {
            allWeaponsUpgrades ??= new Item?[20];
            foreach (var weapon in Items.UpgradableWeapons)
                if (EnumHandler.WeaponIsFront(weapon) == frontWeapons)
                    allWeaponsUpgrades[(int)weapon] = ItemGenerator.GenerateChip(weapon, level);
        }

        internal void SetLevels(Func<UpgradeType, int> levelOf)
        {
            for (var type = UpgradeType.Speed; type <= UpgradeType.Shield; type++)
                carUpgrades[(int)type] = new(type, levelOf(type));
            frontWeponUpgrades = new(UpgradeType.FrontWeapon, levelOf(UpgradeType.FrontWeapon));
            backWeaponUpgrades = new(UpgradeType.BackWeapon, levelOf(UpgradeType.BackWeapon));
        }

        /// <summary>Makes a template's opponent a new one: a name, perhaps other paint, and new levels.</summary>
        /// <param name="drawLevel">Draws one level, given the offset of that upgrade in this grid slot.</param>
        internal void Recast(int slot, int firstName, Func<int, int> drawLevel)
        {
            if (carID >= CarIDs.NecrolancerPro && Utils.RandFloat() < 0.5f)
                UseBasePaint();
            listedName = firstName + slot;
            avatar = (firstName + slot) % Avatars;
            SetLevels(type => StoredLevel(drawLevel(LevelOffsets(type).RowAt(slot))));
        }

        internal void UseBasePaint() => customization = PresetSettings.GetBasePresetForCar(carID);

        internal void MakePro()
        {
            if (carID <= CarIDs.Phantom)
                carID += EnumHandler.ProOffset;
        }

        /// <summary>The opponents of one event take consecutive names from here on.</summary>
        internal static int DrawFirstName(int opponents) =>
            Utils.RandIntInRange(0, Math.Max(0, Strings.Instance.GetNamesCount() - opponents));

        static int StoredLevel(int level) => level >= 0 ? level : HighestPlainLevel + Math.Min(-level, 3);

        static int[] LevelOffsets(UpgradeType type) =>
            type switch
            {
                UpgradeType.Speed => HardcodedBalance._PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_SPEED,
                UpgradeType.Nitro => HardcodedBalance._PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_NITRO,
                UpgradeType.Health => HardcodedBalance._PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_HEALTH,
                UpgradeType.Ram => HardcodedBalance._PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_RAM,
                UpgradeType.Shield => HardcodedBalance._PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_SHIELD,
                UpgradeType.FrontWeapon => HardcodedBalance._PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_FRONT_WPN,
                _ => HardcodedBalance._PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_BACK_WPN,
            };

        public record struct Upgrades(UpgradeType upgradeType, int level, int rarity = 0);
    }

    /// <summary>The player behind a recorded online opponent, and the run that the race replays.</summary>
    public sealed class PvpEnemyStats
    {
        public string id = "";
        public string country = "";
        public string name = "";
        public int level;
        public int avatar;
        public int league;
        public int rating;
        public float avgSpeed;
        public int fwur; // how often the front weapon is used
        public int bwur; // and the back weapon
        public List<RoadPoint> roadPoints = [];
    }
}
