namespace Darodo.Menus;

/// <summary>The popup that meets a player without a cup ticket.</summary>
public sealed class TicketsOffer : MenuPanel<TicketsOffer>
{
    public Label l_time = null!;

    readonly TankWait wait = new(inHoursWhenLong: true);

    protected override void OnEnabled()
    {
        wait.Forget();
        base.OnEnabled();
    }

    protected override void OnPhysicsStep() => wait.ShowTickets(l_time);
}
