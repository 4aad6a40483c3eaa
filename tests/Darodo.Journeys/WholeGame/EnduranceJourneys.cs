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

    [Fact]
    public void A_drawn_race_with_weapons_makes_next_to_no_garbage() =>
        Play(static game =>
        {
            const int Frames = 1800;
            using var window = SdlWindow.OpenOffScreen(160, 90);
            game.OpenMenu(TestProfile.MidCampaign);
            LoadingManager.LoadThroughLoader(
                new RaceSetup
                {
                    Track = 4,
                    Level = 28,
                    Laps = 3,
                }.Select()
            );
            // Without a device the load would leave out the models and shaders that it readies for a player.
            RenderWorld.Current.Device = window.Device;
            game.UntilGo();
            Autopilot.Engage();

            // Shots and first uses allocate; the usual frame is what shows a query or a text that is built every time.
            long[] bytes = new long[Frames];
            foreach (ref long frame in bytes.AsSpan())
            {
                long before = GC.GetAllocatedBytesForCurrentThread();
                game.World.RunFrame();
                frame = GC.GetAllocatedBytesForCurrentThread() - before;
            }
            Array.Sort(bytes);
            Assert.InRange(bytes[Frames / 2], 0, 64); // the clock's text takes 40
            Assert.InRange(bytes.Average(), 0, 4096);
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
        GameCode
            .RulesAndContent.Append(typeof(World).Assembly)
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<'))
            .SelectMany(type =>
                type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            )
            .Where(field => field.FieldType.IsSubclassOf(typeof(Delegate)))
            .SelectMany(field => ((Delegate?)field.GetValue(null))?.GetInvocationList() ?? []);
}
