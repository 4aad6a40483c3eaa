/*
 * Launches the game, opens the menu for a test profile if one is chosen, and then lets a random
 * player act for the given time.
 */
using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Lets a <see cref="Monkey"/> loose on the game.</summary>
sealed class MonkeyVerb()
    : Verb("monkey", "Clicks and presses at random; fails on an error or a screen with no way out")
{
    readonly Option<float> minutes = new("--minutes")
    {
        HelpName = "M",
        Description = "Game minutes",
        DefaultValueFactory = _ => 5,
    };
    readonly Option<TestProfile> profile = new("--profile")
    {
        Description = "Who is playing (default: whoever the data folder holds, from the logos on)",
    };

    protected override IEnumerable<Symbol> Inputs => [minutes, profile];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        game.Launch();
        // The pattern both tests the option and names its value. With Stored, the menu is not
        // opened and play goes on from the launch.
        if (given.GetValue(profile) is not TestProfile.Stored and var player)
        {
            game.Wait(1);
            game.OpenMenu(player);
        }

        // Seeded from the world's options, so the same --seed gives the same sequence of random
        // numbers.
        var monkey = new Monkey(game, new Random(game.World.Options.Seed));
        // The screens seen are printed and reported even when the play fails.
        try
        {
            monkey.Play(given.GetValue(minutes) * 60);
        }
        finally
        {
            Console.WriteLine($"Seen: {string.Join(", ", monkey.ScreensSeen)}");
            report["screensSeen"] = monkey.ScreensSeen.Count;
        }
    }
}
