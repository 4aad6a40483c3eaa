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

        Assert.Equal((6, 6, 3), (Fuel2.Amount, Fuel2.MaxAmount, CupTickets.Amount));
        Assert.Equal([-1, 3, 1], changes);
    }

    [Fact]
    public void Respawns_catch_up_on_loading_and_go_by_the_devices_clock()
    {
        Respawns.respawnChanged += changes.Add;
        Respawns.Init(1, 6, 1000, DateTime.Now.AddSeconds(-2500).Ticks);
        Pass(5000);

        Assert.InRange(Respawns.UpdateRespawns(), 400, 500);
        Assert.Equal(-1, Respawns.SpendRespawn(4));
        Respawns.IncreaseTank(1);
        Respawns.GiveRespawnsAfterTime(1999);

        Assert.Equal([2, 1, 1], changes);
        Assert.Equal((5, 2, 5), (Respawns.Amount, Respawns.GetDifference(), Fuel2.MaxAmount));
    }

    [Fact]
    public void The_timer_counts_down_to_the_next_unit_until_the_developers_button_fills_the_tank()
    {
        var label = new Node("Timer").Add<Label>();
        label.Node.Add(new UpdateRechargeTimer { l_time = label });
        Fuel2.SpendFuel(3);
        Pass(129.5);
        Run(0.1f);
        Assert.Equal(("01:10", 3), (label.Text, Fuel2.Amount));

        Pointer.Click(new Node("Refill").With(new DebugRefill()));
        Run(0.1f);
        Assert.Equal(("00:00", 5), (label.Text, Fuel2.Amount));
    }

    [Fact]
    public void The_spent_cell_empties_and_falls_from_its_place()
    {
        var bar = new Node("Bar");
        FuelCell Cell(int index)
        {
            var cell = bar.AddChild("Cell", new(40 * index, 0, 0));
            return cell.Add(
                new FuelCell
                {
                    s_enabled = cell.AddChild("Full").Add<Sprite>(),
                    s_diabled = cell.AddChild("Empty").Add<Sprite>(),
                }
            );
        }
        var falling = bar.AddChild("Falling").With(new Sprite());
        var view = bar.Add(
            new FuelView
            {
                fuelCells = [.. Enumerable.Range(0, 5).Select(Cell)],
                tp_falling_cell = falling.Add(new PositionTween { To = new(0, -100, 0), Enabled = false }),
                ta_falling_cell = falling.Add(
                    new AlphaTween
                    {
                        From = 1,
                        To = 0,
                        Enabled = false,
                    }
                ),
                playSound = bar.Add<SoundSource>(),
            }
        );

        view.SetAmount(4);
        view.FuelUsed(5);
        view.FuelUsed(3);
        Run(1.1f);

        Assert.Equal(
            [true, true, true, false, false],
            view.fuelCells.Select(cell => cell.s_enabled.Enabled && !cell.s_diabled.Enabled)
        );
        Assert.Equal(new(120, -100, 0), falling.LocalPosition);
    }
}
