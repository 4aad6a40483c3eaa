/*
 * Sweeps one shot path through the race scene and checks that repeated steps allocate no managed
 * memory.
 */
namespace Darodo.Racing.Tests.Weapons;

public sealed class ShotPathTests : RaceTest
{
    [Fact]
    public void A_shot_in_flight_makes_no_garbage()
    {
        BeginStanding(new());
        var start = Hub.PlayerCar.Position + Direction.Up;
        var path = new ShotPath(static _ => false);
        path.Begin(start);
        long before = 0;
        for (int step = 0; step < 40; step++)
        {
            // The first 20 sweeps are a warm-up, so memory taken on first use is not counted.
            if (step == 20)
                before = GC.GetAllocatedBytesForCurrentThread();
            path.Sweep(start + Direction.Forward * (step % 20), Hits.ShotMask, triggers: true, out _);
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
