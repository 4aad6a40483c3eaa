/*
 * Turns one JSON row with short keys into named fields. Read is the single step: it copies each
 * value as it stands, without checking ranges or combining fields, so the overrides take effect
 * only where other code applies them to the campaign row that seasonsEventIndex points to.
 */
namespace Darodo.Career;

public sealed partial class BossRevenge
{
    /// <summary>A row of "revenge2.json": a campaign row to copy, and what to change in it.</summary>
    public sealed class RevengeEventDesc
    {
        public bool replayable;
        public bool timeTrialSafetyCheck;
        public int trackDirection;
        public int eventIndex;
        public int revengeIndex; // the group of races, which a duel closes
        public int bossIndex;
        /// <summary>
        /// Read from a key of its own, "bicb", and not worked out from bossIndex, so the data has
        /// to keep the two in step.
        /// </summary>
        public int bossIndexCarBased; // the boss's base car
        public int chapterBasedIndex;
        public int totalChapterEvents;
        public int seasonsEventIndex; // the template row; from 100 on in the second season file
        public float timeTrialIncrement;
        public int track;
        /// <summary>
        /// Kept as a number, unlike replayable and timeTrialSafetyCheck, which Read turns into
        /// flags by testing for one.
        /// </summary>
        public int needProCar;
        public float posX;
        public float posY;
        public int cityIndex;
        public int t1;
        public int t2;
        public int t3;
        public int t4;
        public int t5;
        public int averageAiLevelMin;
        public int averageAiLevelMax;
        public int lapsOverride;
        public string aiPresetOverride = ""; // "monkey", "easy" or anything else for the standard drivers
        public int minCarPowerOverride;
        public string rewardsChapterOverride = "";
        public string[] rewardsOverride = [];

        /// <summary>
        /// The keys are the contract with the data file, so a field can be renamed freely but its
        /// key cannot. Rewards are the exception to one key per field: ReadRewards is given the
        /// whole row. Read assigns every field, so the empty defaults above matter only to objects
        /// made without it.
        /// </summary>
        internal static RevengeEventDesc Read(Json row) =>
            new()
            {
                replayable = row["rep"].IsOne,
                timeTrialSafetyCheck = row["ttcheck"].IsOne,
                trackDirection = row["tdir"].Int,
                eventIndex = row["i"].Int,
                revengeIndex = row["ri"].Int,
                bossIndex = row["bi"].Int,
                bossIndexCarBased = row["bicb"].Int,
                chapterBasedIndex = row["cbi"].Int,
                totalChapterEvents = row["tce"].Int,
                seasonsEventIndex = row["si"].Int,
                timeTrialIncrement = row["tti"].Float,
                track = row["t"].Int,
                needProCar = row["pc"].Int,
                posX = row["x"].Float,
                posY = row["y"].Float,
                cityIndex = row["c"].Int,
                t1 = row["t1"].Int,
                t2 = row["t2"].Int,
                t3 = row["t3"].Int,
                t4 = row["t4"].Int,
                t5 = row["t5"].Int,
                averageAiLevelMin = row["lmin"].Int,
                averageAiLevelMax = row["lmax"].Int,
                lapsOverride = row["lp"].Int,
                aiPresetOverride = row["aip"].Text,
                minCarPowerOverride = row["mcp"].Int,
                rewardsChapterOverride = row["rr"].Text,
                rewardsOverride = EventRow.ReadRewards(row),
            };
    }
}
