using System.Reflection;

namespace Darodo.Journeys;

public sealed class EnduranceJourneys : Journey
{
    const int Races = 20;

    [Fact]
    public void Twenty_races_leave_no_more_behind_than_two() =>
        Play(static game =>
        {
            // Models are made on first use and kept, so the same two races take turns: all growth is then a leak.
            RaceSetup[] races =
            [
                new()
                {
                    Track = 4,
                    Mode = RaceType.Deathmatch,
                    Level = 28,
                    Laps = 1,
                },
                new()
                {
                    Track = 2,
                    Level = 28,
                    Laps = 1,
                },
            ];
            game.OpenMenu(TestProfile.MidCampaign);
            Dictionary<string, long> second = [];
            for (int race = 1; race <= Races; race++)
            {
                RaceAndReturn(game, races[race % 2]);
                if (race == 2)
                    second = Census(game);
            }
            foreach (var (what, count) in Census(game))
                Assert.True(count <= second[what] * 1.1, $"{what} grew from {second[what]} to {count}.");
        });

    static void RaceAndReturn(Playtester game, RaceSetup race)
    {
        LoadingManager.LoadThroughLoader(race.Select());
        game.Autopilot();
        game.ClickThroughResults();
    }

    static Dictionary<string, long> Census(Playtester game)
    {
        // Counted in an empty scene: what the menu holds depends on which popups are due.
        game.Stage(() => { });
        game.Wait(1);
        var nodes = game.World.Roots.SelectMany(root => root.Tree()).ToList();
        Delegate[] subscribers = [.. StaticEventSubscribers()];
        Assert.Empty(
            subscribers
                .Where(each => each.Target is Component owner && !owner.IsAlive())
                .Select(each => $"{each.Method.DeclaringType}.{each.Method.Name}")
        );
        return new()
        {
            ["Nodes"] = nodes.Count,
            ["Components"] = nodes.Sum(node => node.GetAll<Component>().Count),
            ["Subscribers"] = subscribers.Length,
            ["Bytes"] = GC.GetTotalMemory(forceFullCollection: true),
        };
    }

    static IEnumerable<Delegate> StaticEventSubscribers() =>
        new[] { typeof(World), typeof(SceneManager), typeof(GameContent) }
            .SelectMany(type => type.Assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<'))
            .SelectMany(type =>
                type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            )
            .Where(field => field.FieldType.IsSubclassOf(typeof(Delegate)))
            .SelectMany(field => ((Delegate?)field.GetValue(null))?.GetInvocationList() ?? []);
}
