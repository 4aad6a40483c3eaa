/*
 * Plays the game at random for a given time and fails when an error is logged, a rule is broken or
 * no way out is found. Play repeats Step, which lists the clickable controls, notes the place, and
 * then either leaves the driving to the autopilot or calls Act. Act prefers a running errand, then
 * a way out of a dialog, then a weighted random choice of click, drag, wheel or key. The steps
 * taken go into a short trail that is added to the failure message.
 */
namespace Darodo.Playtest;

/// <summary>A player without a plan or patience. It prefers the buttons it has tried least, and so gets everywhere.</summary>
sealed class Monkey(Playtester game, Random random)
{
    const float DeadEndSeconds = 120;
    const int TrailLength = 15;

    /// <summary>Stands for a car in the shop's strip.</summary>
    const string AnyCar = "any car";

    static readonly Key[] Keys =
    [
        Key.Escape,
        Key.Space,
        Key.Return,
        Key.A,
        Key.D,
        Key.S,
        Key.Q,
        Key.E,
        Key.R,
        Key.C,
        Pad.South,
        Pad.East,
        Pad.West,
        Pad.North,
        Pad.RightShoulder,
        Pad.Start,
    ];

    // Among hundreds of buttons chance alone would hardly ever find these in a row.
    static readonly string[] WayToARace =
    [
        "GO RACE",
        "Championship",
        "Daily race",
        "Cup race",
        "garage_race",
        "b_Back",
    ];

    /// <summary>What a player may think of with a race's card before him.</summary>
    static readonly string[][] Detours =
    [
        ["map_tuners", "garage_cars", AnyCar, "eye"],
        ["map_tuners", "garage_upgrades"],
        ["map_tuners", "garage_crates"],
        ["map_upgrade", "b_settings"],
        ["b_carLevel", "b_player"],
        ["b_shop"],
        ["b_fuel"],
    ];

    readonly MonkeyRules rules = new(game);
    /// <summary>
    /// Counts clicks by the control's path, so equally named buttons in different places are
    /// counted apart.
    /// </summary>
    readonly Dictionary<string, int> clicks = [];
    readonly Queue<string> trail = [];
    /// <summary>
    /// The remaining steps of a detour. A new detour starts only when this is empty, so two are not
    /// mixed.
    /// </summary>
    readonly Queue<string> errand = [];
    string place = "";
    float arrivedAt;
    float itchesUntil;
    bool erred;

    public SortedSet<string> ScreensSeen { get; } = [];

    string Trail => $"The last steps: {string.Join(" > ", trail)}";

    /// <summary>
    /// A race whose clock stands still does not count, so that a paused race is handled like any
    /// other screen and its buttons get tried.
    /// </summary>
    static bool IsDriving =>
        SceneManager.Instance is { raceRunning: true, modeManager.raceRunning: true } && Clock.Scale > 0;

    /// <summary>
    /// Good for one call per Monkey, since the rules are disposed at the end and erred is not
    /// reset.
    /// </summary>
    public void Play(float seconds)
    {
        Log.Written += StopOnError;
        try
        {
            for (float end = Clock.RealNow + seconds; Clock.RealNow < end && !erred; )
            {
                Step();
                rules.Check();
            }
        }
        catch (PlaytestFailure failure)
        {
            throw new PlaytestFailure($"{failure.Message} {Trail}");
        }
        finally
        {
            Log.Written -= StopOnError;
            rules.Dispose();
        }
        if (erred)
            throw new PlaytestFailure(Trail);
    }

    /// <summary>
    /// Just sets a flag, so that the exception comes from Play after the current step and not from
    /// inside the logging call.
    /// </summary>
    void StopOnError(LogLevel level, string message) => erred |= level == LogLevel.Error;

    void Step()
    {
        // A reset would show it nothing but the game's first minutes again.
        Node[] controls = [.. WidgetProbe.Clickable().Where(control => control.Get<ResetProfile>() is null)];
        NotePlace(controls);
        rules.NoteWhatIsShown();
        if (IsDriving)
        {
            // Left to random keys no race would end, and the screens after one would never be seen.
            Autopilot.Engage();
            game.Wait(2);
            // Seven times in eight the step ends here. The eighth goes on to act, so keys and
            // clicks still reach a race now and then.
            if (random.Next(8) > 0)
                return;
        }
        Act(controls);
        game.Wait(random.Next(3) == 0 ? 0 : random.NextSingle());
    }

    void Act(Node[] controls)
    {
        if (Find.First<EventInfoPanel>() is not null && errand.Count == 0 && random.Next(3) == 0)
            Array.ForEach(Detours[random.Next(Detours.Length)], errand.Enqueue);
        // Each call uses up one thought, whether or not its control is on screen. If it is
        // missing, the step falls through to an ordinary action, so an errand cannot get stuck.
        // Either way the wish to race is extended to 30 seconds from now, which leads back from
        // the detour to the race.
        if (errand.TryDequeue(out string? thought))
        {
            itchesUntil = Clock.RealNow + 30;
            if (FindFor(thought, controls) is { } found)
            {
                Click(found);
                game.Wait(1);
                return;
            }
        }
        if (MonkeyRules.DialogToLeave() is not null && random.Next(5) == 0)
        {
            Press(random.Next(2) == 0 ? Key.Escape : Pad.East);
            return;
        }
        // True for the first 30 of every 180 seconds, or after an errand: at 200 seconds the
        // remainder is 20 and it holds, at 215 it is 35 and it does not.
        bool itchingToRace = Clock.RealNow % 180 < 30 || Clock.RealNow < itchesUntil;
        // The order of WayToARace is the order of preference. A name that is not found gives null,
        // which is not among the controls, so it is skipped.
        var onward = WayToARace
            .Select(WidgetProbe.FindControl)
            .FirstOrDefault(control => controls.Contains(control));
        // When itching with a way onward, 12 of 20 rolls take it and 2 pick a button by its count.
        // Otherwise those 14 all go to the count. Rolls 14 to 16 have one action each, and 17 to
        // 19 press a key. Without controls, 0 to 13 press a key as well.
        switch (random.Next(20))
        {
            case < 12 when itchingToRace && onward is not null:
                Click(onward);
                break;
            case < 14 when controls.Length > 0:
                Click(
                    controls.MinBy(control =>
                        (1 + clicks.GetValueOrDefault(control.Path)) * (0.3 + random.NextDouble())
                    )!
                );
                break;
            case 14:
                Note("drag");
                game.Drag(AnyPoint(), AnyPoint());
                break;
            case 15:
                Note("wheel");
                game.Wheel(AnyPoint(), random.Next(-5, 6));
                break;
            case 16:
                Note("click anywhere");
                game.Click(AnyPoint());
                break;
            default:
                Press(Keys[random.Next(Keys.Length)]);
                break;
        }
    }

    void Press(Key key)
    {
        Note($"key {key}");
        rules.Press(key, random.NextSingle() / 4);
    }

    Node? FindFor(string thought, Node[] controls)
    {
        if (thought != AnyCar)
            return WidgetProbe.FindControl(thought) is { } control && controls.Contains(control)
                ? control
                : null;
        Node[] cars = [.. controls.Where(control => control.Parent == CarsPanel.instance?.buttonsContainer)];
        return cars.Length > 0 ? cars[random.Next(cars.Length)] : null;
    }

    void Click(Node control)
    {
        Note(control.Name);
        // Counted before the click, so the attempt is on record even if the click throws.
        clicks[control.Path] = clicks.GetValueOrDefault(control.Path) + 1;
        game.Click(WidgetProbe.ClickPoint(control) ?? AnyPoint());
        if (control.Get<TextField>() is not null)
            game.Type("Я[ff0000]\"\\ 7");
    }

    // A screen is known by the scene and by the topmost nodes that hold something clickable.
    void NotePlace(Node[] controls)
    {
        // Keeps the first two parts of each path, so a/b/c/d counts as a/b and changes deeper down
        // do not make a new screen.
        string[] screens =
        [
            .. controls.Select(control => string.Join('/', control.Path.Split('/').Take(2))).Distinct(),
        ];
        ScreensSeen.UnionWith(screens);
        string now = $"{Scene.Current?.Name}: {string.Join(", ", screens)}";
        // Driving restarts the timer at each step, because a long race looks like the same place
        // throughout. Elsewhere, more than DeadEndSeconds with an unchanged set of screens counts
        // as a dead end.
        if (now != place || IsDriving)
            (place, arrivedAt) = (now, Clock.RealNow);
        else if (Clock.RealNow - arrivedAt > DeadEndSeconds)
            throw new PlaytestFailure(
                $"No way out of {place}. Clickable: {string.Join(", ", game.Buttons())}."
            );
    }

    void Note(string step)
    {
        trail.Enqueue(step);
        if (trail.Count > TrailLength)
            trail.Dequeue();
    }

    /// <summary>
    /// The upper bounds are exclusive, so the point stays within the screen, at most at Width - 1
    /// and Height - 1.
    /// </summary>
    Vector2 AnyPoint() => new(random.Next(Screen.Width), random.Next(Screen.Height));
}
