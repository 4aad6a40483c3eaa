/*
 * Lets a CareerPlayer work through the campaign, then turns its list of races into console lines
 * and report figures. Run sets the player up from the options and subscribes to its race event
 * before play starts, so each race can be printed as it is reported. However play ends, even by an
 * exception, that same list then feeds the chapter table and the totals.
 */
using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Lets a <see cref="CareerPlayer"/> play, and prints how each race and each chapter went.</summary>
sealed class CampaignVerb()
    : Verb("campaign", "Plays on from the profile in the data folder: races, upgrades, waits for fuel")
{
    readonly Option<int?> events = new("--events")
    {
        HelpName = "N",
        Description = "Stop after winning this many (default: at the career's outro)",
    };
    readonly Option<bool> noUpgrades = new("--no-upgrades")
    {
        Description = "Buy nothing after the tutorial, and stop when stuck",
    };
    readonly Option<Motorist> driver = Motorist.Option();

    protected override IEnumerable<Symbol> Inputs => [events, noUpgrades, driver];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        var player = new CareerPlayer(game)
        {
            Driver = given.GetValue(driver),
            Upgrades = !given.GetValue(noUpgrades),
        };
        player.Raced += race =>
            Console.WriteLine(
                $"{race}; {UserSettings.Instance.Cash} cash, {UserSettings.Instance.Credits} credits"
            );
        // Without a mode, each race's mode is compared with itself, so every lost race passes.
        IEnumerable<RaceOutcome> Lost(RaceType? mode = null) =>
            player.Races.Where(race => race.IsLost && (mode ?? race.Event.raceMode) == race.Event.raceMode);

        try
        {
            player.Play(given.GetValue(events) ?? int.MaxValue);
            // Reached only if Play returns, so a run that threw leaves this figure out.
            report["finished"] = CareerPlayer.IsFinished;
        }
        finally
        {
            PrintChapters(player.Races);
            report["eventsWon"] = player.Races.Count(race => race.Won);
            report["races"] = player.Races.Count;
            report["lost"] = Lost().Count();
            report["duelsLost"] = Lost(RaceType.Duel).Count();
            report["huntsLost"] = Lost(RaceType.Hunt).Count();
            report["medianLeadMetres"] = MedianLead(player.Races);
            // With no races, DefaultIfEmpty supplies a 0; Max would throw on an empty list and,
            // inside finally, hide the first exception.
            report["fastestRival"] = Math.Round(
                player.Races.Select(race => race.FastestRival).DefaultIfEmpty().Max(),
                2
            );
            report["carsBought"] = player.Outfitter.CarsBought;
            report["stagesBought"] = player.Outfitter.StagesBought;
            report["refuellings"] = player.Refuellings;
        }
    }

    /// <summary>Of the plain races and duels from the fifth chapter on.</summary>
    static int MedianLead(List<RaceOutcome> races)
    {
        int[] leads =
        [
            .. races
                .Where(race =>
                    !race.IsSideRace
                    && race.Event.chapterIndex >= 4
                    && race.Event.raceMode is RaceType.Race or RaceType.Duel
                )
                .Select(race => race.Lead)
                .Order(),
        ];
        // Five leads give index 2, the middle; four also give 2, the higher of the middle pair.
        // With none the answer is 0.
        return leads.ElementAtOrDefault(leads.Length / 2);
    }

    static void PrintChapters(List<RaceOutcome> races)
    {
        Console.WriteLine("chapter  won  lost  side  power  rival  car");
        foreach (var chapter in races.GroupBy(race => race.Event.chapterIndex))
        {
            int won = chapter.Count(race => race.Won);
            // Side races count under won and lost too, so the columns overlap.
            int side = chapter.Count(race => race.IsSideRace);
            // GroupBy keeps the races in list order, so power, rival and car show the chapter's
            // last entry, not an average.
            var last = chapter.Last();
            Console.WriteLine(
                $"{chapter.Key + 1, 7} {won, 4} {chapter.Count(race => race.IsLost), 5} {side, 5} {last.Power, 6} {last.RivalPower, 6}  {last.Car}"
            );
        }
    }
}
