/*
 * Works through the race screen in a fixed order: the start of a race, the pause menu, the
 * boosters, each event mode under way, the end of the last race, and touch controls. ShootPause
 * loads no race of its own and works on the one ShootStart leaves running. Settings shared by the
 * whole game are changed on the way, the feature lock level for the boosters and the touch
 * controls at the end, and set again afterwards.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the race screen in every mode, and the pause menu.</summary>
public sealed class RaceScreenGallery : IGallerySet
{
    /// <summary>
    /// These two are track numbers, not levels of brightness.
    /// </summary>
    const int Brightest = 2;
    const int Darkest = 8;

    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        ShootStart(game, album);
        ShootPause(game, album);
        ShootBoosters(game, album);
        // The mode's number picks the track, even ones on the darkest and odd ones on the
        // brightest, so the screen is seen against both.
        foreach (var mode in ModeRoster.OfEvents.Select(row => row.Type))
        {
            var race = game.StartRace(
                new()
                {
                    Mode = mode,
                    Track = (int)mode % 2 == 0 ? Darkest : Brightest,
                    Level = 10,
                    OpponentLevel = 14,
                    Laps = 3,
                }
            );
            Autopilot.Engage();
            game.Wait(12);
            // The first 12 seconds get the race going; then a telling moment is awaited, for up to
            // 70.
            game.WaitFor(() => IsTense(race, mode), 70);
            album.AddAfter(0.1f, "race-" + mode.ToString().ToLowerInvariant());
        }
        game.Autopilot();
        album.AddAfter(0.2f, "race-end");
        ShootTouchControls(game, album);
    }

    static void ShootTouchControls(Playtester game, Album album)
    {
        // Touch is switched on before the race starts, so that its screen is built for it, and off
        // at the end so that later pictures do not inherit it.
        SetUp(touch: true);
        game.StartRace(new() { Track = Brightest });
        Shoot(game, album, "touch");
        game.Click("pause");
        game.Click("hud_controls");
        Shoot(game, album, "touch-controls");
        game.Press(Pad.Start);
        SetUp(touch: false);

        static void SetUp(bool touch)
        {
            GlobalClass.hasTouchScreen = touch;
            LocalSettings.Set(GlobalClass.SchemeKey, (int)(touch ? ControlsType.Buttons : ControlsType.Tilt));
            SignedSettings.Set(GlobalClass.WeaponSystemKey, touch ? 1 : 0);
        }
    }

    /// <summary>
    /// Requires the speedometer to be showing in every mode. Survival then waits for less than 5 on
    /// the race clock, time travel is ready at once, and the others wait for a floating text that
    /// has a label below it.
    /// </summary>
    static bool IsTense(SceneManager race, RaceType mode) =>
        guicontrollers.Instance!._speedometer.ActiveInTree
        && mode switch
        {
            RaceType.Survival => race.modeManager.raceTime < 5,
            RaceType.TimeTravel => true,
            _ => Find.All<FloatingText>().Exists(numbers => numbers.Node.GetBelow<Label>() is not null),
        };

    static void ShootStart(Playtester game, Album album)
    {
        game.LoadRace(new() { Mode = RaceType.Survival, Track = Brightest });
        album.AddAfter(4, "race-intro");
        album.AddAfter(2.8f, "race-countdown");
        game.UntilGo();
        album.AddAfter(0.3f, "race-go");
        game.Wait(1);
        // The signs are switched on by direct calls, which brings them together in one picture
        // without having to drive the car into each situation.
        guicontrollers.Instance!.FireForward(true);
        AIRespawnBehaviour.ShowRespawnOption(true);
        game.Wait(0.2f);
        guicontrollers.Instance.setWrongWay(true);
        guicontrollers.Instance.signatureMark.Show(1);
        album.Add("race-signs");
    }

    static void ShootBoosters(Playtester game, Album album)
    {
        int locked = Economy.lockedFeatureLevel;
        // Lowered before the race loads, so that no level requirement keeps the boosters away, and
        // put back from the saved value at the end.
        Economy.lockedFeatureLevel = 0;
        game.LoadRace(new() { Track = Darkest });
        game.Until(() => game.CanClick("Curator button"), "the booster tip");
        Shoot(game, album, "booster-tip");
        game.Click("Curator button");
        Shoot(game, album, "booster-card");
        game.Click("hud_choose_boosters");
        game.Click("Shield booster");
        Shoot(game, album, "booster-panel");
        game.Click("Nitro booster");
        Shoot(game, album, "booster-buy");
        game.Click("hud_watch_video");
        Shoot(game, album, "booster-video");
        game.Click("close");
        game.Click("hud_done");
        game.Click("hud_start_race");
        Economy.lockedFeatureLevel = locked;
    }

    /// <summary>
    /// Gives the screen 0.6 seconds to settle and adds the shared prefix: "pause" becomes
    /// race-pause.
    /// </summary>
    static void Shoot(Playtester game, Album album, string name) => album.AddAfter(0.6f, "race-" + name);

    static void ShootPause(Playtester game, Album album)
    {
        game.Press(Key.Escape);
        Shoot(game, album, "pause");
        Visit("hud_controls", "back");
        Visit("hud_quit", "no");
        game.Click("hud_restart");
        Shoot(game, album, "pause-restart");
        // Empties the tank while the restart question is open, so that answering yes leads to the
        // card for missing fuel.
        Fuel2.SpendFuel(Fuel2.Amount);
        game.Click("yes");
        Shoot(game, album, "pause-no-fuel");
        game.Press(Pad.Start);

        // Opens a page from the pause menu, pictures it and returns by the given button, so the
        // next visit starts from the menu again. "hud_quit" becomes race-pause-quit.
        void Visit(string button, string wayBack)
        {
            game.Click(button);
            Shoot(game, album, button.Replace("hud_", "pause-"));
            game.Click(wayBack);
        }
    }
}
