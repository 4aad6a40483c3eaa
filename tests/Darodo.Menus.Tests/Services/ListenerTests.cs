using System.Reflection;

namespace Darodo.Menus.Tests.Services;

public sealed class ListenerTests : GameTest
{
    [Theory]
    [InlineData(typeof(AdsLogic))]
    [InlineData(typeof(PanelPopUpWindow))]
    public void A_listener_leaves_no_subscription_behind(Type type)
    {
        int before = Subscriptions();
        var node = new Node("Listener").With((Component)Activator.CreateInstance(type)!);
        Assert.True(Subscriptions() > before);
        node.DestroyNow();
        Assert.Equal(before, Subscriptions());
    }

    /// <summary>The handlers of all the game's static events.</summary>
    static int Subscriptions() =>
        GameCode
            .Rules.SelectMany(assembly => assembly.GetTypes())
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
