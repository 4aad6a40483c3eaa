using static Darodo.Career.HardcodedBalance;

namespace Darodo.Career;

public sealed partial class SeasonController
{
    /// <summary>Rates an event against the player before the race. Its answers are those of the last analysis.</summary>
    public sealed partial class RaceAdvisor
    {
        public sealed class RaceAdvisorParticipant
        {
            /// <summary>None for the player.</summary>
            public Enemy? enemyReference;
            public PvpEnemyStats? pvpEnemyStatsReference;
            public float statBarValue;

            /// <summary>The bar as it would be with the boosters or the upgrade pack last asked about.</summary>
            public float statBarValueExtrapolated;
            public float powerIndex;

            /// <summary>Virtual points by slot (the car parts, then the front and back weapon): scaled by the car, and raw.</summary>
            public double[] upgradesVrtPts = NoPoints(),
                _upgradesVrtPts = NoPoints();

            public bool IsPlayer() => enemyReference == null;
        }

        public const float maxStatBarValueScale = 0.9f;

        const int DefaultDifficulty = 3;
        const int FirstEventWithAdvice = 7;

        static RaceAdvisor? instance;

        public RaceEvent? eventInfo;
        public PvpEvent? pvpEventInfo;
        public bool skipFrontWeapon,
            skipBackWeapon;

        // Brings opponents rated without their ram and weapons back to the scale of the player's full power.
        float timeTrialPowerIndexScaleFactor = 1;

        // The opponents in event order and the player last; then strongest first, by plain and by weighted power.
        RaceAdvisorParticipant[] rap = [new()];
        RaceAdvisorParticipant[] rapSorted = [];
        RaceAdvisorParticipant[] rapSortedDifficulty = [];

        public static RaceAdvisor Instance => instance ??= new();

        bool IsTimeTrial => eventInfo is { Mode.IsTimeTrial: true };

        RaceAdvisorParticipant[] Opponents => rap[..^1];

        float OpponentWeight =>
            _PRODUCTION_DIFFICULTY_INCREMENT_GIVEN_OPPONENTS_COUNT[
                Math.Clamp(rap.Length - 2, 0, _PRODUCTION_DIFFICULTY_INCREMENT_GIVEN_OPPONENTS_COUNT.Length - 1)
            ];

        public void Analyze(PvpEvent eventInfoIn)
        {
            eventInfo = pvpEventInfo = eventInfoIn;
            _Analyze();
        }

        public void Analyze(RaceEvent eventInfoIn)
        {
            eventInfo = eventInfoIn;
            pvpEventInfo = null;
            _Analyze();
        }

        public void _Analyze()
        {
            if (eventInfo == null)
                return;

            var required = eventInfo.requiredWeaponId;
            skipBackWeapon = EnumHandler.WeaponIsFront(required);
            skipFrontWeapon = required != WeaponType.None && !skipBackWeapon;

            var enemies = (IsTimeTrial ? eventInfo.enemiesTimeTrial : eventInfo.enemies)
                .Take(eventInfo.enemiesCountForAdvisor)
                .ToList();
            if (IsTimeTrial)
                PutRustyFirst(enemies);
            rap = [.. enemies.Select(enemy => new RaceAdvisorParticipant { enemyReference = enemy }), new()];
            for (int i = 0; i < enemies.Count; i++)
                CalcEnemyPowerIndex(i);
            CalcPlayerPowerIndex();
            ApplyTimeTrialCoefficients();
            AdjustMinPowerRequirement();
            SortParticipants();
        }

        public float CalcEnemyPowerIndex(int enemyId)
        {
            if (eventInfo == null || rap[enemyId].enemyReference is not { } enemy)
                return 0;
            rap[enemyId].pvpEnemyStatsReference = pvpEventInfo?.pvpEnemyStats.ElementAtOrDefault(enemyId);
            return Rate(rap[enemyId], ChipsOf(enemy), enemy.carID, default, IsTimeTrial);
        }

        public float CalcPlayerPowerIndex()
        {
            static bool Installed(BoosterType booster) =>
                BoosterController.Instance.installedBoosters.Contains(booster);

            var boosts = new Boosts(
                Installed(BoosterType.Nitro),
                Installed(BoosterType.Shield),
                Installed(BoosterType.Health),
                Installed(BoosterType.Damage)
            );
            var chips = PlayerChips();
            float power = Rate(GetPlayer(), chips, PlayerCar, boosts, isTimeTrial: false);
            float powerInEvent = (float)PowerIndex(chips, PlayerCar, boosts, IsTimeTrial);
            timeTrialPowerIndexScaleFactor = powerInEvent == 0 ? 1 : power / powerInEvent;
            return power;
        }

        public RaceAdvisorParticipant GetPlayer() => rap[^1];

        /// <summary>None in an event without opponents.</summary>
        public RaceAdvisorParticipant? GetStrongestOpponent() =>
            Array.Find(rapSorted, participant => !participant.IsPlayer());

        public RaceAdvisorParticipant[] GetSortedParticipantsList() => rapSorted;

        public float GetPlayerPowerIndexModifiedByBoosters(
            bool applyNitroBooster,
            bool applyShieldBooster,
            bool applyHealthBooster,
            bool applyDamageBooster
        ) =>
            Extrapolate(
                PlayerChips(),
                new(applyNitroBooster, applyShieldBooster, applyHealthBooster, applyDamageBooster)
            );

        public int GetRecommendationIndex() =>
            Difficulty.Instance.GetRecommendationIndex(GetPlayer().powerIndex, Opposition(rapSorted, 1));

        /// <summary>-1 for no advice.</summary>
        public int GetRecomendationForPlayer()
        {
            if (UserSettings.Instance.eventProgress.LastPlayedEventID < FirstEventWithAdvice)
                return -1;
            int recommendation = GetRecommendationIndex();
            return
                recommendation == 0
                && PlayerLevel.Level < Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.Boosters)
                ? -1
                : recommendation;
        }

        public int GetDifficultyIndex() =>
            eventInfo == null || rap.Length < 2
                ? DefaultDifficulty
                : Difficulty.Instance.GetDifficultyIndex(
                    GetPlayer().powerIndex,
                    Opposition(rapSortedDifficulty, OpponentWeight)
                );

        /// <summary>The booster that makes up for the weakest upgrade.</summary>
        public BoosterType GetRecommendedBooster()
        {
            if (eventInfo == null)
                return BoosterType.Damage;
            if (IsTimeTrial)
                return BoosterType.Nitro;

            return UserSettings
                .Instance.GetCarInstalledUpgradesList2(CarIDs.None, false, false)
                .OfType<Item>()
                .OrderBy(chip => chip.level)
                .Select(BoosterFor)
                .FirstOrDefault(
                    booster => booster != BoosterType.None,
                    eventInfo.raceMode == RaceType.Survival ? BoosterType.Shield : BoosterType.Damage
                );
        }

        static CarIDs PlayerCar => UserSettings.Instance.getCurrentCar()?.carID ?? CarIDs.None;

        Item?[] PlayerChips() =>
            UserSettings.Instance.GetCarInstalledUpgradesList2(PlayerCar, skipFrontWeapon, skipBackWeapon);

        static Item?[] ChipsOf(Enemy enemy)
        {
            static Item? WeaponChip(WeaponType weapon, Enemy.Upgrades upgrade) =>
                ItemGenerator.GenerateChip(weapon, upgrade.level, upgrade.rarity);

            var parts = enemy.carUpgrades.Where(upgrade =>
                upgrade.upgradeType
                    is not (UpgradeType.FrontWeapon or UpgradeType.BackWeapon or UpgradeType.None)
            );
            return
            [
                .. parts.Select(upgrade =>
                    ItemGenerator.GenerateChip(
                        EnumHandler.GetUpgradeNameByType(upgrade.upgradeType),
                        upgrade.level,
                        upgrade.rarity
                    )
                ),
                WeaponChip(enemy.frontWeapon, enemy.frontWeponUpgrades),
                WeaponChip(enemy.backWeapon, enemy.backWeaponUpgrades),
            ];
        }

        static float Rate(
            RaceAdvisorParticipant participant,
            Item?[] chips,
            CarIDs car,
            Boosts boosts,
            bool isTimeTrial
        )
        {
            participant.upgradesVrtPts = NoPoints();
            participant._upgradesVrtPts = NoPoints();
            return participant.powerIndex = (float)PowerIndex(chips, car, boosts, isTimeTrial, participant);
        }

        // This changes the event's own records.
        static void PutRustyFirst(List<Enemy> enemies)
        {
            if (enemies.Count == 0)
                return;
            enemies.Find(enemy => enemy.carID == CarIDs.Rusty)?.carID = enemies[0].carID;
            enemies[0].carID = CarIDs.Rusty;
        }

        /// <summary>Scales a time trial's field so that its strongest car has the power of the first.</summary>
        void ApplyTimeTrialCoefficients()
        {
            foreach (var opponent in Opponents)
                opponent.powerIndex *= timeTrialPowerIndexScaleFactor;
            float strongest = Opponents.Select(opponent => opponent.powerIndex).Append(0).Max();
            if (!IsTimeTrial || strongest == 0)
                return;
            float ratio = rap[0].powerIndex / strongest;
            foreach (var opponent in Opponents)
                opponent.powerIndex *= ratio;
        }

        void AdjustMinPowerRequirement()
        {
            if (eventInfo?.eventType != RaceEventType.Seasons)
                return;
            foreach (var opponent in Opponents.Where(opponent => opponent.powerIndex < eventInfo.minCarPower))
                opponent.powerIndex = eventInfo.minCarPower + Utils.RandIntInRange(0, 3);
        }

        void SortParticipants()
        {
            rapSorted = [.. rap.OrderByDescending(participant => participant.powerIndex)];
            rapSortedDifficulty =
            [
                .. rap.OrderByDescending(participant =>
                    participant.powerIndex * (participant.IsPlayer() ? 1 : OpponentWeight)
                ),
            ];
            foreach (var participant in rap)
                participant.statBarValue = Bar(participant.powerIndex, rapSorted[0].powerIndex);
        }

        static float Bar(float power, float strongest) =>
            strongest > 0 ? power / strongest * maxStatBarValueScale : 0;

        /// <summary>The runner-up's power when the player leads; otherwise the player's plus every opponent's lead.</summary>
        float Opposition(RaceAdvisorParticipant[] ranking, float weight)
        {
            if (ranking is [var leader, var runnerUp, ..] && leader.IsPlayer())
                return runnerUp.powerIndex;
            float power = GetPlayer().powerIndex;
            return power
                + Opponents
                    .Take(IsTimeTrial ? 1 : rap.Length)
                    .Sum(opponent => Math.Max(0, weight * opponent.powerIndex - power));
        }

        float Extrapolate(Item?[] chips, Boosts boosts)
        {
            float power = (float)PowerIndex(chips, PlayerCar, boosts, isTimeTrial: false);
            var rival = GetStrongestOpponent();
            float strongest = Math.Max(power, rival?.powerIndex ?? 0);
            GetPlayer().statBarValueExtrapolated = Bar(power, strongest);
            rival?.statBarValueExtrapolated = Bar(rival.powerIndex, strongest);
            return power;
        }

        static BoosterType BoosterFor(Item chip) =>
            EnumHandler.Get_CarPart_ByNamePart(chip.name) switch
            {
                CarParts.Nitro or CarParts.Speed => BoosterType.Nitro,
                CarParts.Shield => BoosterType.Shield,
                CarParts.Health => BoosterType.Health,
                _ => WeaponOf(chip) == WeaponType.None ? BoosterType.None : BoosterType.Damage,
            };
    }
}
