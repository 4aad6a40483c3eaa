namespace Darodo.Career;

public sealed partial class UserSettings
{
    /// <summary>An owned car. Nothing here marks the profile for saving; the callers do.</summary>
    public sealed partial class Car
    {
        public CarIDs carID = CarIDs.None;

        /// <summary>On the scale common to all cars; -1 until it is derived from the car's class.</summary>
        public int level = -1;

        /// <summary>Indexed by <see cref="CarParts"/>.</summary>
        public readonly int[] stages = new int[5];

        /// <summary>Ids of the installed upgrade items, which live in the inventory.</summary>
        public List<string> upgradesID = [];
        public int wearout_current;

        /// <summary>Repairs done so far; the price rises with it.</summary>
        public int wearout_upgrade;
        public PresetSettings customization;

        public int Exp { get; set; }
        public int MaxExp => Experience.Instance.GetCarExp(GetFakeLevel(), GetExperiencePresetIndex());
        public float Progress => (float)Exp / MaxExp;

        CarClassInfo ClassInfo => Items.Instance.carClassMgr.GetCarClassInfo(carID);

        public void CalcRealLevel()
        {
            // Also for a car saved when its class began lower.
            if (level >= GetBaseLevelOffset())
                return;
            level = GetBaseLevelOffset();
            Exp = 0;
        }

        public int GetLevel()
        {
            CalcRealLevel();
            return level;
        }

        public void SetLevel(int value)
        {
            if (value < 0)
                CalcRealLevel();
            else
                level = value;
        }

        public void IncrementLevel()
        {
            if (!MaxLevelReached())
                level++;
        }

        public bool MaxLevelReached() => GetLevel() >= ClassInfo.carMaxLevel;

        /// <summary>The level shown to the player, counted from the class's first.</summary>
        public int GetFakeLevel() => GetLevel() - GetBaseLevelOffset();

        public int GetMaxFakeLevel() => ClassInfo.carMaxLevel - GetBaseLevelOffset();

        public int GetBaseLevelOffset() => ClassInfo.carBaseLevelOffset;

        public int GetExperiencePresetIndex() => ClassInfo.carExpTablePreset;

        public int GetStageForCarPart(CarParts part) => stages[(int)part];

        public void SetStageForCarPart(CarParts part, int value) => stages[(int)part] = value;

        public void IncrementStageForCarPart(CarParts part) => stages[(int)part]++;

        /// <summary>The level of the part's upgrade item.</summary>
        public int GetStageLevelForCarPart(CarParts part) => GetBaseLevelOffset() + GetStageForCarPart(part);

        public float GetWearoutQuality() => (float)wearout_current / Economy.maxWearoutFree;
    }
}
