using System.Diagnostics;

namespace Darodo.Playtest;

/// <summary>Any race, started without the menus: a campaign event of the mode, moved to the track and level wanted.</summary>
public sealed record RaceSetup
{
    public const int TopLevel = 56;

    const int LevelsPerBoss = 4;
    const float Patience = 60; // seconds

    /// <summary>A campaign event to be raced just as it is, in a car that is level with its field.</summary>
    public int? Event { get; init; }

    public int Track { get; init; } = 2;
    public RaceType Mode { get; init; } = RaceType.Race;
    public bool Reversed { get; init; }

    /// <summary>The upgrade level of every car, from 0 to <see cref="TopLevel"/>.</summary>
    public int Level { get; init; }

    /// <summary>The player drives the current car as it stands in the garage.</summary>
    public bool OwnCar { get; init; }

    /// <summary>For an uneven race.</summary>
    public int? OpponentLevel { get; init; }

    /// <summary>By default a car that the campaign offers at this level.</summary>
    public CarIDs? Car { get; init; }

    /// <summary>By default the campaign's. 0 to -10 are ever shorter sprints.</summary>
    public int? Laps { get; init; }

    /// <summary>Any other change to the event, before its scene loads.</summary>
    public Action<SeasonController.RaceEvent>? Adjust { get; init; }

    /// <summary>Equips the profile and selects the event. Answers the index of the scene to load.</summary>
    public int Select()
    {
        if (Mode == RaceType.Tutorial)
            return LoadingManager.TutorialLevel;
        var race = MakeEvent();
        if (!OwnCar)
            EquipPlayer(Event is null ? Level : race.averageEnemyLevel);
        SignedSettings.Set(GlobalClass.CurrentCarKey, (int)UserSettings.Instance.CarID);
        SeasonController.raceEventSelected = race;
        SeasonController.eventType = race.eventType;
        return race.TrackID;
    }

    /// <summary>Loads the race and runs frames until its cars stand on the grid, before the first shot.</summary>
    public SceneManager Load()
    {
        var previous = SceneManager.Instance;
        string? error = null;
        Log.Written += Note;
        try
        {
            Scene.Load(Select());
            RunUntil(() => IsSetUp() || error is not null, "get set up");
        }
        finally
        {
            Log.Written -= Note;
        }
        if (!IsSetUp())
            throw new PlaytestFailure($"The race could not be set up: {error}");
        World.Current.RunFrame();
        return SceneManager.Instance!;

        bool IsSetUp() => SceneManager.Instance is { IsActive: true } hub && hub != previous;
        void Note(LogLevel level, string message) => error ??= level == LogLevel.Error ? message : null;
    }

    /// <summary>Loads the race and runs frames until GO.</summary>
    public SceneManager Start()
    {
        Load();
        return UntilGo();
    }

    /// <summary>Runs frames until the race that is loading or counting down begins.</summary>
    public static SceneManager UntilGo()
    {
        RunUntil(
            () =>
            {
                Autopilot.PassIntroduction();
                return SceneManager.Instance is { raceRunning: true };
            },
            "reach GO"
        );
        return SceneManager.Instance!;
    }

    static void RunUntil(Func<bool> condition, string what)
    {
        var watch = Stopwatch.StartNew();
        for (float waited = 0; !condition(); waited += World.FrameTime)
        {
            if (waited > Patience && watch.Elapsed.TotalSeconds > Playtester.RealPatience)
                throw new PlaytestFailure($"The race did not {what}.");
            World.Current.RunFrame();
        }
    }

    SeasonController.RaceEvent MakeEvent()
    {
        // A catalogue of our own, so that the game's campaign stays as it is.
        var campaign = new SeasonController();
        campaign.Init();
        if (Event is { } id)
            return campaign.events.ElementAtOrDefault(id)
                ?? throw new PlaytestFailure(
                    $"The campaign's events go from 0 to {campaign.events.Count - 1}."
                );
        int level = OpponentLevel ?? Level;
        var race =
            campaign
                .events.Where(race => race.raceMode == Mode)
                .OrderByDescending(race => race.enemies.Count)
                .ThenBy(race => Math.Abs(race.averageEnemyLevel - level))
                .FirstOrDefault()
            ?? throw new PlaytestFailure($"No event of the campaign is a {Mode}.");

        race.TrackID = Track;
        race.trackDirection = Reversed ? -1 : 1;
        if (Laps is { } laps)
        {
            race.posTimes = [.. race.posTimes.Select(time => time * Math.Max(laps, 1) / race.totalLaps)];
            race.totalLaps = laps;
        }
        foreach (var enemy in race.enemies)
        {
            enemy.carUpgrades = [.. enemy.carUpgrades.Select(upgrade => upgrade with { level = level })];
            enemy.frontWeponUpgrades.level = enemy.backWeaponUpgrades.level = level;
        }
        race.ScalePropDamage(level);
        Adjust?.Invoke(race);
        return race;
    }

    void EquipPlayer(int level)
    {
        var profile = UserSettings.Instance;
        var model = Car ?? EnumHandler.BossIdToCar(level / LevelsPerBoss);
        if (model < 0 || (int)model >= EnumHandler.CarCount)
            throw new PlaytestFailure($"There is no car {model}.");
        if (!profile.CarOwned(model))
            profile.CarAdded(model);
        profile.CarID = model;

        var car = profile.GetCarInfoByID(model)!;
        foreach (
            var part in new[] { CarParts.Speed, CarParts.Nitro, CarParts.Health, CarParts.Ram, CarParts.Shield }
        )
            car.SetStageForCarPart(part, Math.Max(0, level - car.GetBaseLevelOffset()));
        profile.RebuildAllUpgradesForAllOwnedCars();

        var armoury = new SeasonController.Enemy { allWeaponsUpgrades = profile.allWeaponsUpgrades };
        armoury.RebuildAllUpgradesForAllWeapons(frontWeapons: true, level);
        armoury.RebuildAllUpgradesForAllWeapons(frontWeapons: false, level);
    }
}
