/*
 * Checks the fuel display against the tank itself: the countdown label, the developers' refill
 * button and the row of cells with its falling copy. Time is moved in two ways, by skipping the
 * clock that the recharge depends on and by running frames so that labels and tweens catch up.
 */
namespace Darodo.Menus.Tests.Garage;

public sealed class TankViewTests : GameTest
{
    [Fact]
    public void The_timer_counts_down_to_the_next_unit_until_the_developers_button_fills_the_tank()
    {
        var label = new Node("Timer").Add<Label>();
        label.Node.Add(new UpdateRechargeTimer { l_time = label });
        Fuel2.SpendFuel(3);
        TickClock.Skip(TimeSpan.FromSeconds(129.5));
        Run(0.1f);
        // Three of five units are spent, leaving 2. The figures fit a unit every 100 seconds:
        // after 129.6 seconds one is back, and 200 - 129.6 leaves 70.4, shown as 01:10.
        Assert.Equal(("01:10", 3), (label.Text, Fuel2.Amount));

        Pointer.Click(new Node("Refill").With(new DebugRefill()));
        Run(0.1f);
        // A full tank has no next unit to wait for, so the label rests at zero.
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
            }
        );

        view.SetAmount(4);
        // Five cells have indexes 0 to 4, so a count of 5 points past the row and must do no harm.
        view.FuelUsed(5);
        view.FuelUsed(3);
        Run(1.1f);

        Assert.Equal(
            [true, true, true, false, false],
            view.fuelCells.Select(cell => cell.s_enabled.Enabled && !cell.s_diabled.Enabled)
        );
        // With 3 units left the cell at index 3 is the spent one. Its place, 40 * 3 = 120, gives
        // the x, and the tween's drop gives the y.
        Assert.Equal(new(120, -100, 0), falling.LocalPosition);
    }
}
