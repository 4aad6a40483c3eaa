namespace Darodo.Racing;

/// <summary>The pool of hover bikes. The newest flies nearest to the player, in the player's lane.</summary>
public sealed partial class StackLogic
{
    public float minDistance = 40;
    public float betweenDistance = 7;

    readonly List<MarauderBehavior> stack = [];
    readonly List<MarauderBehavior> newestFirst = [];

    public void Add(Node? obj, float releaseTime)
    {
        if (obj?.Get<MarauderBehavior>() is { } bike)
        {
            bike.releaseTime = releaseTime;
            stack.Add(bike);
            newestFirst.Add(bike);
            // Which makes it immortal, so that no gun aims at a bike that has yet to appear.
            bike.SetActiveSoft(false);
        }
        obj?.Active = false;
    }

    public void Push()
    {
        if (stack.Find(bike => !bike.IsActive()) is not { } free)
            return;
        newestFirst.Remove(free);
        newestFirst.Insert(0, free);
        ResetMarauder(free);
    }

    public void ResetMarauder(MarauderBehavior marauderToActive)
    {
        int flip = Rng.Int(0, 100) > 50 ? 1 : 0;
        foreach (var (order, bike) in newestFirst.Index())
        {
            bike.LaneIndex = (order + flip) % 2 + 1;
            bike.isFlexible = order == 0;
            bike.SetDistance(minDistance + betweenDistance * order);
        }
        marauderToActive.Init();
    }

    public void ReleaseAll()
    {
        foreach (var bike in stack)
            if (bike.IsActive())
                bike.Release();
    }

    public bool CheckForInActivity() => stack.Exists(static bike => !bike.IsActive());
}
