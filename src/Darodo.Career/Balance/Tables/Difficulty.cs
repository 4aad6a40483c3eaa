/*
 * Loads difficulty2.json and rates an event by the gap between the player's power and the
 * opponents'. Init replaces the two band lists, the weights and the cash race settings in one
 * pass, and must run before the lookups, which answer 0 on empty lists. Bands are searched in file
 * order, while weights and settings are found by row position through the two enums. The order of
 * the file's rows is therefore part of its meaning in every table read here.
 */
namespace Darodo.Career;

/// <summary>The numbers by which an event is judged against the player, and the settings of the cash races.</summary>
public sealed class Difficulty : BalanceTable<Difficulty>
{
    public Weights weights = new();
    public DifficultySettings settings = new();
    public EventDifficulty[] eventsDifficulty = [];
    public EventRecommendation[] eventsRecommendation = [];

    public override void Init()
    {
        var file = TableFile.Read("difficulty2.json");
        // Rows keep the file's order, and the lookup takes the first band that fits, so they must
        // ascend by "powerdif". A wide band placed early would hide the narrower ones after it.
        eventsDifficulty = file["event_difficulty"]
            .Rows(row => new EventDifficulty(
                row["differencemin"].Int,
                row["differencemax"].Int,
                row["difficulty"].Int,
                row["powerdif"].Float
            ));
        // The same ascending order by "powerdif" is needed here, since this list is searched in
        // the same way.
        eventsRecommendation = file["event_recommendation"]
            .Rows(row => new EventRecommendation(row["rec"].Int, row["powerdif"].Float));
        weights = Weights.Read(file["weights"]);
        settings = DifficultySettings.Read(file["difficulty_settings"]);
    }

    /// <summary>
    /// Takes the first band whose powerdif is not below the gap. With bands at -10, 0 and 20, a
    /// player of 105 against 100 has a gap of 5, so the first two fail and the third answers. A gap
    /// above the last band matches nothing, and the default struct then gives 0.
    /// </summary>
    public int GetDifficultyIndex(float playerPower, float enemyPower) =>
        Array.Find(eventsDifficulty, band => playerPower - enemyPower <= band.powerdif).difficulty;

    /// <summary>
    /// Searches its own bands, so its limits may differ from those of the difficulty. A gap equal
    /// to powerdif still belongs to that band, and a gap beyond the last one gives 0.
    /// </summary>
    public int GetRecommendationIndex(float playerPower, float enemyPower) =>
        Array.Find(eventsRecommendation, band => playerPower - enemyPower <= band.powerdif).recommendation;

    /// <summary>Holds while the player's power minus the opponents' is at most <paramref name="powerdif"/>.</summary>
    public readonly record struct EventDifficulty(
        int differenceMin,
        int differenceMax,
        int difficulty,
        float powerdif
    );

    /// <summary>Holds while the player's power minus the opponents' is at most <paramref name="powerdif"/>.</summary>
    public readonly record struct EventRecommendation(int recommendation, float powerdif);

    /// <summary>The rows of "weights".</summary>
    public enum WeightsEnum
    {
        /// <summary>
        /// The numeric value is the row index in the table, from 0 here to 15 for GenericMax.
        /// Inserting or moving a member shifts which row the later ones read, so the table must
        /// change with it.
        /// </summary>
        WeightHealth,
        WeightRam,
        WeightShield,
        WeightFrontWpn,
        WeightBackWpn,
        WeightSpeed,
        WeightNitro,
        WeightAcc,
        NitroMin,
        NitroMax,
        SpeedMin,
        SpeedMax,
        AccMin,
        AccMax,
        GenericMin,
        GenericMax,
    }

    /// <summary>The rows of "difficulty_settings".</summary>
    public enum DifficultySettingsEnum
    {
        /// <summary>
        /// The value is again the row index. Slot 0 has its offsets in rows 0 and 1, but slots 1
        /// and 2 have theirs in rows 6 to 9, after the counts and laps, so the members can't be
        /// regrouped by slot without reordering the table.
        /// </summary>
        CashEventAiLevelOffsetMin0,
        CashEventAiLevelOffsetMax0,
        CashEventEnemiesCountMin,
        CashEventEnemiesCountMax,
        CashEventEnemiesLapsMin,
        CashEventEnemiesLapsMax,
        CashEventAiLevelOffsetMin1,
        CashEventAiLevelOffsetMax1,
        CashEventAiLevelOffsetMin2,
        CashEventAiLevelOffsetMax2,
    }

    /// <summary>What each upgrade counts for in the power index, and the ranges its points are measured in.</summary>
    public sealed class Weights
    {
        public float weightHealth;
        public float weightRam;
        public float weightShield;
        public float weightFrontWpn;
        public float weightBackWpn;
        public float weightSpeed;
        public float weightNitro;
        public float weightAcc;
        /// <summary>
        /// The range ends start at 1 and hold that value only until Read builds a new object from
        /// the table.
        /// </summary>
        public float nitroMin = 1;
        public float nitroMax = 1;
        public float speedMin = 1;
        public float speedMax = 1;
        public float accMin = 1;
        public float accMax = 1;
        public float genericMin = 1;
        public float genericMax = 1;

        /// <param name="weightIndex">A <see cref="CarParts"/> value, then 5 for the front and 6 for the back weapon.</param>
        public float GetWeight(int weightIndex) =>
            weightIndex switch
            {
                0 => weightNitro,
                1 => weightSpeed,
                2 => weightRam,
                3 => weightHealth,
                4 => weightShield,
                5 => weightFrontWpn,
                6 => weightBackWpn,
                _ => 1,
            };

        /// <summary>
        /// Builds a fresh object from all sixteen rows. The numbering in GetWeight is separate from
        /// these row indexes: nitro is 0 there but row 6 here.
        /// </summary>
        internal static Weights Read(Json rows)
        {
            // Finds the row by position alone; a name written in the row is not looked at.
            float Row(WeightsEnum row) => rows[(int)row]["value"].Float;
            return new()
            {
                weightHealth = Row(WeightsEnum.WeightHealth),
                weightRam = Row(WeightsEnum.WeightRam),
                weightShield = Row(WeightsEnum.WeightShield),
                weightFrontWpn = Row(WeightsEnum.WeightFrontWpn),
                weightBackWpn = Row(WeightsEnum.WeightBackWpn),
                weightSpeed = Row(WeightsEnum.WeightSpeed),
                weightNitro = Row(WeightsEnum.WeightNitro),
                weightAcc = Row(WeightsEnum.WeightAcc),
                nitroMin = Row(WeightsEnum.NitroMin),
                nitroMax = Row(WeightsEnum.NitroMax),
                speedMin = Row(WeightsEnum.SpeedMin),
                speedMax = Row(WeightsEnum.SpeedMax),
                accMin = Row(WeightsEnum.AccMin),
                accMax = Row(WeightsEnum.AccMax),
                genericMin = Row(WeightsEnum.GenericMin),
                genericMax = Row(WeightsEnum.GenericMax),
            };
        }
    }

    /// <summary>The ranges that cash races are drawn from; the level offsets are by difficulty slot.</summary>
    public sealed class DifficultySettings
    {
        /// <summary>
        /// Index 0 to 2 is the difficulty slot, and the same index in both arrays makes one range:
        /// slot 0 runs from -3 to -2 until the table is read.
        /// </summary>
        public int[] cashEventAiLevelOffsetMin = [-3, 0, 2];
        public int[] cashEventAiLevelOffsetMax = [-2, 1, 3];
        public int cashEventEnemiesCountMin = 5;
        public int cashEventEnemiesCountMax = 5;
        public int cashEventEnemiesLapsMin;
        public int cashEventEnemiesLapsMax;

        internal static DifficultySettings Read(Json rows)
        {
            // Turns the enum member into a row index, as Weights does, but reads whole numbers.
            int Row(DifficultySettingsEnum row) => rows[(int)row]["value"].Int;
            return new()
            {
                cashEventAiLevelOffsetMin =
                [
                    Row(DifficultySettingsEnum.CashEventAiLevelOffsetMin0),
                    Row(DifficultySettingsEnum.CashEventAiLevelOffsetMin1),
                    Row(DifficultySettingsEnum.CashEventAiLevelOffsetMin2),
                ],
                cashEventAiLevelOffsetMax =
                [
                    Row(DifficultySettingsEnum.CashEventAiLevelOffsetMax0),
                    Row(DifficultySettingsEnum.CashEventAiLevelOffsetMax1),
                    Row(DifficultySettingsEnum.CashEventAiLevelOffsetMax2),
                ],
                cashEventEnemiesCountMin = Row(DifficultySettingsEnum.CashEventEnemiesCountMin),
                cashEventEnemiesCountMax = Row(DifficultySettingsEnum.CashEventEnemiesCountMax),
                cashEventEnemiesLapsMin = Row(DifficultySettingsEnum.CashEventEnemiesLapsMin),
                cashEventEnemiesLapsMax = Row(DifficultySettingsEnum.CashEventEnemiesLapsMax),
            };
        }
    }
}
