using static Darodo.Career.SeasonController;

namespace Darodo.Playtest;

/// <summary>Plays the campaign from the logos on, by clicks and on autopilot, without touching the profile.</summary>
public sealed class CareerPlayer
{
    public const int MostRaces = 350;

    /// <summary>Losses in a row after which a player who buys nothing gives up, and any other earns something elsewhere.</summary>
    const int Patience = 3;

    /// <summary>The strongest rival's lead in power at which a player goes looking for parts.</summary>
    const int WorryingGap = 25;

    const string DailyRace = "Daily race";

    readonly Playtester game;
    readonly MenuWalker menu;
    readonly Newcomer newcomer;

    public CareerPlayer(Playtester game)
    {
        this.game = game;
        menu = new(game);
        newcomer = new(game);
        Outfitter = new(game, menu);
    }

    public event Action<RaceOutcome>? Raced;

    public Motorist? Driver { get; init; }
    public bool Upgrades { get; init; } = true;
    public Outfitter Outfitter { get; }
    public List<RaceOutcome> Races { get; } = [];
    public int Refuellings { get; private set; }

    public static bool IsFinished => Profile.eventProgress.IsFinished;

    static UserSettings Profile => UserSettings.Instance;
    static RaceEvent NextEvent => SeasonController.Instance.GetEvent(CampaignPage.Position);
    static bool MayEnter => Outfitter.Power >= NextEvent.minCarPower;

    /// <summary>The better paid of those that the player's level has opened. Some cities have no cash race.</summary>
    string? SideRace =>
        !MapWords.IsLocked(FeatureUnlock.CashRace) && game.CanClick("Cash race") ? "Cash race"
        : !MapWords.IsLocked(FeatureUnlock.DailyRaces) ? DailyRace
        : null;

    static bool InMenu => MenuController.Instance.IsAlive();

    /// <summary>Plays until so many more events are won or the outro is over. Without upgrades, at most until it is stuck.</summary>
    public void Play(int events)
    {
        newcomer.Arrive();
        for (int won = 0; won < events && !IsFinished && WinNextEvent(); )
            won++;
        if (IsFinished)
            WatchTheOutro();
    }

    bool WinNextEvent()
    {
        for (int losses = 0; ; losses++)
        {
            if (Races.Count >= MostRaces)
                throw new PlaytestFailure(
                    $"{MostRaces} races led no further than event {CampaignPage.Position}."
                );
            newcomer.FollowGuide();
            if (!InMenu) // the guide has started the race
                return Drive(isSideRace: false) || WinNextEvent();
            if (Upgrades)
                Prepare(losses);
            else if (!MayEnter || losses == Patience)
                return false;

            bool isSideRace = !MayEnter || (losses % (Patience + 1) == Patience && SideRace is not null);
            Enter(isSideRace);
            if (Drive(isSideRace))
                return true;
        }
    }

    void Prepare(int losses)
    {
        Outfitter.Maintain();
        RaceAdvisor.Instance.Analyze(NextEvent);
        bool isStuck = losses >= Patience;
        int wanted = losses > 0 ? Outfitter.Power + 10 : RivalPower() - WorryingGap;
        if (isStuck)
            wanted = Math.Max(wanted, RivalPower() + EasyLead);
        Outfitter.CatchUp(Math.Max(wanted, NextEvent.minCarPower), isStuck);
    }

    /// <summary>The lead in power from which on the game calls an event easy.</summary>
    static int EasyLead => (int)Difficulty.Instance.eventsDifficulty[^2].powerdif + 1;

    static int RivalPower() => (int)(RaceAdvisor.Instance.GetStrongestOpponent()?.powerIndex ?? 0);

    void Enter(bool isSideRace)
    {
        if (Fuel2.Amount < 1)
        {
            game.Skip(TimeSpan.FromSeconds(Fuel2.MaxAmount * Fuel2.timeToRechargeFuelUnit));
            Refuellings++;
        }
        menu.Until(() => game.CanClick("Championship"), "the map", "garage_race", "welcome_play", "b_Back");
        string race = isSideRace ? SideRace! : "Championship";
        if (race == DailyRace && Profile.GetDailyEventReplaysLeft() == 0)
            game.Skip(TimeSpan.FromSeconds(Profile.UpdateDailyEventsTimer() + 1));
        menu.Click(race);
        menu.Until(() => !InMenu, "the race to load", "GO RACE");
    }

    /// <summary>Whether the campaign moved on.</summary>
    bool Drive(bool isSideRace)
    {
        var race = NextEvent;
        int power = Outfitter.Power;
        int rival = RivalPower();
        var hub = game.UntilGo();
        float start = Clock.Now;
        var watch = new Node("Rival watch").Add<RivalWatch>();
        game.Autopilot(Driver);
        float lead =
            hub.carDistanceStack.Count > 1 ? hub.carDistanceStack[0] - hub.carDistanceStack.Skip(1).Max() : 0;
        float seconds = Clock.Now - start;
        int deaths = hub.carsInfo[0].carAchievementStats!.numberOfDeaths;
        game.ClickThroughResults();

        bool won = IsFinished || CampaignPage.Position > race.eventID;
        Races.Add(
            new(race, isSideRace, won, Profile.CarID, power, rival, (int)lead, (int)seconds, deaths)
            {
                FastestRival = watch.Fastest,
            }
        );
        Raced?.Invoke(Races[^1]);
        return won;
    }

    void WatchTheOutro()
    {
        menu.Until(
            () => LocalSettings.Int(Cutscenes.OutroSeenKey) == 1 && game.CanClick("Daily race"),
            "the career's outro",
            "garage_race",
            "welcome_play"
        );
    }
}
