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
    readonly Option<bool> keys = new("--keys") { Description = "Drive by keys, with a person's reaction time" };

    protected override IEnumerable<Symbol> Inputs => [events, noUpgrades, keys];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        var player = new CareerPlayer(game)
        {
            Style = given.GetValue(keys) ? DrivingStyle.DelayedKeys : DrivingStyle.Pad,
            Upgrades = !given.GetValue(noUpgrades),
        };
        player.Raced += race =>
            Console.WriteLine(
                $"{race}; {UserSettings.Instance.Cash} cash, {UserSettings.Instance.Credits} credits"
            );
        try
        {
            player.Play(given.GetValue(events) ?? int.MaxValue);
            report["finished"] = CareerPlayer.IsFinished;
        }
        finally
        {
            PrintChapters(player.Races);
            report["eventsWon"] = player.Races.Count(race => race.Won);
            report["races"] = player.Races.Count;
            report["carsBought"] = player.Outfitter.CarsBought;
            report["stagesBought"] = player.Outfitter.StagesBought;
            report["refuellings"] = player.Refuellings;
        }
    }

    static void PrintChapters(List<RaceOutcome> races)
    {
        Console.WriteLine("chapter  won  lost  side  power  rival  car");
        foreach (var chapter in races.GroupBy(race => race.Event.chapterIndex))
        {
            var (won, side) = (chapter.Count(race => race.Won), chapter.Count(race => race.IsSideRace));
            RaceOutcome last = chapter.Last();
            Console.WriteLine(
                $"{chapter.Key + 1, 7} {won, 4} {chapter.Count() - won - side, 5} {side, 5} {last.Power, 6} {last.RivalPower, 6}  {last.Car}"
            );
        }
    }
}
