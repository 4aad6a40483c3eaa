using System.Threading;
using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Fixture;

/// <summary>A game whose request events are noted, as "name" or "name arguments".</summary>
public abstract class CloudTest : GameTest
{
    protected CloudTest() => Listen();

    protected List<string> Events { get; } = [];

    /// <summary>The items of the last purchase, which are there only during its event.</summary>
    protected Item[] Received { get; private set; } = [];

    /// <summary>Sends a request and gives the one event that it ends in.</summary>
    protected string Ask(Action request)
    {
        Await(() => ReachabilityChecker.Current.IsVerified);
        Events.Clear();
        request();
        Await(() => Events.Count > 0);
        return Assert.Single(Events);
    }

    protected void Succeed(Action request) => Assert.Contains("Success", Ask(request));

    protected void Register() => Succeed(CloudRequestRegisterPlayer);

    /// <summary>Runs frames while a real network does its work, so slowly that nothing times out.</summary>
    protected void Await(Func<bool> condition)
    {
        for (int frames = 0; !condition(); frames++)
        {
            Assert.True(frames < 20_000, "The request never ended.");
            World.RunFrame(0.0002f);
            Thread.Sleep(frames > HttpCall.LocalFrames ? 1 : 0);
        }
    }

    protected void SaveAndRestart()
    {
        Save();
        Restart();
        Listen();
    }

    void Listen()
    {
        foreach (
            var source in typeof(CloudCustomRequests)
                .GetEvents()
                .Where(source => source.Name != nameof(sendRequestSecceded))
        )
        {
            void Note(params object[] arguments) => Events.Add(string.Join(' ', [source.Name, .. arguments]));
            Delegate[] handlers =
            [
                new CloudDelegate(() => Note()),
                new CloudDelegateWithA(value => Note(value)),
                new CloudDelegateWithE(_ => Note()),
                new CloudDelegateWithEI((_, value) => Note(value)),
                new CloudDelegateS(text => Note(text)),
                new CloudDelegateWithIII((first, second, third) => Note(first, second, third)),
            ];
            source.AddEventHandler(
                null,
                handlers.Single(handler => handler.GetType() == source.EventHandlerType)
            );
        }
        premiumPurchaseSuccess += (_, _, _) => Received = Profile.receivedItemsList ?? [];
    }
}
