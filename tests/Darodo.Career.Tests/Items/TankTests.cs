/*
 * Checks the fuel tank, the cup tickets and the respawns: spending, refilling over time, bounds
 * and change events. Time is moved by skipping TickClock, and the changes list gathers what the
 * events announce.
 */
namespace Darodo.Career.Tests.Items;

public class TankTests : GameTest
{
    readonly List<int> changes = [];

    public TankTests() => Fuel2.fuelChanged += changes.Add;

    static void Pass(double seconds) => TickClock.Skip(TimeSpan.FromSeconds(seconds));

    [Theory]
    [InlineData(100, 2, 0)]
    [InlineData(250, 4, 50)]
    [InlineData(1000, 5, 0)]
    public void Fuel_comes_back_counted_from_the_first_unit_spent(
        double seconds,
        int amount,
        double secondsLeft
    )
    {
        Fuel2.SpendFuel(1);
        Pass(40);
        Fuel2.SpendFuel(2);
        // The second spend does not restart the wait. At exactly 100 seconds the wait reads 0 but
        // the unit is not yet in; at 250 two units are back and 50 seconds remain.
        Pass(seconds - 40);

        Assert.Equal(secondsLeft, Fuel2.UpdateFuel(), 3);
        Assert.Equal(amount, Fuel2.Amount);
        Assert.Equal(amount - 5, changes.Sum());
    }

    [Fact]
    public void What_is_spent_stays_spent_when_the_game_is_killed()
    {
        Profile.ReadSettingsFile();
        SaveProfile.Allow();
        RunFrames();
        Fuel2.SpendFuel(2);
        CupTickets.Spend(1);
        RunFrames();

        Restart(killed: true);
        Profile.ReadSettingsFile();
        Assert.Equal((3, 4), (Fuel2.Amount, CupTickets.Amount));
    }

    [Fact]
    public void The_tank_keeps_within_its_bounds_and_apart_from_the_tickets()
    {
        Fuel2.Init(7, 5, 100, double.MaxValue);
        Assert.Equal(-1, Fuel2.SpendFuel(6));
        Assert.Equal(0, Fuel2.SpendFuel(1));
        Fuel2.RefillTank(3);
        Fuel2.EncreaseTank(1);
        CupTickets.Spend(2);

        // The 7 is cut to the tank's 5, so spending 6 is refused with -1 and announces nothing.
        Assert.Equal((6, 6, 3), (Fuel2.Amount, Fuel2.MaxAmount, CupTickets.Amount));
        Assert.Equal([-1, 3, 1], changes);
    }

    [Fact]
    public void Respawns_catch_up_on_loading_and_go_by_the_devices_clock()
    {
        Respawns.respawnChanged += changes.Add;
        Respawns.Init(1, 6, 1000, DateTime.Now.AddSeconds(-2500).Ticks);
        // Skipping TickClock leaves respawns alone: 2500 seconds have given two, and under 500
        // remain.
        Pass(5000);

        Assert.InRange(Respawns.UpdateRespawns(), 400, 500);
        Assert.Equal(-1, Respawns.SpendRespawn(4));
        Respawns.IncreaseTank(1);
        Respawns.GiveRespawnsAfterTime(1999);

        Assert.Equal([2, 1, 1], changes);
        Assert.Equal((5, 2, 5), (Respawns.Amount, Respawns.GetDifference(), Fuel2.MaxAmount));
    }
}
