namespace Darodo.Career;

public sealed partial class SeasonController
{
    /// <summary>One race: where, by which rules, against whom and for what.</summary>
    public partial class RaceEvent
    {
        // Identity. The id counts within the event's own list; the unique id over all kinds of event.
        public RaceEventType eventType;
        public int eventID;
        public int eventUniqueID;
        public int randNumber;
        public bool isMultiplayer;
        public int bossIndexForRevenge = -1;

        // Its place in the campaign and on the map (0..1)
        public bool skipEvent;
        public bool isCompletedAtStart;
        public bool replayable;
        public int chapterBasedIndex;
        public int chapterIndex;
        public int totalChapterEvents;
        public int cityIndex;
        public float posX = 0.5f;
        public float posY = 0.5f;
        public float cashPosX = 0.5f;
        public float cashPosY = 0.5f;

        // Entry and rewards
        public int minCarPower;
        public CarIDs requiredCarId = CarIDs.None;
        public WeaponType requiredWeaponId;
        public int fuelCost = 1;
        public int tankSize = 25;
        public string[] reward = [];
        public string rewardChapter = Currencies.Cash;
        public List<Award> awards = [];

        // Rules. Times are in seconds.
        public RaceType raceMode;
        public StartType startMode = StartType.Standing;
        public float startDelayPerCar = 0.5f;
        public float startDelay = 2;
        public int totalLaps = 1; // below 1: one short lap from a start position
        public int trackDirection = 1; // -1 is reversed
        public int startPosition = 5;
        public float[] posTimes = [];
        public int eliminationInterval = 25;
        public bool breaksAreOn = true;
        public bool shieldRegenOn = true;
        public bool nitroIsOn = true;
        public float fragCasual = 1;
        public float fragRevenge = 2;

        // Hazards. Damage is in virtual points.
        public int weatherFlag;
        public int timeTrialMineDamage = 60;
        public int destructibleObjectsDamage = 60;
        public bool destructibleObjects;
        public int maraudersMachinegunDamage = 1;
        public int maraudersBarrelsDamage = 1;
        public int maraudersHealth = 1;
        public int maraudersRespawnIndex = 100;
        public int maraudersMinPlayerPos;
        public int maraudersMaxCount;
        public int maraudersMaxAppearances = 1;
        public int maraudersMaxActiveTime = 10;

        // Opponents
        public string aiPreset = "";
        public string aiPresetMax = "";
        public bool canUseShortcuts = true;
        public int averageEnemyLevel;
        public int enemiesCount;
        public int enemiesCountForAdvisor;
        public List<Enemy> enemies = [];
        public List<Enemy> enemiesTimeTrial = [];

        public int trackID { get; private set; } = 1;
        public string raceImage { get; private set; } = "";

        /// <summary>Also the index of the race's scene.</summary>
        public int TrackID
        {
            get => trackID;
            set => (trackID, raceImage) = (value, GetTrackImageByID(value));
        }

        public ModeRow Mode => ModeRoster.Find(raceMode);

        /// <summary>The cars raced against or, in a time trial, the holders of the times to beat.</summary>
        public List<Enemy> Rivals => Mode.IsTimeTrial ? enemiesTimeTrial : enemies;

        public string Caption => CaptionOf(chapterBasedIndex, totalChapterEvents);

        /// <summary>What the chosen event is called on its card and while it loads.</summary>
        public string Title =>
            eventType switch
            {
                RaceEventType.CashRace => Strings.Instance.get_u("cash race"),
                RaceEventType.Revenge when bossIndexForRevenge < 0 => Strings.Instance.get_u("daily race"),
                RaceEventType.OnlineCup => Strings.Instance.get_u("rally cup"),
                RaceEventType.OnlineSeries => Strings.Instance.get_u("rebel race"),
                _ when Strings.Instance.get_eventname(eventID) is not "" and var name => name,
                _ => Caption, // a server's campaign may go on beyond the names
            };

        public static string CaptionOf(int index, int count) =>
            $"{Strings.Instance.get_u("event")} {index + 1}/{count}";

        public static string GetTrackImageByID(int id) =>
            id switch
            {
                2 => "FarawaySands",
                3 => "LastEscort",
                4 => "R1",
                5 => "GPRing",
                6 => "Terminal",
                7 => "SleepingBeauty",
                8 => "DowntownSlums",
                9 => "FakeCity",
                10 => "MReactor",
                _ => "NorthSteel",
            };

        public Enemy? GetEnemyByOrder(int carOrderIndex) => enemies.ElementAtOrDefault(carOrderIndex);

        /// <summary>Lets the cars leave the grid one after another at the standard interval.</summary>
        public void UseDelayedStart()
        {
            startMode = StartType.Delayed;
            startDelayPerCar = HardcodedBalance._PRODUCTION_DELAYED_START_PER_CAR;
            startDelay = startDelayPerCar * enemiesCountForAdvisor;
        }

        /// <summary>Makes exploding props as dangerous as a mine of that upgrade level.</summary>
        public void ScalePropDamage(int level) =>
            destructibleObjectsDamage = MinePoints(level) / HardcodedBalance._PRODUCTION_DOS_DAMAGE_COEF;

        internal void ScaleMineDamage(int level) =>
            timeTrialMineDamage = MinePoints(level) / HardcodedBalance._PRODUCTION_TIME_TRIAL_MINES_DAMAGE_COEF;

        /// <summary>The average is 0 as soon as one level is a negative one.</summary>
        internal void UpdateAverageEnemyLevel()
        {
            int[] levels = [.. Rivals.SelectMany(rival => rival.Levels)];
            averageEnemyLevel =
                levels.Length == 0 || levels.Max() > Enemy.HighestPlainLevel ? 0 : levels.Sum() / levels.Length;
        }

        /// <summary>Takes the times of the first five places; the sixth is ten seconds behind the fifth.</summary>
        internal void SetPositionTimes(float increment, float[] times) =>
            posTimes = [.. times.Select(time => time + increment), times[^1] + increment + 10];

        static int MinePoints(int level)
        {
            var chip = ItemGenerator.GenerateChip(WeaponType.Mine, level);
            float points =
                chip?.GetEffectVrtPoints(EnumHandler.GetPrincipalEffectNameGiveWeaponType(WeaponType.Mine))
                ?? 0;
            return (int)(points + Items.Instance.weaponBaseUpgrades.Read(WeaponType.Mine).points);
        }
    }

    /// <summary>A race of the online cup or series.</summary>
    public sealed class PvpEvent : RaceEvent
    {
        public OnlineEventStatus onlineEventStatus;
        public string pvpRaceKey = "-1";
        public int expirationTime;
        public int activationTime;
        public Item[]? rewardItems;
        public Item[]? rewardItemsAux;
        public string weaponCondition = "-1";
        public string carCondition = "-1";
        public int pvpWorldCupRank = -1;
        public int pvpWorldCupRating = -1;
        public int pvpWorldCupPercent = -1;
        public int extra1; // its position in the series
        public int extra2;
        public List<PvpEnemyStats> pvpEnemyStats = [];
    }

    /// <summary>A prize for a finishing place; ordered by place.</summary>
    public sealed class Award : IComparable<Award>
    {
        public float placeScore;
        public int place = 1;
        public int cash;
        public int stars;

        public int CompareTo(Award? other) => other == null ? 1 : place.CompareTo(other.place);
    }

    /// <summary>A run of campaign events.</summary>
    public sealed class Season
    {
        public int numberOfEvents;
        public List<RaceEvent> events = [];
    }
}
