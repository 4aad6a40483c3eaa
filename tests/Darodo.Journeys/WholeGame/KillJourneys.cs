/*
 * Three tests go through ExpectWholeSteps: one run plays on, printing Holdings after each whole
 * step, while CopyAfterEachWrite copies the data folder at each write. DifferentCopies thins out
 * the copies, the game is started from each that is left, and what it prints must be one of the
 * steps, in order. The fourth test kills a running game at random and hands the last progress it
 * reported to the next run, where SaveReporter compares. Standard output carries the results in
 * both cases, so what is printed is part of the test.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Darodo.Journeys;

/// <summary>
/// The game as it is started after a kill: from the data folder as it was after each write to it, and after real kills at
/// any time. Set DARODO_KILLS to a number of real kills for a thorough run, which also goes through every kind of purchase
/// and reward.
/// </summary>
public sealed class KillJourneys : Journey
{
    const int UsualKills = 4;

    /// <summary>
    /// StateIn joins the contents in this fixed order, so that equal folders give equal texts.
    /// </summary>
    static readonly string[] PlayerFiles = [UserSettings.playerSettingsFile, "settings.json", "server.json"];

    /// <summary>
    /// Compared as exact text, and found in the output by its leading "&lt;", so it has to stay on
    /// one line. Items are sorted because their order in the inventory doesn't matter. Fuel and
    /// tickets count just as all or some: two different amounts short of full compare as equal.
    /// </summary>
    static string Holdings =>
        $"<{Profile.Cash} cash, {Profile.Credits} credits, {Profile.Xp} xp, {Profile.Medals} medals; "
        + $"level {PlayerLevel.Level}:{PlayerLevel.Exp}, event {CampaignPage.Position}, outro {LocalSettings.Int(UserSettings.PendingOutroKey)}; "
        + $"{(Fuel2.GetDifference() == 0 ? "all" : "some")} fuel, {(CupTickets.GetDifference() == 0 ? "all" : "some")} tickets; "
        + $"cars {string.Join(' ', Profile.listOfCars.Select(car => $"{car.carID}:{car.GetFakeLevel()}:{string.Concat(car.stages)}"))}; "
        + $"weapons {string.Join(' ', Profile.listOfWeapons.Select(weapon => $"{weapon.weaponID}:{weapon.stage}"))}; "
        + $"items {string.Join(' ', Inventory.nonUpgradeItems.Select(item => $"{item.name}:{item.amount}").Order())}; "
        + $"paint {Profile.getCurrentCar()!.customization.id_case}, rims {string.Concat(Profile.listOfRims)}>";

    /// <summary>
    /// Falls back to the usual number when the variable is unset or isn't a whole number.
    /// </summary>
    static int Kills =>
        int.TryParse(Environment.GetEnvironmentVariable("DARODO_KILLS"), out int asked) ? asked : UsualKills;
    /// <summary>
    /// Asking for 4 is still the usual run; 5 is the first thorough one.
    /// </summary>
    static bool IsThorough => Kills > UsualKills;

    string Played => Path.Combine(Home, "played");
    /// <summary>
    /// Has to stay next to Played: the playing process finds it as "../copies" from its own data
    /// folder.
    /// </summary>
    string Copies => Path.Combine(Home, "copies");

    [Fact]
    public void The_tutorial_leads_to_the_same_end_from_wherever_the_game_was_killed() =>
        ExpectWholeSteps(
            static game =>
            {
                CopyAfterEachWrite();
                var newcomer = new Newcomer(game);
                newcomer.LeaveTheLogos();
                Console.WriteLine(Holdings);
                newcomer.ReachTheMenu();
                newcomer.FollowGuide();
                Console.WriteLine(Holdings);
                newcomer.WinRace();
                newcomer.FollowGuide();
                Console.WriteLine(Holdings);
            },
            static game =>
            {
                var newcomer = new Newcomer(game);
                newcomer.LeaveTheLogos();
                // Depending on the moment of the kill, the launch leads to the menu or elsewhere.
                // Outside the menu there is no guide to follow, and the holdings are printed at
                // once.
                if (Scene.CurrentIndex == LoadingManager.MenuLevel)
                {
                    newcomer.ReachTheMenu();
                    newcomer.FollowGuide();
                    // At position 0 the first race is still to be won, so the way to it must be
                    // open: the walker goes by these buttons until the menu is gone.
                    if (CampaignPage.Position == 0)
                        new MenuWalker(game).Until(
                            () => !MenuController.Instance.IsAlive(),
                            "the race to load",
                            "garage_race",
                            "welcome_play",
                            "Championship",
                            "GO RACE"
                        );
                }
                Console.WriteLine(Holdings);
            }
        );

    [Fact]
    public void A_purchase_is_kept_whole_or_not_at_all() => ExpectWholeSteps(Shop, Return);

    [Fact]
    public void A_reward_is_paid_once() => ExpectWholeSteps(CollectRewards, Return);

    [Fact]
    public async Task A_game_that_is_killed_again_and_again_never_falls_behind_its_last_save()
    {
        // One zero for each number in SaveReporter.Progress: the mark for the first run to reach.
        string saved = "0 0 0 0";
        for (int kill = 0; kill < Kills; kill++)
        {
            // One to 13, as the upper bound is exclusive. The delay below is spread by its
            // exponent: a draw of 0 gives 1 ms, 0.5 gives 63 ms and 0.75 about 503 ms.
            int saves = Random.Shared.Next(1, 14);
            // Mostly within moments of a save, when the next ones are likeliest to be under way.
            int delay = (int)Math.Pow(4000, Random.Shared.NextDouble());
            // Put together before the launch, since the game changes these files; it is shown if
            // the run fails.
            string start =
                $"Run {kill}, to be killed {delay} ms after {saves} saves, was started at \"{saved}\" on\n"
                + string.Join(
                    '\n',
                    Directory
                        .GetFiles(Home)
                        .Where(file => !IsTable(file))
                        .Select(file => $"{Path.GetFileName(file)}: {File.ReadAllText(file)}")
                );
            using var game = Begin(PlayOnAndReportEachSave, saved, seed: kill);
            // Read from the start, or a game with much to report could block on a full pipe while
            // this side waits for its output.
            var errors = game.StandardError.ReadToEndAsync();
            // Stops early if the output ends, which means that the game has gone.
            for (; saves > 0 && game.StandardOutput.ReadLine() is { } line; saves--)
                saved = line;
            // True if the game ended by itself within the delay, which counts as a failure: it was
            // told to play on without end.
            bool ended = game.WaitForExit(delay);
            game.Kill();
            // Saves reported up to the kill count too. SkipLast drops what follows the last line
            // break, be it nothing or a line cut short: "3 5 2 8\n3 6" gives "3 5 2 8". Without a
            // whole line the earlier value stays.
            saved = game.StandardOutput.ReadToEnd().Split('\n').SkipLast(1).LastOrDefault(saved);

            Assert.False(await errors != "" || ended, $"After the save {saved}: {await errors}\n{start}");
            Console.WriteLine($"Killed after the save {saved}");
        }
        Assert.Empty(Directory.GetFiles(Home, "*.bad*"));
    }

    static void PlayOnAndReportEachSave(Playtester game)
    {
        // The result isn't needed; the call is there to have the world run the reporter's
        // BeginFrame.
        game.World.Get<SaveReporter>();
        new CareerPlayer(game).Play(int.MaxValue);
    }

    static void Shop(Playtester game)
    {
        var menu = new MenuWalker(game);
        var shopper = new Shopper(game);
        game.OpenMenu(
            TestProfile.Rich,
            prepare: () =>
            {
                Supplies.ForStage(Stages.DataOf(CarParts.Speed));
                Supplies.ForStage(Stages.DataOf(WeaponType.RocketLauncher));
                Supplies.Blueprint($"{EnumHandler.Get_CarCollectable_ByID(CarIDs.NecrolancerPro)}_1");
                Fuel2.SpendFuel(3);
                CupTickets.Spend(1);
                CloudInitRequests.Start();
            }
        );
        game.Wait(2);
        // Starts after the preparation, so that each copy belongs to the holdings printed next or
        // to later ones.
        CopyAfterEachWrite();
        Console.WriteLine(Holdings);

        menu.GoTo("garage_cars");
        // Collectable cars are left out here; the thorough run buys one with the blueprint
        // supplied above.
        game.ChooseInCarShop(
            CarRoster.Sold.First(car => !Profile.CarOwned(car) && !Items.Instance.GetCarIsCollectable(car))
        );
        Buy("Buy car");
        menu.GoTo("garage_crates");
        OpenCrates("shop_open_free");
        OpenCrates("openx5");
        menu.GoTo("garage_upgrades");
        menu.Click("Part Speed");
        Buy("Stage up");
        if (!IsThorough)
            return;

        menu.Click("Part None");
        Buy("Stage up");
        menu.Click("Part Ram");
        Buy("IMPORT");
        menu.Click("Car level");
        Buy("level up");
        menu.GoTo("garage_cars");
        game.ChooseInCarShop(CarIDs.NecrolancerPro);
        Buy("Buy car");
        menu.GoTo("garage_weapons");
        menu.Click("Mine");
        Buy("purchase");
        menu.GoTo("garage_paint");
        menu.Click("paint_finish_glossy");
        menu.Click("Paint 5");
        Buy("Buy look");
        menu.Click("paint_tab_rims");
        menu.Click("Rim 10");
        Buy("Buy look");
        menu.GoTo("garage_crates");
        menu.Click("_lott_premium_crate");
        OpenCrates("shop_open_free");
        OpenCrates("openx5");

        menu.GoTo("garage_junkyard");
        menu.Until(() => Find.First<JunkyardPanel>() is { items.Length: > 0 }, "the junkyard");
        Exchange(Find.First<JunkyardPanel>()!);
        menu.Click("b_fuel");
        Buy("shop_get_fuel");
        shopper.GoToBlackMarket();
        Exchange(Find.First<BlackMarket>()!);
        shopper.Visit(MenuPage.CupTickets);
        Buy("get");

        // Each purchase has to be printed, or a copy made after it would come back with holdings
        // that match no step.
        void Buy(string button)
        {
            menu.Buy(button);
            Console.WriteLine(Holdings);
        }

        // Printed once the cards are turned, so paying and receiving are one step. A copy that
        // shows the price gone but no contents matches nothing and fails the test.
        void OpenCrates(string button)
        {
            menu.Buy(button);
            game.Click("open");
            shopper.TurnCards();
            Console.WriteLine(Holdings);
        }

        void Exchange(MarketScreen market)
        {
            foreach (var card in market.items)
            {
                game.Click(card.b_exchange_button);
                menu.Agree();
                shopper.TurnCards();
                Console.WriteLine(Holdings);
            }
        }
    }

    static void CollectRewards(Playtester game)
    {
        const int Duel = 41;
        game.OpenMenu(TestProfile.MidCampaign);
        CopyAfterEachWrite();
        Console.WriteLine(Holdings);
        game.StartOnlineRace(RaceEventType.OnlineCup);
        Console.WriteLine(Holdings);
        FinishRace();
        game.Skip(TimeSpan.FromHours(25));
        game.OpenMapTab("online cup");
        game.Click("Continue");
        Console.WriteLine(Holdings);
        if (!IsThorough)
            return;

        int usual = Economy.lockedFeatureLevel;
        // Lifted for the online series and put back afterwards, so that the duel is played under
        // the usual lock.
        Economy.lockedFeatureLevel = 0;
        game.ReportSeriesRaces(0, 0);
        game.OpenMapTab("online series");
        game.ClickWayTo<OnlineSeriesRewardsPreview>();
        game.Click("series_cash_out");
        game.Until("SeriesResults");
        Console.WriteLine(Holdings);
        Economy.lockedFeatureLevel = usual;

        // Remembered so that the duel, whose map is opened with a preparation of its own, is
        // driven in the same car.
        var best = Profile.CarID;
        game.OpenMap(Duel, prepare: () => Profile.CarID = best);
        Console.WriteLine(Holdings);
        var menu = new MenuWalker(game);
        menu.Until(
            () => !MenuController.Instance.IsAlive(),
            "the duel",
            "Next frame",
            "Championship",
            "GO RACE"
        );
        Console.WriteLine(Holdings); // less the fuel
        FinishRace();
        Assert.Equal(Duel + 1, CampaignPage.Position);
        // The position moves on while the chapter's reward is still pending. The holdings include
        // this key, so they are printed after it has gone back to 0.
        menu.Until(() => LocalSettings.Int(UserSettings.PendingOutroKey) == 0, "the chapter's reward");
        game.Wait(1);
        Console.WriteLine(Holdings);

        void FinishRace()
        {
            game.UntilGo();
            game.Autopilot();
            game.ClickThroughResults();
            Console.WriteLine(Holdings);
        }
    }

    static void Return(Playtester game)
    {
        // Starts from what the folder holds instead of a made-up profile. The holdings are printed
        // just once, as ExpectWholeSteps takes a single line from each launch.
        game.OpenMenu(TestProfile.Stored);
        Console.WriteLine(Holdings);
        game.Until("Home");
    }

    /// <summary>Expects each launch to find what one of the steps led to, and none to find less than the one before.</summary>
    /// <param name="play">Prints the holdings after each whole step.</param>
    /// <param name="goOn">Prints those that it finds, and shows that the game goes on.</param>
    void ExpectWholeSteps(Action<Playtester> play, Action<Playtester> goOn)
    {
        string[] steps = HoldingsIn(Play(play, home: Played));
        var copies = DifferentCopies();
        // Filled from several threads. Each launch has a folder of its own, so they don't disturb
        // one another.
        var found = new ConcurrentDictionary<string, string>();
        Parallel.ForEach(
            copies,
            new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 },
            copy => found[copy] = HoldingsIn(Play(goOn, home: copy)).Single()
        );

        int reached = 0;
        foreach (string copy in copies)
        {
            // The search starts at the step reached so far, so staying or moving on is fine and
            // going back isn't. With steps A, B, C, copies that find A, B, B, C reach 0, 1, 1, 2;
            // an A after a B gives -1 and fails.
            int step = Array.IndexOf(steps, found[copy], reached);
            Assert.True(
                step >= 0,
                $"Killed after write {Path.GetFileName(copy)}, the game comes back with\n{found[copy]}\nafter\n{steps[reached]}"
            );
            reached = step;
        }
        // The last step must have got to the disk as well. It also has to differ from the step
        // before it, as IndexOf would stop at the first of two equal ones.
        Assert.Equal(steps.Length - 1, reached);
    }

    static string[] HoldingsIn(string output) => [.. output.Split('\n').Where(line => line.StartsWith('<'))];

    /// <summary>In the order in which they were made, but for those that differ from an earlier one only in what a launch puts right.</summary>
    List<string> DifferentCopies()
    {
        var states = new HashSet<string>();
        // The names start with a four-digit number, so sorting them as text gives the order of the
        // writes.
        string[] copies = [.. Directory.GetDirectories(Copies).Order()];
        foreach (string copy in copies)
        foreach (string table in Directory.GetFiles(Played))
            if (IsTable(table))
                File.Copy(table, Path.Combine(copy, Path.GetFileName(table)));
        // Add returns false for a state seen before, so the earliest copy of each state is the one
        // that stays.
        return [.. copies.Where(copy => states.Add(StateIn(copy)))];
    }

    /// <summary>
    /// Lets a World start and close on a throwaway copy, so that whatever a launch puts right is
    /// done before the comparison and the folder itself stays as the kill left it.
    /// </summary>
    static string StateIn(string folder)
    {
        var probe = Directory.CreateTempSubdirectory("darodo-");
        foreach (string file in Directory.GetFiles(folder))
            if (!IsTable(file))
                File.Copy(file, Path.Combine(probe.FullName, Path.GetFileName(file)));
        new World(new() { Home = probe.FullName }).Dispose();
        string state = string.Join(
            '\n',
            PlayerFiles
                .Select(name => Path.Combine(probe.FullName, name))
                .Where(File.Exists)
                .Select(File.ReadAllText)
        );
        probe.Delete(recursive: true);
        return state;
    }

    /// <summary>
    /// Call it once in a run, before the steps of interest: the count starts at 0 for each call,
    /// and the folders are named after it, as in "0007 settings.json".
    /// </summary>
    static void CopyAfterEachWrite()
    {
        int copies = 0;
        AtomicFile.Changed += changed =>
        {
            // Tables are neither a reason for a copy nor part of one; DifferentCopies adds them
            // later from the finished run.
            if (IsTable(changed))
                return;
            string copy = Path.Combine(
                DataFolder.Path,
                "..",
                "copies",
                $"{copies++:0000} {Path.GetFileName(changed)}"
            );
            Directory.CreateDirectory(copy);
            foreach (string file in Directory.GetFiles(DataFolder.Path))
                if (!IsTable(file))
                    File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        };
    }

    /// <summary>
    /// A table is a file that also exists in the shipped folder. The temporary suffix is cut off
    /// first, so a half-written table counts as one, while names that begin with the player
    /// settings file's name never do.
    /// </summary>
    static bool IsTable(string path) =>
        Path.GetFileName(path).Replace(AtomicFile.TemporarySuffix, "") is var name
        && !name.StartsWith(UserSettings.playerSettingsFile)
        && File.Exists(Path.Combine(ShippedFolder.location, name));

    /// <summary>Checks that the profile has come back as far as the argument says, then prints how far each save gets.</summary>
    sealed class SaveReporter : WorldSystem
    {
        /// <summary>
        /// Null until the first save is seen, which is the one compared with the argument.
        /// </summary>
        DateTime? lastSave;

        /// <summary>
        /// The order matters: the numbers are compared with the saved ones pair by pair.
        /// </summary>
        static int[] Progress =>
            [
                Profile.eventProgress.LastPlayedEventID,
                PlayerLevel.Level,
                Profile.listOfCars.Count,
                Profile.listOfCars.Sum(car => car.stages.Sum()),
            ];

        public override void BeginFrame()
        {
            // Reports only when start-up has set the instance, no change waits to be saved and the
            // file is newer than the last report, so that the numbers printed are those on the
            // disk. For a missing file .NET returns a date in 1601 and doesn't throw.
            var written = File.GetLastWriteTimeUtc(DataFolder.File(UserSettings.playerSettingsFile));
            if (
                ShippedToPersistentCopy.Instance is null
                || GlobalClass.profileNeedsSaving
                || written == lastSave
            )
                return;
            // One lower number is enough for an error: "5 3 2 8" after a saved "5 3 2 9" has lost
            // a stage. Higher ones are fine, as the game may have saved again before it was
            // killed.
            string progress = string.Join(' ', Progress);
            if (
                lastSave is null
                && Progress.Zip(Argument.Split(' ').Select(int.Parse)).Any(pair => pair.First < pair.Second)
            )
                Log.Error($"The profile came back as {progress}.");
            lastSave = written;
            Console.WriteLine(progress);
        }
    }
}
