using System.Reflection;

namespace Darodo.Game.Tests;

public sealed class ListenerTests : GameTest
{
    [Fact]
    public void Every_listener_finds_its_events_and_leaves_no_subscription_behind()
    {
        var listeners = typeof(Listener)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Listener)) && !type.IsAbstract);
        foreach (var type in listeners.Where(type => type != typeof(GameLaunchAnalytics)))
        {
            int before = Subscriptions();
            var listener = (Listener)Activator.CreateInstance(type)!;
            Node node = new Node("Listener").With(listener);
            int listening = Subscriptions();
            Assert.True(listening > before, type.Name);

            listener.Enabled = false;
            Assert.Equal(before, Subscriptions());
            listener.Enabled = true;
            Assert.Equal(listening, Subscriptions());
            node.DestroyNow();
            Assert.Equal(before, Subscriptions());
        }
    }

    /// <summary>The handlers of all the game's static events.</summary>
    static int Subscriptions() =>
        typeof(Listener)
            .Assembly.GetTypes()
            .SelectMany(type =>
                type.GetEvents(BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)
            )
            .Where(source => !source.DeclaringType!.ContainsGenericParameters)
            .Select(source =>
                source.DeclaringType!.GetField(source.Name, BindingFlags.NonPublic | BindingFlags.Static)
            )
            .Distinct()
            .Sum(field => (field?.GetValue(null) as Delegate)?.GetInvocationList().Length ?? 0);
}
