namespace Darodo.Content;

/// <summary>The node that starts a race scene, with the templates of everything it creates.</summary>
public static class RaceBootstrap
{
    public static Node Build(RaceScene scene) =>
        new Node("Resources").With(
            scene.IsTutorial ? new TutorialRaceAnalytics() : new RaceAnalyticsListener(),
            new SetWakeLock
            {
                onEnableLock = SetWakeLock.WakeLock.TurnOn,
                onDisableLock = SetWakeLock.WakeLock.TurnOff,
            },
            new ResourcesClass
            {
                tutorialMode = scene.IsTutorial,
                cameraBeautyTransform = scene.BeautyShot,
                _waypointsDirect = scene.DirectObjects,
                _waypointsInverse = scene.ReverseObjects,
                _mainCameraFAR = Track.ViewDistance,
                _mainPrefab = new(Hub),
                _cameraPrefab = new(() => CameraRig.Build(scene.Track)),
                musicPlayerPrefab = new(SoundContent.MusicPlayerNode),
                soundFactory = new(() => new Node("AudioFactory").With(new AudioFactory())),
                carsPath = RaceCar.Paths,
                _aiGlobalManagerPrefab = new(RubberBand),
                weaponHolder = WeaponContent.Holder,

                guiPrefabRes = RaceScreens.HudPath,
                pauseMenuPrefab = RaceScreens.PauseMenu,
                _carStatsManagerPrefab = RaceScreens.CarStats,

                _arrowDynamicPrefab = EnemyArrow.Template,

                _betweenPrefab = AfterRaceScreens.Between,
                afteracePrefabRes = AfterRaceScreens.Path,
            },
            new SceneCloudRequests()
        );

    static Node Hub() =>
        new Node("Race").With([
            new SceneManager { skidmarks = CarParticles.SkidMarks, obstacle = WeaponProjectiles.Mine },
            .. ModeParts.All.Select(mode => mode.NewRules()),
        ]);

    static Node RubberBand()
    {
        bool isHunt = SeasonController.raceEventSelected?.raceMode == RaceType.Hunt;
        // With the standard figures a prey outruns an equal car, until at 400 m it has no power left and stands waiting.
        // Its escort would leave the grid so slowly that it is rescued as stuck.
        Component pacer = isHunt
            ? new AIGlobalManagerHunt
            {
                cheatDistance = 20,
                coolDownDistance = 80,
                closestDistanceToBoss = 5,
            }
            : new AIGlobalManager();
        return new Node("AI manager").With(pacer);
    }
}
